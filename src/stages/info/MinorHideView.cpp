/*
 * Lists the hidden copies that the stage model holds for the state in shownState, and enters the
 * one selected once the player has agreed to its cost. A tab changes shownState and refreshes the
 * list, and so does the server's news without changing the state. A selection goes through
 * askToEnter, whose callback starts the scene.
 */
#include "stages/info/MinorHideView.h"

#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "tips/question.h"
#include "ui/lists/TabBar.h"

namespace {

constexpr int unsearchedText = 982, allText = 983, beforeCostText = 984, afterCostText = 985;
// The filter for the tab with all copies, passed to getHideList in place of a HideVo state.
constexpr int anyState = 0;
constexpr ListSetup oneColumn{.grid = {.row = 3, .rowSide = 140, .colSide = 410, .rowGap = 11},
                              .isShowScrollBar = false};

} // namespace

void MinorHideView::init() {
    PopWindow::init();
    setUp({.layout = "minorFight/minorFight_hide.ui",
           .classes = {MinorHideItem::LAYOUT},
           .closesOnVeil = true,
           .closeButton = "_N_btn_close"});
}

void MinorHideView::onInitView() {
    const auto tabs = control<TabBar>("_tabBar");
    tabs->fontName = deviceFontName; // the outline of the game's own would blot the ink on paper
    tabs->setLabels({LanguageConfig::Get(unsearchedText), LanguageConfig::Get(allText)});
    tabs->setSelectedIndex(0);
    tabs->addEventListener(TabBarEvent::TabBarItemClick, {this, &MinorHideView::onTab});
    list = make<MinorHideList>(oneColumn, q("_itemContainer"));
    list->onSelect({this, &MinorHideView::askToEnter});
}

void MinorHideView::listen(Listening& on) {
    on.notification(SceneEvent::HIDE_INFO_CHANGE, {this, &MinorHideView::refresh});
}

void MinorHideView::fill() {
    const std::vector<HideVo> hidden = MSSceneManger::getInstance().getHideList(shownState);
    // The copy id is the key by which the list matches its rows to the new ones.
    list->data().update(hidden, &HideVo::copyId);
    setShown("_N_label_none", hidden.empty());
}

void MinorHideView::askServer() {
    // Nothing is known to be missing while the request is out. The next fill decides on the label
    // again.
    hide("_N_label_none");
    StageRequests::requestHideInfo();
}

void MinorHideView::onTab(Event& event) {
    // The event carries the label and not an index, so the tabs are told apart by their texts,
    // which must differ.
    const bool showsAll = event.data.get<TabBarEvent>().data == LanguageConfig::Get(allText);
    shownState = showsAll ? anyState : HideVo::STATE_NOT_SEARCH;
    list->moveToTop(true);
    refresh();
}

// The window closes, or it would come back over the result.
void MinorHideView::askToEnter(const HideVo& hidden) {
    const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(hidden.copyId);
    if (!copy || !MinorController::getInstance().isFreeOrWarns())
        return;
    // Runs after the player agrees. The window closes if switchScene reports success and otherwise
    // stays for another choice.
    const auto enter = [this, copy] {
        if (MinorController::getInstance().switchScene(copy->id))
            close();
    };
    ask(LanguageConfig::Get(beforeCostText) + std::to_string(copy->power) + LanguageConfig::Get(afterCostText),
        {this, enter});
}
