/*
 * Fills the world boss's page with its fixed texts, the boss's face and two reward previews. The
 * shared page calls the overrides here, while `updateGets` is called by `AirBossCtrl` when a
 * standing arrives. Each preview goes through `showPreview`, which finds its controls by a number
 * at the end of their names.
 */
#include "raids/world/AirBossEnter.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "raids/bossFaceRules.h"
#include "raids/timed/rewardFrames.h"
#include "raids/world/AirBossCtrl.h"

namespace {

constexpr std::pair<const char*, int> fixedTexts[] = {
    {"_N_label_sjboss", 1017}, {"_N_label_text1", 1484}, {"_N_label_gongxun", 825}, {"_N_label_paiming", 1384},
    {"_N_label_zdl", 1487},    {"_N_label_zdhf", 1488},  {"_N_label_ms3", 1491},    {"_N_label_ms4", 1492},
    {"_N_btn_ckpm", 1485},     {"_N_btn_pmjl", 1486},    {"_N_btn_qcCD", 1489},     {"_N_btn_zhandou", 816},
};

} // namespace

AirBossEnter::AirBossEnter() : BossRaidPage(AirBossCtrl::getInstance()) {}

void AirBossEnter::init() {
    BossRaidPage::init();
    setUiRPath("worldboss/worldbossview.ui");
}

void AirBossEnter::onInitView() {
    for (const auto& [controlName, textId] : fixedTexts)
        setText(controlName, LanguageConfig::Get(textId));
    BossRaidPage::onInitView();
}

void AirBossEnter::showBoss(const RaidBoss& boss) {
    showFace(BossFace::ofGroup(boss.monsterGroup));
}

// A standing can arrive while the page exists but has no skin, and then there are no controls to
// fill. Such a standing is dropped here, not kept for later.
void AirBossEnter::updateGets(int rankItemId, int killItemId) {
    if (!skin())
        return;
    showPreview("1", rankItemId);
    showPreview("2", killItemId);
}

// The number completes four names: "1" gives "frame1", "_N_icon_goodsicon1", "_N_label_goodsname1"
// and "_N_label_ms1". An unknown item blanks both labels, so that no text of an earlier item
// remains.
void AirBossEnter::showPreview(const std::string& number, int itemId) {
    const ItemCfg* item = showReward(*this, {"frame" + number, "_N_icon_goodsicon" + number}, itemId);
    setText("_N_label_goodsname" + number, item ? item->name : "");
    setText("_N_label_ms" + number, item ? item->describe : "");
}
