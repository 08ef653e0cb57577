#include "tips/SysNotic1.h"

#include "core/assets/ColorImageMgr.h"
#include "core/display/LayerMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/tipDisplay.h"

SysNotic1& SysNotic1::getInstance() {
    static auto& instance = forever(new Ref<SysNotic1>(make<SysNotic1>()));
    return *instance;
}

void SysNotic1::init() {
    ModuleBaseView::init();
    setUiRPath("welfare/welfare_sys_notic1.ui");
}

void SysNotic1::onInitView() {
    constexpr int okWord = 723;
    addChildAt(makeVeil(ColorImageMgr::ALPHA_BLACK_D9), 0);
    setText("_btn", LanguageConfig::Get(okWord));
    q("_btn")->addTouchListener({this, &SysNotic1::onButtonTouch});
    shrinkLongTexts(*this);
    if (!firstLine.empty())
        appear();
}

void SysNotic1::showNotic(std::string_view first, std::string_view second) {
    firstLine = first;
    secondLine = second;
    if (skin())
        appear();
}

void SysNotic1::appear() {
    setText("_txt1", firstLine);
    setText("_txt2", secondLine);
    if (parent() != LayerMgr::TopLayer)
        LayerMgr::TopLayer->addChild(share(this));
}

void SysNotic1::onButtonTouch(TouchEvent& event) {
    if (event.touch(TouchPhase::ended))
        removeFromParent();
}
