/*
 * Shows one boss in the trial's list, with buttons to enter or sweep it. Fixed texts and taps are
 * set up in `onInitView`, while `showItem` draws what changes with the boss. Whether it can be
 * swept depends on `BossProxy` having it as beaten.
 */
#include "stages/trial/BossCellRender.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/battlePictures.h"
#include "core/tables/LanguageConfig.h"
#include "stages/trial/BossProxy.h"
#include "stages/trial/bossEntry.h"

namespace {

constexpr int dropsHintText = 1304, enterText = 1305;
constexpr std::string_view enterTrialButton = "_L_btn__jinru", sweepTrialButton = "_L_btn__sd";

} // namespace

void BossCellRender::onInitView() {
    setText("_L_labe_text", LanguageConfig::Get(dropsHintText));
    setText(enterTrialButton, LanguageConfig::Get(enterText));
    bindButton(enterTrialButton, bossEntry::enter);
    bindButton(sweepTrialButton, bossEntry::sweep);
    ItemCell::onInitView();
}

// The list would take the same tap for one on the row.
void BossCellRender::bindButton(std::string_view button, void (*action)(int copyId)) {
    bindTouchEvent(button, {this, [this, action](TouchEvent& event) {
                                event.stopPropagation();
                                // The boss is read at the tap, not at binding, so the button acts
                                // on the one the row holds now. What goes out is its `mapId`, not
                                // its own id.
                                action((*data())->mapId);
                            }});
}

void BossCellRender::showItem(const BossConstVo* const& boss) {
    name = "boss" + std::to_string(boss->id);
    const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(boss->mapId);
    setText("_L_label_name", trialRules::getLevelStr(boss->id));
    setText("_L_label_copy", copy ? copy->name : "");
    setText("_L_labe_lv", "Lv." + std::to_string(boss->bossLevel));
    bitmap("_L_icon_bossicon")->load(battlePictures::monsterHead(boss->bossIconId));

    // Both outcomes set the button and the style, so a row used again for another boss keeps
    // nothing of the last.
    const bool isBeaten = BossProxy::getInstance().hasPassed(boss->id);
    setShown(sweepTrialButton, isBeaten);
    b(enterTrialButton)->setStyle(isBeaten ? "ButtonSea" : "Button1");
}
