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
    setChildIndex(skin().get(), 0);
    headHeight = q("_M_cvs_bg_m_1", skin())->y();
    pageBackground = bitmap("_M_content_bg", skin());
    bindTouchEvent("_M_btn_return", {this, &MainContent::onReturnButton});

    tabBar = make<TabList>(q("_M_tab_container", skin()));
    tabBar->addEventListener(TabList::SELECT, {this, &MainContent::onTabSelected});
    tabBar->rested.add({this, &MainContent::showPagingHint});

    showTitle();
    fillTabBar();
    revealMarkedTab();
    if (currentPanel_)
        placePage(*currentPanel_);
    applyPageSettings();
}

void MainContent::setType(int type, int panelKey) {
    const bool isReturn = std::exchange(returning, false);
    const ContentRow* row = lock() ? nullptr : ContentPopDic::getTypeArr(type);
    if (!row || row->tabs.empty())
        return;
    if (type != type_) {
        if (!isReturn)
            recordSwitch(type, panelKey);
        switchType(type, *row);
    }
    const int key = panelKey > 0 ? panelKey : row->defaultKey;
    if (row->indexOf(key))
        openTab(key);
    else
        markTab(std::nullopt);
}

// A type's only tab stands for its page, whose own key may be another and would lead back to nothing.
void MainContent::recordSwitch(int type, int panelKey) const {
    if (currentPanel_)
        MainPanelHistory::addOpenHistory(type_, tabs.size() == 1 ? tabs.front()->key : currentPanel_->key);
    MainPanelHistory::addOpenHistory(type, panelKey);
}

void MainContent::switchType(int type, const ContentRow& row) {
    type_ = type;
    tabs = row.tabs;
    titleImage = row.titleImage;
    showTitle();
    fillTabBar();
}

void MainContent::turnBack() {
    const std::optional<MainPanelHistory::Entry> previous = MainPanelHistory::getPreHistory(type_);
    if (!previous)
        return;
    returning = true;
    EventLoop::getInstance().runEvent([&] { ShowContentEvent::send(previous->type, previous->key); });
    returning = false;
}

void MainContent::showTitle() {
    if (!skin() || titleImage == 0)
        return;
    loadSingleAndFill(q("_M_title_bg", skin()), std::string(titleFolder) + std::to_string(titleImage) + ".png");
}

void MainContent::fillTabBar() {
    if (!tabBar)
        return;
    tabBar->setTabs(tabs);
    showPagingHint();
}

void MainContent::showPagingHint() {
    setShown(q("_N_bitmap_L", skin()), tabBar->hasPages() && tabBar->restingIndex() == 0);
    setShown(q("_N_bitmap_R", skin()), tabBar->restingIndex() > 0);
}

void MainContent::onTabSelected(const Event& event) {
    if (!lock())
        openTab(event.data.get<Ref<TabEntry>>()->key);
}

void MainContent::openTab(int key) {
    if (PanelJumpJudage::canOpen(key)) {
        markTab(key);
        revealMarkedTab();
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(key));
    } else {
        markPageOnScreen();
    }
}

void MainContent::markPageOnScreen() {
    markTab(currentPanel_ ? std::optional(currentPanel_->key) : std::nullopt);
}

void MainContent::markTab(std::optional<int> key) {
    for (const Ref<TabEntry>& tab : tabs) {
        tab->isSelected = tab->key == key;
        if (tabBar)
            tabBar->redrawTab(tab);
    }
}

void MainContent::revealMarkedTab() {
    const auto marked = std::ranges::find(tabs, true, &TabEntry::isSelected);
    if (!tabBar || marked == tabs.end())
        return;
    tabBar->reveal(static_cast<int>(marked - tabs.begin()));
    showPagingHint();
}

void MainContent::setTabCount(const TabCount& count) {
    const ContentRow* row = ContentPopDic::getTypeArr(count.type);
    const std::optional<int> index = row ? row->indexOf(count.key) : std::nullopt;
    if (!index)
        return;
    row->tabs[*index]->msgNum = count.msgNum;
    if (instance())
        instance()->updateTabMsgNum(count.type, *index);
}

// The index counts in the table's list, which may have been rebuilt since the bar was filled.
void MainContent::updateTabMsgNum(int type, int index) {
    if (type != type_ || !tabBar)
        return;
    const auto row = ContentPopDic::KEY_MAP_DIC().find(type);
    if (row != ContentPopDic::KEY_MAP_DIC().end() && index >= 0 && index < std::ssize(row->second.tabs))
        tabBar->redrawTab(row->second.tabs[index]);
}

void MainContent::changePanel(const Ref<ContentView>& panel) {
    if (!panel || panel == currentPanel_)
        return;
    if (lock()) {
        panel->forgetRequest();
        return;
    }
    const Ref<ContentView> entering = panel;
    const Ref<ContentView> leaving = std::exchange(currentPanel_, entering);
    if (!leaving) {
        enter(entering);
        return;
    }
    leaving->removeEventListener(ContentView::DYNAMIC_VIEW_CHANGE, {this, &MainContent::applyPageSettings});
    leaving->popBack({this, [&] {
                          enter(entering);
                          GameDispatcher::sendNotify(PopManager::POPBACK_CONTAINER, leaving->key);
                      }});
}

void MainContent::closePanel() {
    const Ref<ContentView> leaving = std::exchange(currentPanel_, nullptr);
    if (!leaving)
        return;
    leaving->removeEventListener(ContentView::DYNAMIC_VIEW_CHANGE, {this, &MainContent::applyPageSettings});
    leaving->popBack({});
    applyPageSettings();
}

void MainContent::enter(const Ref<ContentView>& page) {
    if (pageBackground)
        pageBackground->clear();
    addChild(page);
    page->popUp({this, &MainContent::onPageEntered});
    applyPageSettings();
}

void MainContent::onPageEntered() {
    currentPanel_->addEventListener(ContentView::DYNAMIC_VIEW_CHANGE, {this, &MainContent::applyPageSettings});
    GameDispatcher::sendNotify(PopManager::POPUP_CONTAINER, currentPanel_->key);
}

void MainContent::activeCurrentPanel() {
    if (const Ref<ContentView> page = currentPanel_)
        page->comeIntoView();
}

void MainContent::addChildAt(Ref<DisplayObject> child, int index) {
    if (auto* page = dynamic_cast<ContentView*>(child.get()))
        placePage(*page);
    ModuleBaseView::addChildAt(std::move(child), index);
}

void MainContent::placePage(ContentView& page) const {
    const double above = page.isShowContentBg ? 0 : headHeight;
    page.setY(headHeight);
    page.setClipRect(Rect{0, -above, pageWidth, pageHeight + above});
}

void MainContent::applyPageSettings() {
    if (!skin())
        return;
    skin()->setVisible(currentPanel_ && currentPanel_->isShowContentBg);
    if (!currentPanel_)
        return;

    const Control<ButtonEx> returnButton = control<ButtonEx>("_M_btn_return", skin());
    returnButton->setVisible(currentPanel_->hasReturnBtn);
    dress(*returnButton, ContentBtnType::skinOf(currentPanel_->btnStyle()).value_or(ContentBtnType::returnSkin));

    if (const std::optional<std::string> path = currentPanel_->backgroundPath())
        pageBackground->load(*path, {this, &MainContent::showBackground});
    showBackground();
}

// The board stays until the page's own picture is there.
void MainContent::showBackground() {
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
    default: currentPanel_->dispatchEventWith(ContentView::EXTEND_BTN_CLICK);
    }
}
