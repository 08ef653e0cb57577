/*
 * Runs the content area: which page is on show, and the title, tabs and frame around it. `setType`
 * or a tapped tab leads to `open`, which notifies the tab's key; the page that answers calls
 * `expect` through `popView`, and `changePanel` once it is ready. The place is kept up to three
 * times: `opening` during the notification, `bar` for what the tabs show, and `standing` for the
 * page on show. `bar` runs ahead of `standing` while a page is loading, and `arrive` brings them
 * together.
 */
#include "pages/MainContent.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "pages/ContentPopDic.h"
#include "pages/MainPanelHistory.h"
#include "pages/MainStatusEvent.h"
#include "pages/PanelJumpJudage.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabList.h"
#include "pages/sources/FriendGiftSource.h"
#include "tips/question.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/ButtonEx.h"
#include "ui/windows/PopManager.h"

#include <algorithm>

namespace {

constexpr double pageWidth = 640, pageHeight = 600;
constexpr std::string_view titleFolder = "Assets/singleTexture/contentTitleBg/";

// Only the holder lasts for the run. The content area in it can be let go and made anew.
Ref<MainContent>& instance() {
    static auto& held = forever(new Ref<MainContent>);
    return held;
}

void dress(ButtonEx& button, int skinNumber) {
    const Ref<const Style> style = CssManager::requireStyle("Button" + std::to_string(skinNumber));
    button.setUpState(TextureManager::getInstance().requireUiTexture(style->upSkin));
    button.setDownState(TextureManager::getInstance().requireUiTexture(style->downSkin));
}

void askToBuyForFriend(MainContent& content) {
    const std::optional<FriendGiftSource::Gift> gift = FriendGiftSource::find();
    if (!gift)
        return;
    const std::string_view confirmation = gift->shop == FriendGiftSource::Shop::market
                                              ? MainContent::BUY_FOR_FRIEND_ENSURE
                                              : MainContent::BUY_FOR_FRIEND_ENSURE_SMSHOP;
    // Runs at the player's answer, so the lock is tested then. The confirmation is sent even if
    // the way back is barred.
    const auto leave = [&content, confirmation] {
        if (!MainContent::lock())
            content.turnBack();
        GameDispatcher::sendNotify(confirmation);
    };
    constexpr int okText = 395, cancelText = 396;
    askWide(gift->question + gift->friendName + "?", okText, cancelText, {&content, leave});
}

} // namespace

MainContent& MainContent::getInstance() {
    if (!instance())
        instance() = make<MainContent>();
    return *instance();
}

void MainContent::disposeStatic() {
    const Ref<MainContent> content = std::exchange(instance(), nullptr);
    if (!content)
        return;
    // The page belongs to its controller, which must be able to show it again.
    content->closePanel();
    content->removeFromParent(true);
    content->dropHandlers();
}

void MainContent::init() {
    ModuleBaseView::init();
    setUiRPath("main/mainContainer.ui");
}

// A type or a page may have come before the layout.
void MainContent::onInitView() {
    // A page that was added before the layout must stay on top of it.
    setChildIndex(skin().get(), 0);
    headHeight = q("_M_cvs_bg_m_1", skin())->y();
    pageBackground = bitmap("_M_content_bg", skin());
    bindTouchEvent("_M_btn_return", {this, &MainContent::onReturnButton});
    // `_N_bitmap_L` pages towards the higher indexes and `_N_bitmap_R` back towards 0, and
    // `showPagingHint` shows them by the same rule.
    bindTouchEvent("_N_bitmap_L", {this, [this] { turnTabs(1); }});
    bindTouchEvent("_N_bitmap_R", {this, [this] { turnTabs(-1); }});

    tabBar = make<TabList>(q("_M_tab_container", skin()));
    tabBar->addEventListener(TabList::SELECT, {this, &MainContent::onTabSelected});
    tabBar->rested.add({this, &MainContent::showPagingHint});

    showTitle();
    fillTabBar();
    revealMarkedTab();
    // It was placed before `headHeight` was known.
    if (currentPanel_)
        placePage(*currentPanel_);
    applyPageSettings();
}

