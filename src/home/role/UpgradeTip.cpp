/*
 * Fills the level-up panel from a `LevelRise` and reports the tap on its button. Data and layout
 * may arrive in either order: `setData` and `onInitView` both end in `showRise`, and whichever
 * comes second does the filling. The button sends `confirmed`, on which `UpgradeView` closes.
 */
#include "home/role/UpgradeTip.h"

#include "core/assets/heroPictures.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "welfare/activeness/RatingMgr.h"

namespace {

// The gain is the difference of two table entries: a cost of 20 before and 23 after gives 3. If
// either level has no entry, the gain is 0.
int costGain(const LevelRise& rise) {
    const YLChuzhanManager& levels = YLChuzhanManager::getInstance();
    const UpgradeVo *before = levels.getUpgradeVo(rise.oldLevel), *after = levels.getUpgradeVo(rise.newLevel);
    return before && after ? after->cost - before->cost : 0;
}

} // namespace

UpgradeTip& UpgradeTip::getInstance() {
    static auto& instance = forever(new Ref<UpgradeTip>(make<UpgradeTip>()));
    return *instance;
}

void UpgradeTip::init() {
    ModuleBaseView::init();
    setUiRPath("role/Role_Lvup.ui");
}

void UpgradeTip::onInitView() {
    // Must be set before `showRise`, which takes a null `head` to mean that there is no layout
    // yet.
    head = bitmap("_N_BitmapEx_img_1");
    setText("_N_Label_gx_1", LanguageConfig::Get(1436));     // congratulations
    setText("_N_Label_sj_1", LanguageConfig::Get(1437));     // the cost cap
    setText("_N_Canvas_energy_1", LanguageConfig::Get(230)); // energy
    setText("_N_Button_ok_1", LanguageConfig::Get(305));
    bindTouchEvent("_N_Button_ok_1", {this, &UpgradeTip::onOk});
    showRise();
}

void UpgradeTip::setData(const LevelRise& value) {
    rise = value;
    showRise();
}

void UpgradeTip::showRise() {
    if (!rise || !head)
        return;
    head->loadFitted(heroPictures::head(AccountInfo::headIcon));
    setText("_N_Label_name_1", rise->roleName);
    setText("_N_Label_lv_1", "Lv." + std::to_string(rise->oldLevel));
    setText("_N_Label_lv_2", "Lv." + std::to_string(rise->newLevel));
    setText("_N_Label_cost_2", '+' + std::to_string(costGain(*rise)));
    const int energy = YLChuzhanManager::getInstance().getPower(rise->oldLevel, rise->newLevel);
    setText("_N_Label_cost_3", '+' + std::to_string(energy));
}

// The signal goes out first, so the window is told to close before the rating invitation is
// considered. `rise` is kept, as both levels are still needed here.
void UpgradeTip::onOk(TouchEvent& event) {
    event.stopImmediatePropagation();
    confirmed.send();
    if (rise)
        RatingMgr::getInstance().inviteAfter(rise->oldLevel, rise->newLevel);
}
