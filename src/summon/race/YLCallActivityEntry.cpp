/*
 * Shows the time left in the running race and a badge for an unclaimed first place, both read from
 * YLCallActivityManager at each activation.
 */
#include "summon/race/YLCallActivityEntry.h"

#include "core/tables/LanguageConfig.h"
#include "pages/ShowContentEvent.h"
#include "summon/cards/raceCountdown.h"
#include "summon/race/YLCallActivityManager.h"

namespace {

constexpr int endsInText = 1298, buttonText = 1495;

void openPrizes() {
    ShowContentEvent::send(ContentType::TYPE_YINGLING_CALL_ACTIVITY, PopKey::YL_CALL_ACTIVITY_LIST);
}

} // namespace

void YLCallActivityEntry::init() {
    ModuleBaseView::init();
    setUiRPath(LAYOUT);
}

void YLCallActivityEntry::onInitView() {
    setText("_N_lbl_rk_sysj", LanguageConfig::Get(endsInText));
    setText("_N_btn_rkbtn", LanguageConfig::Get(buttonText));
    bindTouchEvent("_N_btn_rkbtn", &openPrizes);
    onActive();
}

void YLCallActivityEntry::onActive() {
    // The summon page may activate the entry before its layout is loaded. The call can be skipped
    // then, because onInitView makes it again.
    if (!skin())
        return;
    startRaceCountdown(countdown, t("_N_lbl_rk_time"), YLCallActivityManager::getAcitivityEndTime());

    const YLCallActivityManager& races = YLCallActivityManager::getInstance();
    constexpr int orange = YLCallActivityManager::RANK_TYPE_ORANGE_CARDE;
    // Only first place in the orange ranking lights the badge, and only until its prize is taken.
    // An unknown rank is -1 and keeps it hidden.
    for (const char* part : {"_N_cav_rk_tishi", "_N_lbl_rk_nb"})
        setShown(part, races.getMyRankByType(orange) == 1 && !races.hasGetReward(orange));
}
