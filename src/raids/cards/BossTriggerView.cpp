#include "raids/cards/BossTriggerView.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/battlePictures.h"
#include "core/tables/LanguageConfig.h"
#include "raids/discovered/BossAttackController.h"

#include <algorithm>

namespace {

constexpr int foundText = 1314, attackText = 1315, laterText = 1316, healthText = 821, untilItLeavesText = 820;
constexpr double fullBar = 270;

} // namespace

void BossTriggerView::init() {
    ModuleBaseView::init();
    setUiRPath("bossAttack/bossAttack_trigger.ui");
}

void BossTriggerView::onInitView() {
    bitmap("_N_canvas_bottom_32")->load("Assets/singleTexture/contentbg/23.png");
    setText("_N_label_boss_1", LanguageConfig::Get(foundText));
    setText("_L_btn_fqtx", LanguageConfig::Get(attackText));
    setText("_L_btn_rtym", LanguageConfig::Get(laterText));
    bindTouchEvent("_L_btn_fqtx", {this, &BossTriggerView::attack});
    bindTouchEvent("_L_btn_rtym", {this, [this] { dispatchEventWith(RETURN); }});
    showBoss();
}

void BossTriggerView::setInfo(const SCMD2201& boss) {
    info = boss;
    showBoss();
}

void BossTriggerView::showBoss() {
    if (!skin() || !info)
        return;
    const MonsterGroupVo* group = MSSceneManger::getInstance().getMonsterGroup(info->b_monsterGroupId);
    setText("_L_label_bossname", group ? group->name : "");
    setText("_L_label_lv", group ? "Level." + std::to_string(group->lev) : "");
    bitmap("_L_icon_bossicon")->load(group ? battlePictures::monsterHead(group->resId) : "");

    setText("_L_label_bosszl",
            LanguageConfig::Get(healthText) + std::to_string(info->d_power) + "/" + std::to_string(info->e_totalPower));
    const double share = info->e_totalPower > 0 ? double(info->d_power) / info->e_totalPower : 0;
    q("_L_canvas_zdl")->setWidth(fullBar * std::clamp(share, 0.0, 1.0));
    timeLeft.start(t("_L_label_timer2"), info->c_time,
                   {.wording = [](const std::string& time) { return time + LanguageConfig::Get(untilItLeavesText); }});
}

void BossTriggerView::attack() {
    dispatchEventWith(RETURN);
    if (info)
        BossAttackController::getInstance().sendFightRequest(info->a_bossId);
}
