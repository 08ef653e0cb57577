#include "tips/awards/AwardTip3.h"

#include "core/assets/ColorImageMgr.h"
#include "core/display/LayerMgr.h"
#include "core/display/overlays.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "tips/awards/AwardList.h"
#include "tips/awards/awardRules.h"
#include "tips/tipDisplay.h"

namespace {

constexpr Point listPlace{50, 25};
constexpr int closeWord = 634;

std::string kindOf(const SCMD1299Info& entry) {
    return entry.a_type.toString() + ':' + entry.b_cfg.toString();
}

} // namespace

AwardTip3& AwardTip3::getInstance() {
    static auto& instance = forever(new Ref<AwardTip3>(make<AwardTip3>()));
    return *instance;
}

void AwardTip3::init() {
    ModuleBaseView::init();
    addEventListener(overlays::DISMISSED, {this, &AwardTip3::closeAwardTip3});
    setUiRPath("welfare/welfare_award_tips3.ui");
}

void AwardTip3::onInitView() {
    addChildAt(makeVeil(ColorImageMgr::ALPHA_BLACK_D9), 0);
    shrinkLongTexts(*this);
    list = c("_tab")->add<AwardList>();
    list->setPosition(listPlace.x, listPlace.y);
    setText("_btn", LanguageConfig::Get(closeWord));
    bindTouchEvent("_btn", {this, &AwardTip3::closeAwardTip3});
    if (!held.empty())
        appear();
}

void AwardTip3::showTip(const std::vector<SCMD1299Info>& entries, std::string_view title) {
    if (held.empty())
        heldTitle = title;
    gatherAwards(held, entries);
    if (list)
        appear();
}

void AwardTip3::appear() {
    setText("_txt1", heldTitle);
    list->data().update(held, kindOf);
    list->showScrollBarIfNeeded();
    LayerMgr::TipsLayer->addChild(share(this));
}

void AwardTip3::closeAwardTip3() {
    if (!parent())
        return;
    held.clear();
    list->removeAll();
    removeFromParent();
}