// An unknown `panelKey` falls back to the row's default tab. The place left goes into the history
// only if a page is on show, the type changes and this is not itself a way back.
void MainContent::setType(int type, int panelKey) {
    // Taken before the tests below can end the call, so the mark counts for one request only.
    const bool isReturn = std::exchange(returning, false);
    const ContentRow* row = lock() ? nullptr : ContentPopDic::getTypeArr(type);
    if (!row || row->tabs.empty())
        return;
    if (currentPanel_ && type != standing.type && !isReturn)
        MainPanelHistory::addOpenHistory(standing.type, standing.tab);
    // The tab list is copied, so a rebuild of the row does not change this place. The entries in
    // it are shared with the table.
    open({type, row->indexOf(panelKey) ? panelKey : row->defaultKey, row->tabs, row->titleImage});
}

// `opening` is set only while the notification runs. A page that asks within that time gets this
// place; one that asks later, say after a reply, gets the standing one.
void MainContent::open(Place place) {
    const int key = place.tab;
    if (!PanelJumpJudage::canOpen(key))
        return;
    opening = std::move(place);
    EventLoop::getInstance().runEvent([key] { GameDispatcher::sendNotify(MGUIEvent::getUIEvent(key)); });
    opening.reset();
}

// A page may also ask without a tab of its own. It then stands where the present one does.
void MainContent::expect(const Ref<ContentView>& page) {
    // Another page's pending request ends here, while a page that asks twice keeps its own.
    if (page != expected.lock())
        dropExpected();
    showBarOf(opening.value_or(standing));
    // The page is already on show, so no `changePanel` will follow and the new place has to be
    // taken over now. This is how one page can serve several tabs.
    if (page == currentPanel_)
        arrive();
    else
        expected = page;
}

// Its slot takes it back, as if it had been on show.
void MainContent::dropExpected() {
    // `expected` is emptied first, so that nothing run by the announcement can drop the page a
    // second time.
    const Ref<ContentView> page = std::exchange(expected, {}).lock();
    if (!page || !page->requested)
        return;
    page->forgetRequest();
    // `popBack` would also call `onDeactive`, though this request has not come as far as
    // `onActive`.
    page->announce(&ContentView::splitBack, {});
    page->releaseTextures();
}

void MainContent::showBarOf(const Place& place) {
    // The lists are compared entry by entry as pointers. With the same entries the title and the
    // bar stay, and only the mark moves.
    const bool hasOtherTabs = place.tabs != bar.tabs;
    bar = place;
    if (hasOtherTabs) {
        showTitle();
        fillTabBar();
    }
    markTab();
    revealMarkedTab();
}

void MainContent::arrive() {
    // A change of tab within a type adds nothing to the history.
    if (bar.type != standing.type)
        MainPanelHistory::addOpenHistory(bar.type, bar.tab);
    standing = bar;
    expected.reset();
}

// Takes entries from the history until the bar shows another type. If the first entry is refused,
// `bar.type` is still the type left and the next one is tried; an empty history or a page switch
// ends the loop too.
void MainContent::turnBack() {
    const int left = bar.type;
    while (!lock() && bar.type == left) {
        const std::optional<MainPanelHistory::Entry> previous = MainPanelHistory::getPreHistory(left);
        if (!previous)
            return;
        returning = true;
        EventLoop::getInstance().runEvent([&] { ShowContentEvent::send(previous->type, previous->key); });
        // Needed when the event did not get as far as `setType`, which would have taken the mark.
        // Otherwise the next ordinary request would count as a return.
        returning = false;
    }
}

void MainContent::showTitle() {
    // With picture number 0 the title already there stays.
    if (!skin() || bar.titleImage == 0)
        return;
    loadSingleAndFill(q("_M_title_bg", skin()), std::string(titleFolder) + std::to_string(bar.titleImage) + ".png");
}

void MainContent::fillTabBar() {
    if (!tabBar)
        return;
    tabBar->setTabs(bar.tabs);
    showPagingHint();
}

void MainContent::showPagingHint() {
    // If 4 of 6 tabs are in view, resting at 0 shows this arrow, as 4 < 6. Resting at 2 hides it,
    // as 6 tabs are then reached.
    setShown(q("_N_bitmap_L", skin()), tabBar->restingIndex() + TabList::tabsInView < tabBar->length());
    setShown(q("_N_bitmap_R", skin()), tabBar->restingIndex() > 0);
}

