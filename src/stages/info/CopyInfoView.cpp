/*
 * Shows one copy's name and the tries left, with buttons to sweep it once or five times or to
 * enter it. Both sweeping and entering first check that the roster has room, and warn if it is
 * full. The sweep buttons also need the copy's full search rate, the enter button doesn't. With no
 * tries left, the enter button asks for a single sweep instead.
 */
#include "stages/info/CopyInfoView.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/StageRequests.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "tips/warn.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int rateText = 944, triesText = 1255, rosterFullText = 1671;
// This is the number under which the limit is looked up, not the limit itself.
constexpr int mostHeroes = 150; // a system value
constexpr std::string_view sweepButton = "_L_btn_maoxian_3", fiveSweepsButton = "_M_btn_maoxian_3";
constexpr std::string_view enterButton = "_R_btn_maoxian_3";

bool hasRoomForHeroesOrWarns() {
    // A roster exactly at the limit counts as full.
    if (YLStartManager::getInstance().GetMercNum() < EntryMgr::getInstance().getSysInt(mostHeroes))
        return true;
    warn(rosterFullText);
    return false;
}

} // namespace

void CopyInfoView::init() {
    CopyPanel::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("copy/copy_info.ui");
}

void CopyInfoView::onInitView() {
    CopyPanel::onInitView();
    setText("_N_label_tansuolv_1", LanguageConfig::Get(rateText));
    bindTouchEvent(sweepButton, {this, [this] { sweep(1); }});
    bindTouchEvent(fiveSweepsButton, {this, [this] { sweep(5); }});
    bindTouchEvent(enterButton, {this, &CopyInfoView::enter});
}

void CopyInfoView::showCopy() {
    CopyPanel::showCopy();
    setText("_N_label_migongname_1", copy->name);
    const std::optional<int> tries = triesLeft();
    // Zero tries are shown as 0; the text is blank when there is no count.
    setText("_N_label_yingling_1", tries ? LanguageConfig::Get(triesText) + std::to_string(*tries) : "");
    for (const std::string_view button : {sweepButton, fiveSweepsButton})
        setUsable(*b(button), stageModel().progressOf(copy->id).searchRate >= CopyVo::FULL_RATE);
}

std::optional<int> CopyInfoView::triesLeft() const {
    // No count is not the same as 0: a copy that isn't LIMITED gives nullopt.
    return copy->quality == CopyVo::LIMITED ? MSSceneManger::getInstance().getResTimes(copy->id) : std::nullopt;
}

void CopyInfoView::sweep(int times) {
    if (hasRoomForHeroesOrWarns())
        StageRequests::requestSaoDang(copy->id, times);
}

// Without tries a sweep is asked for: the server's refusal brings the offer to buy more.
void CopyInfoView::enter() {
    // nullopt doesn't equal 0, so a copy without a count goes on to be entered.
    if (triesLeft() == 0)
        sweep(1);
    else if (hasRoomForHeroesOrWarns())
        enterAndLock(enterButton);
}
