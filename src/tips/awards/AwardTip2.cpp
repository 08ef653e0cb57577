#include "tips/awards/AwardTip2.h"

#include "core/assets/ColorImageMgr.h"
#include "core/color/ColorTxt.h"
#include "core/display/LayerMgr.h"
#include "core/stage/StageProxy.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/tipDisplay.h"

namespace {

constexpr int okWord = 723;

Handler<int, std::uint32_t>& helpAnswer() {
    static auto& handler = forever(new Handler<int, std::uint32_t>);
    return handler;
}

void setCentred(ColorTxt& line, std::string_view markup) {
    line.setTxt(markup);
    line.setX((StageProxy::UI_WIDTH - line._width) / 2);
}

} // namespace

AwardTip2& AwardTip2::getInstance() {
    static auto& instance = forever(new Ref<AwardTip2>(make<AwardTip2>()));
    return *instance;
}

void AwardTip2::setHelpAnswer(Handler<int, std::uint32_t> toAcceptOrRejectHelp) {
    helpAnswer() = std::move(toAcceptOrRejectHelp);
}

void AwardTip2::init() {
    ModuleBaseView::init();
    setUiRPath("welfare/welfare_award_tips2.ui");
}

void AwardTip2::onInitView() {
    addChildAt(makeVeil(ColorImageMgr::ALPHA_BLACK_88), 0);
    firstLine = make<ColorTxt>(&*t("_txt1"));
    secondLine = make<ColorTxt>(&*t("_txt2"));
    setText("_btn", LanguageConfig::Get(okWord));
    bindTouchEvent("_btn", {this, [this] { removeFromParent(); }});
    bindTouchEvent("_btn_2", {this, [this] { answer(1); }});
    bindTouchEvent("_btn_3", {this, [this] { answer(0); }});
    if (!firstText.empty())
        appear();
}

void AwardTip2::showTip(std::string_view str1, std::string_view str2, bool isSpecail, std::uint32_t accountId) {
    firstText = str1;
    secondText = str2;
    isRequest = isSpecail;
    asker = accountId;
    if (secondLine)
        appear();
}

void AwardTip2::appear() {
    setShown("_btn", !isRequest);
    setShown("_btn_2", isRequest);
    setShown("_btn_3", isRequest);
    setCentred(*firstLine, firstText);
    setCentred(*secondLine, secondText);
    LayerMgr::TopLayer->addChild(share(this));
}

void AwardTip2::answer(int accepted) {
    if (asker == 0)
        return;
    removeFromParent();
    helpAnswer()(accepted, asker);
}
