#include "login/cards/EnterNoticePanel.h"

#include "core/assets/ColorImageMgr.h"
#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/display/LayerMgr.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/stage/StageProxy.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "login/LoginProxy.h"
#include "login/cards/EnterNoticeItem.h"
#include "tips/tipDisplay.h"
#include "ui/lists/SimpleList.h"
#include "ui/scroll/TextScrollPanel.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int closeText = 723, backText = 1334;
constexpr double dimAlpha = 0.8;
constexpr Point listPlace{30, 100};
constexpr ListSetup listSetup{
    .grid = {.row = 10, .rowSide = 60, .colSide = 580, .rowGap = 10}, .pageSize = 7, .barGap = 2};

// The web page within the text area.
constexpr Point pageOffset{25, 50}, pageShortfall{50, 30};

} // namespace

void EnterNoticePanel::init() {
    ModuleBaseView::init();
    addEventListener(overlays::DISMISSED, {this, [this] { Hide(false); }});
}

void EnterNoticePanel::Show() {
    LayerMgr::getInstance().TipsLayer->addChild(share(this));
    GameDispatcher::addNotify(MGEvents::Event_EnterGameNotice_Change, {this, &EnterNoticePanel::refreshList});
    if (listView)
        refreshList();
    else
        loadClass({"login/login_enterNoticeList.ui", "login/login_enterNoticeContent.ui"},
                  {this, &EnterNoticePanel::build});
}

void EnterNoticePanel::Hide(bool andDispose) {
    GameDispatcher::removeNotify(MGEvents::Event_EnterGameNotice_Change, {this, &EnterNoticePanel::refreshList});
    if (listView)
        showContent(false);
    removeFromParent(andDispose);
}

void EnterNoticePanel::dispose() {
    dropHandlers();
    web.destroy();
    removeChildren(true);
    listView = contentView = nullptr;
    list = nullptr;
    textPanel = nullptr;
    textArea = {};
    ModuleBaseView::dispose();
}

void EnterNoticePanel::build() {
    const auto dim = makeVeil(ColorImageMgr::ALPHA_BLACK_FF);
    dim->setAlpha(dimAlpha);
    addChild(dim);
    buildContentView();
    buildListView();
    showContent(false);
    refreshList();
}

void EnterNoticePanel::buildListView() {
    const Ref<Sprite> view = getClassSprite("login_enterNoticeList");
    addChild(view);
    centreOnStage(*view);
    setText("_btnConfirm", LanguageConfig::Get(closeText));
    q("_btnConfirm")->addTouchListener({this, &EnterNoticePanel::onCloseTouch});

    const auto holder = view->add<Sprite>();
    holder->setPosition(listPlace.x, listPlace.y);
    list = holder->add<EnterNoticeList>(listSetup);
    list->onSelect({this, &EnterNoticePanel::open});
    listView = view;
}

void EnterNoticePanel::buildContentView() {
    contentView = getClassSprite("login_enterNoticeContent");
    addChild(contentView);
    centreOnStage(*contentView);
    setText("_btnHide", LanguageConfig::Get(backText));
    q("_btnHide")->touchable = true;
    q("_btnHide")->addTouchListener({this, &EnterNoticePanel::onBackTouch});

    t("_txtTitle", contentView)->setAutoScale(true);
    textArea = t("_txtContent", contentView);
    if (!PlatformName::isOverseas(ChannelFolders::PLATFORM_NAME))
        textPanel = make<TextScrollPanel>(toInt32(textArea->width()), toInt32(textArea->height()), textArea);
}

void EnterNoticePanel::refreshList() {
    if (!list)
        return;
    list->removeAll();
    list->data().addItems(LoginProxy::getInstance().enterGameNotice());
    list->showScrollBarIfNeeded();
}

void EnterNoticePanel::open(const Value& bulletin) {
    if (textPanel) {
        textPanel->createView(bulletin["content"].toText(), toInt32(textArea->fontSize()));
    } else {
        clearTxt(textArea);
        web.show(bulletin["link"].toText(), webRect(), true);
    }
    t("_txtTitle", contentView)->setText(bulletin["title"].toText());
    showContent(true);
}

void EnterNoticePanel::showContent(bool shown) {
    listView->setVisible(!shown);
    contentView->setVisible(shown);
    web.setVisible(shown);
}

void EnterNoticePanel::onCloseTouch(TouchEvent& event) {
    if (TouchEventCheck::isRelease(event))
        Hide(false);
}

void EnterNoticePanel::onBackTouch(TouchEvent& event) {
    if (TouchEventCheck::isRelease(event))
        showContent(false);
}

Rect EnterNoticePanel::webRect() const {
    const Point corner = StageProxy::getNativePoint(textArea->localToGlobal(pageOffset));
    return {corner.x, corner.y, (textArea->width() - pageShortfall.x) * StageProxy::UIScaleRate,
            (textArea->height() - pageShortfall.y) * StageProxy::UIScaleRate};
}
