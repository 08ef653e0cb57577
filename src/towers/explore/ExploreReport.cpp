/*
 * Writes the floor and the points of an auto-explore into labels that `look` names, and plays the
 * swords on the running panel. `ExplorePanels` calls in here again and again, so both `updateInfo`
 * and `PlayEffect` do nothing when there is nothing new.
 */
#include "towers/explore/ExploreReport.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "towers/emblem/HZCopyMgr.h"
#include "towers/gem/GemCopyMgr.h"
#include "towers/gem/GemcopyCtrl.h"

namespace {

constexpr std::string_view swords = "Assets/Ui/guild/effect/battle.atf";
constexpr double swordsSeconds = 120, swordsFrameRate = 21;

std::string nameOfFloor(int id) {
    const HZCopyVo* floor = HZCopyMgr::getInstance().getHzCopyVo(id);
    return floor ? floor->name : LanguageConfig::phrase("0层");
}

} // namespace

void ExploreReport::init() {
    ModuleBaseView::init();
    setUiRPath(look.layout);
}

void ExploreReport::onInitView() {
    // Takes the award first, then announces the close, on which `ExplorePanels` hides.
    bindTouchEvent("_N_btn_no", {this, [] {
                                     GemcopyCtrl::getInstance().takeAutoAward();
                                     GameDispatcher::sendNotify(XMLEventDefine::AUTO_BATTLE_CLOSE);
                                 }});
    // Makes the first drawing, as calls before the layout was there had no effect.
    updateInfo();
}

void ExploreReport::updateInfo() {
    const AutoInfo progress = GemCopyMgr::getInstance().CurrentAutoInfo();
    // The skin is tested first, so `drawn` stays untouched until there are labels; otherwise the
    // first report would count as drawn and never appear. `exchange` stores the new progress and
    // compares the old: floor 3 with 40 points, reported twice, is written once.
    if (!skin() || std::exchange(drawn, progress) == progress)
        return;
    setText(look.floorLabel, LanguageConfig::phrase(look.floorText, nameOfFloor(progress.floor)));
    setText("_N_label_prize2", LanguageConfig::phrase("徽章积分:{0}", progress.point));
}

// Leaves a playing effect alone, so that the repeated calls do not throw it back to its start.
void GemCopyAutoIn::PlayEffect() {
    if (skin() && !effect.isPlaying())
        effect.play(*container("_effect"), swords,
                    {.place = {}, .seconds = swordsSeconds, .frameRate = swordsFrameRate});
}