void MainContent::turnTabs(int pages) {
    tabBar->reveal(tabBar->restingIndex() + pages * TabList::tabsInView);
    showPagingHint();
}

void MainContent::onTabSelected(const Event& event) {
    if (lock())
        return;
    // A copy of the bar's place with another tab, so neither type nor title changes. `bar` itself
    // follows only when the page asks through `expect`.
    Place place = bar;
    place.tab = event.data.get<Ref<TabEntry>>()->key;
    open(std::move(place));
}

// The marks are written into the shared entries even before there is a tab bar, which then finds
// them set.
void MainContent::markTab() {
    for (const Ref<TabEntry>& tab : bar.tabs) {
        tab->isSelected = tab->key == bar.tab;
        if (tabBar)
            tabBar->redrawTab(tab);
    }
}

void MainContent::revealMarkedTab() {
    const auto marked = std::ranges::find(bar.tabs, bar.tab, &TabEntry::key);
    if (!tabBar || marked == bar.tabs.end())
        return;
    tabBar->reveal(static_cast<int>(marked - bar.tabs.begin()));
    showPagingHint();
}

// The count is kept in the table's entry, so it is there even if the content area is made later.
// `getTypeArr` may rebuild the list, and the index is valid for that new list; `updateTabMsgNum`
// reads it without another rebuild.
void MainContent::setTabCount(const TabCount& count) {
    const ContentRow* row = ContentPopDic::getTypeArr(count.type);
    const std::optional<int> index = row ? row->indexOf(count.key) : std::nullopt;
    if (!index)
        return;
    row->tabs[*index]->msgNum = count.msgNum;
    // Not `getInstance`, which would make a content area just for a count.
    if (instance())
        instance()->updateTabMsgNum(count.type, *index);
}

void MainContent::renewTabs(int type) {
    MainContent* content = instance().get();
    if (!content || content->bar.type != type)
        return;
    const ContentRow& row = *ContentPopDic::getTypeArr(type);
    // If the marked tab is gone from the new list, the bar keeps the old one.
    if (row.tabs == content->bar.tabs || !row.indexOf(content->bar.tab))
        return;
    // Only the list is renewed: while a page is expected, the standing tab can differ from the
    // bar's.
    if (content->standing.type == type)
        content->standing.tabs = row.tabs;
    // Changed in a copy, because `showBarOf` compares the lists with `bar`. Had `bar` been changed
    // first, it would see no difference and not fill the tab bar again.
    Place renewed = content->bar;
    renewed.tabs = row.tabs;
    content->showBarOf(renewed);
}

// The index counts in the table's list, which may have been rebuilt since the bar was filled.
void MainContent::updateTabMsgNum(int type, int index) {
    if (type != bar.type || !tabBar)
        return;
    const auto row = ContentPopDic::KEY_MAP_DIC().find(type);
    if (row != ContentPopDic::KEY_MAP_DIC().end() && index >= 0 && index < std::ssize(row->second.tabs))
        tabBar->redrawTab(row->second.tabs[index]);
}

void MainContent::changePanel(const Ref<ContentView>& panel) {
    if (!panel || panel == currentPanel_ || lock())
        return;
    // Before the pages change, so that whatever runs during the switch finds the new place as the
    // standing one.
    arrive();
    const Ref<ContentView> entering = panel;
    // Both local references keep their pages alive to the end of the switch. `currentPanel_` is
    // already the new page when the old one announces that it leaves.
    const Ref<ContentView> leaving = std::exchange(currentPanel_, entering);
    if (!leaving) {
        enter(entering);
        return;
    }
    leaving->removeEventListener(ContentView::DYNAMIC_VIEW_CHANGE, {this, &MainContent::applyPageSettings});
    // The new page enters while the old one is still in the display list and holds the lock.
    // `popBack` runs this handler before it returns, so capturing the locals by reference is
    // enough.
    leaving->popBack({this, [&] {
                          enter(entering);
                          GameDispatcher::sendNotify(PopManager::POPBACK_CONTAINER, leaving->key);
                      }});
}

