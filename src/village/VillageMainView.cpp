/*
 * Fills the village window and keeps it in step with the model. init sets up the window,
 * onInitView builds the four pages and listen ties model changes to refresh, while fill pours the
 * model into the header and all pages at once. `page` is the index of the page in view: onOpen
 * resets it, onPageReached moves it on, and the frame and second ticks go by it. Closing and
 * logout both pass through rest, which stops what the town page has running.
 */
#include "village/VillageMainView.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemEvent.h"
#include "items/economy/EconomyManager.h"
#include "items/economy/amountTexts.h"
#include "village/VillageCtrl.h"
#include "village/VillageInstance.h"
#include "village/VillageMgr.h"
#include "village/combos/VillageComboView.h"
#include "village/expeditions/VillageDunView.h"
#include "village/tools/VillageToolView.h"
#include "village/town/VillageBuildView.h"
#include "village/villageDisplay.h"

using namespace villageDisplay;

namespace {

// The values are also the pager's indexes and the rows of `tabs`, so the three orders have to
// change together.
enum Page { townPage, dungeonPage, toolPage, comboPage, pageCount };

constexpr struct {
    std::string_view button, normal, chosen;
} tabs[pageCount] = {
    {"_N_village", "village6", "village5"},
    {"_N_dun", "village4", "village3"},
    {"_N_house", "village18", "village17"},
    {"_N_combo", "village2", "village1"},
};

// The clip takes its last figure from the grid, so a change of rowSide carries over to both.
constexpr GridArgs pageGrid{.rowSide = 850, .colSide = 640, .rowGap = 5};
constexpr Rect insideTheBoard{20, 0, 600, pageGrid.rowSide};

} // namespace

void VillageMainView::init() {
    PopWindow::init();
    setUp({.key = PopKey::VILLAGE_MAIN,
           .layout = "village/village_main.ui",
           .veil = Veil::night,
           .closeButton = "_N_return"});
}

void VillageMainView::onInitView() {
    bitmap("_bg")->load(pathOf(Backdrop::board));
    bitmap("_bg1")->load(pathOf(Backdrop::meadow));
    buildPager();
    // The index is captured by value, so each button keeps its own page after the loop has moved
    // on.
    for (int index = 0; index < pageCount; ++index)
        bindTouchEvent(tabs[index].button, {this, [this, index] { slideTo(index); }});
}

void VillageMainView::buildPager() {
    town = make<VillageBuildView>();
    dungeons = make<VillageDunView>();
    tools = make<VillageToolView>();
    catalogue = make<VillageComboView>();

    container("pages")->setClipRect(insideTheBoard);
    pager = make<VillageMainList>(
        ListSetup{
            .grid = pageGrid, .direction = ScrollDirection::horizontal, .isTween = true, .isShowScrollBar = false},
        q("pager"));
    pager->scrollHelp().isLock = true;
    pager->addScrollEventListener(ScrollPanelHelp::CORRECT_TARGET, {this, &VillageMainView::onPageReached});
    // The order is that of Page: onPageReached compares the pager's index with those values.
    pager->data().update({town, dungeons, tools, catalogue});
}

// Two handlers belong to the pages themselves, so buildPager must have made them before this runs.
void VillageMainView::listen(Listening& on) {
    on.notification(VillageInstance::DUN_INFO_CHANGE, {this, &VillageMainView::refresh});
    on.notification(VillageInstance::BUILD_INFO_CHANGE, {this, &VillageMainView::refresh});
    on.notification(EconomyEvent::ECONOMY_CHANGE, {this, &VillageMainView::refresh}); // the wood
    on.notification(ItemEvent::ITEM_CHANGE, {tools.get(), &VillageToolView::updateInfo});
    on.notification(PopManager::POPUP_CONTAINER, {town.get(), &VillageBuildView::breakOffDrag});
    on.frame({this, &VillageMainView::onFrame});
    on.every(refreshInterval, {this, &VillageMainView::onSecond});
}

// With `page` already at townPage, onPageReached would see no change and leave the tabs alone, so
// they are drawn here.
void VillageMainView::onOpen() {
    page = townPage;
    pager->moveToTop(true);
    pager->moveTo(page);
    showTabs();
}

void VillageMainView::fill() {
    for (const char* part : {"header", "pages"}) // or the player would see free plots, and nobody out
        setShown(part, VillageMgr::getInstance().isTownKnown);
    showHeader();
    dungeons->updateInfo();
    town->updateInfo();
    town->updateEffect();
    catalogue->updateInfo();
    tools->updateInfo();
}

void VillageMainView::askServer() {
    VillageCtrl::getInstance().askOnce();
}

// `page` changes on arrival, so during a slide the page being left still gets the ticks.
void VillageMainView::onFrame() {
    if (page == townPage)
        town->updateFrame();
}

// Pages out of view catch up when their tab is tapped, but their timers end all the same.
void VillageMainView::onSecond() {
    if (page == townPage)
        town->updateTimers();
    else if (page == dungeonPage)
        dungeons->updateTimers();
    else if (page == toolPage)
        tools->updateTimers();
    VillageCtrl::getInstance().settleBuildings();
    VillageCtrl::getInstance().settleExpeditions();
}

// Leaves `page` as it is; onPageReached sets it when the pager gets there.
void VillageMainView::slideTo(int index) {
    refresh();
    pager->moveTo(index);
}

void VillageMainView::onClose() {
    rest();
    VillageCtrl::getInstance().closeDialogs();
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
}

void VillageMainView::rest() {
    // A logout can come before buildPager has made the pages; then there is nothing to stop and no
    // close to announce.
    if (!town)
        return;
    town->breakOffDrag();
    town->hideAllEffect();
    GameDispatcher::sendNotify(VillageInstance::VILLAGE_MAIN_CLOSE);
}

void VillageMainView::onPageReached() {
    const int reached = pager->scrollHelp().currentIndex;
    // The exchange stores the new index and hands back the old one: going from 0 to 1 it returns 0
    // and the tabs are redrawn, while a second event for 1 returns 1 and ends here.
    if (std::exchange(page, reached) == reached)
        return;
    showTabs();
    if (page == dungeonPage)
        GameDispatcher::sendNotify(VillageInstance::DUN_INFO_CHANGE);
}

void VillageMainView::showTabs() {
    for (int index = 0; index < pageCount; ++index)
        setTextureByName(tabs[index].button, index == page ? tabs[index].chosen : tabs[index].normal);
}

void VillageMainView::showHeader() {
    const VillageMgr& model = VillageMgr::getInstance();
    showBadge("_N_village_newbg", "_N_label_newnum1", model.freeTeams());
    showBadge("_N_village_newbg2", "_N_label_newnum2", model.getDunAwardNum());
    setText("_N_label_titlepoint", std::to_string(model.getPros()));
    setText("_N_wood", amountTexts::diamonds(EconomyManager::getInstance().economy().build_wood));
    showCount(*t("_N_label_member", q("header")), model.getCurMinerNum(), model._miner_num);
    showBuildingCount(*t("_N_label_buildnum"));
}

// A count of zero or less hides the badge: with two teams, both at work, freeTeams gives 0 and the
// ground disappears.
void VillageMainView::showBadge(std::string_view ground, std::string_view label, int count) {
    setShown(ground, count > 0);
    setText(label, count > 0 ? std::to_string(count) : "");
}