void MainContent::closePanel() {
    dropExpected();
    const Ref<ContentView> leaving = std::exchange(currentPanel_, nullptr);
    if (!leaving)
        return;
    leaving->removeEventListener(ContentView::DYNAMIC_VIEW_CHANGE, {this, &MainContent::applyPageSettings});
    leaving->popBack({});
    // Without a page this hides the frame.
    applyPageSettings();
}

void MainContent::enter(const Ref<ContentView>& page) {
    // Otherwise the last page's picture could stand behind the new one until its own is loaded.
    if (pageBackground)
        pageBackground->clear();
    addChild(page);
    page->popUp({this, &MainContent::onPageEntered});
    // Covers what the page set before `onPageEntered` began to listen for its changes.
    applyPageSettings();
}

void MainContent::onPageEntered() {
    // `changePanel` has set `currentPanel_` before it calls `enter`, so this is the page that
    // enters.
    currentPanel_->addEventListener(ContentView::DYNAMIC_VIEW_CHANGE, {this, &MainContent::applyPageSettings});
    GameDispatcher::sendNotify(PopManager::POPUP_CONTAINER, currentPanel_->key);
}

void MainContent::activeCurrentPanel() {
    // A reference of its own, since `onActive` may lead to another page.
    if (const Ref<ContentView> page = currentPanel_)
        page->comeIntoView();
}

void MainContent::addChildAt(Ref<DisplayObject> child, int index) {
    if (auto* page = dynamic_cast<ContentView*>(child.get()))
        placePage(*page);
    ModuleBaseView::addChildAt(std::move(child), index);
}

// A page without the frame may also draw above its y 0. With a `headHeight` of 119 its clip starts
// at -119 and is 719 high; with the frame it starts at 0 and is 600 high.
void MainContent::placePage(ContentView& page) const {
    const double above = page.isShowContentBg ? 0 : headHeight;
    page.setY(headHeight);
    page.setClipRect(Rect{0, -above, pageWidth, pageHeight + above});
}

void MainContent::applyPageSettings() {
    // `onInitView` calls this again once the layout is there.
    if (!skin())
        return;
    skin()->setVisible(currentPanel_ && currentPanel_->isShowContentBg);
    if (!currentPanel_)
        return;

    const Control<ButtonEx> returnButton = control<ButtonEx>("_M_btn_return", skin());
    returnButton->setVisible(currentPanel_->hasReturnBtn);
    // The fallback serves style numbers outside the table, for which `setBtnStyle` turns the
    // button off.
    dress(*returnButton, ContentBtnType::skinOf(currentPanel_->btnStyle()).value_or(ContentBtnType::returnSkin));

    if (const std::optional<std::string> path = currentPanel_->backgroundPath())
        pageBackground->load(*path, {this, &MainContent::showBackground});
    // Called at once as well: the board shows while the picture loads, and comes back for a page
    // that has none.
    showBackground();
}

// The board stays until the page's own picture is there.
void MainContent::showBackground() {
    // By the time a picture has loaded, the page may have left, so the current page is asked
    // again.
    const bool ownPicture = currentPanel_ && currentPanel_->backgroundPath() && pageBackground->texture();
    pageBackground->setVisible(ownPicture);
    q("_M_cvs_bg_m_1", skin())->setVisible(!ownPicture);
}

void MainContent::onReturnButton() {
    if (!currentPanel_)
        return;
    switch (currentPanel_->btnStyle()) {
    case ContentBtnType::BTN_RETURN:
    case ContentBtnType::BTN_SURE_RETURN:
        if (!lock())
            turnBack();
        break;
    case ContentBtnType::BTN_RETURN_GEM_COPY_MAIN_BEFORE: GameDispatcher::sendNotify(GEM_COPY_RETURN); break;
    case ContentBtnType::BTN_RETURN_BUY_FOR_FRIEND: askToBuyForFriend(*this); break;
    case ContentBtnType::BTN_RETURN_MYS: ShowContentEvent::send(ContentType::TYPE_SOCIAL, PopKey::GUILD); break;
    // Styles 2 and 3 end up here, and so does any number without a style.
    default: currentPanel_->dispatchEventWith(ContentView::EXTEND_BTN_CLICK);
    }
}
