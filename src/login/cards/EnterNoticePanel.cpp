/*
 * Switches between two views, the list of titles and a single bulletin. `fill` builds both when
 * they are missing and reloads the list from LoginProxy; choosing a title leads to `showBulletin`,
 * which sets the text or loads the page and then turns to the content view. The web page belongs
 * to neither view, so `showContent` has to show and hide it along with them. A null `listView`
 * means that the views are not built.
 */
#include "login/cards/EnterNoticePanel.h"

#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/notify/notifications.h"
#include "core/stage/StageProxy.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "login/LoginProxy.h"
#include "login/cards/EnterNoticeItem.h"
#include "tips/News.h"
#include "ui/lists/SimpleList.h"
#include "ui/scroll/TextScrollPanel.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/view/centring.h"

namespace {

constexpr int closeText = 723, backText = 1334;
constexpr Point listPlace{30, 100};
constexpr ListSetup listSetup{
    .grid = {.row = 10, .rowSide = 60, .colSide = 580, .rowGap = 10}, .pageSize = 7, .barGap = 2};

// The web page within the text area.
constexpr Point pageOffset{25, 50}, pageShortfall{50, 30};

} // namespace

void EnterNoticePanel::init() {
    PopWindow::init();
    setUp({.classes = {"login/login_enterNoticeList.ui", "login/login_enterNoticeContent.ui"},
           .layer = PopLayer::tips,
           .veil = Veil::dark});
}

void EnterNoticePanel::setIsPop(bool wanted) {
    if (wanted)
        News::getInstance().waitFor(*this);
    PopWindow::setIsPop(wanted);
}

void EnterNoticePanel::Hide(bool andDispose) {
    // Closing comes before the disposal, since `onClose` still works on the views.
    close();
    if (!andDispose || !listView)
        return;
    web.destroy();
    // The members below point into these two views, so all are cleared together. With `listView`
    // null, the next `fill` builds everything again.
    std::exchange(listView, nullptr)->removeFromParent(true);
    std::exchange(contentView, nullptr)->removeFromParent(true);
    list = nullptr;
    textPanel = nullptr;
    textArea = {};
}

void EnterNoticePanel::listen(Listening& on) {
    on.notification(MGEvents::Event_EnterGameNotice_Change, {this, &EnterNoticePanel::refresh});
}

void EnterNoticePanel::fill() {
    if (!listView) {
        buildContentView();
        buildListView();
        // Must follow both builders, as `showContent` needs both views.
        showContent(false);
    }
    // `fill` also runs while the old rows are there; without this they would stay and the
    // bulletins would appear twice.
    list->removeAll();
    list->data().addItems(LoginProxy::getInstance().enterGameNotice());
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
    list->onSelect({this, &EnterNoticePanel::showBulletin});
    listView = view;
}

void EnterNoticePanel::buildContentView() {
    contentView = getClassSprite("login_enterNoticeContent");
    addChild(contentView);
    centreOnStage(*contentView);
    setText("_btnHide", LanguageConfig::Get(backText));
    q("_btnHide")->touchable = true;
    q("_btnHide")->addTouchListener({this, &EnterNoticePanel::onBackTouch});

    textArea = t("_txtContent", contentView);
    // This decides how bulletins are shown: overseas `textPanel` stays null, and `showBulletin`
    // takes that as the sign to load a web page.
    if (!PlatformName::isOverseas(ChannelFolders::PLATFORM_NAME))
        textPanel = make<TextScrollPanel>(toInt32(textArea->width()), toInt32(textArea->height()), textArea);
}

void EnterNoticePanel::showBulletin(const Value& bulletin) {
    if (textPanel) {
        textPanel->createView(bulletin["content"].toText(), toInt32(textArea->fontSize()));
    } else {
        // Empties the text field, so that no text stands where the page goes.
        clearTxt(textArea);
        // Forced, because the web view of an earlier bulletin still exists while hidden and counts
        // as shown; without force the old page would come back under the new title.
        web.show(bulletin["link"].toText(), webRect(), true);
    }
    t("_txtTitle", contentView)->setText(bulletin["title"].toText());
    showContent(true);
}

void EnterNoticePanel::showContent(bool shown) {
    // A logout can come before the first `fill` or after a disposal, when there is nothing to
    // switch.
    if (!listView)
        return;
    listView->setVisible(!shown);
    contentView->setVisible(shown);
    web.setVisible(shown);
}

void EnterNoticePanel::onCloseTouch(TouchEvent& event) {
    if (TouchEventCheck::isRelease(event))
        close();
}

void EnterNoticePanel::onBackTouch(TouchEvent& event) {
    if (TouchEventCheck::isRelease(event))
        showContent(false);
}

Rect EnterNoticePanel::webRect() const {
    // The web view is placed in device pixels, so the corner goes through the stage and the size
    // is scaled. A text area of 500 by 400 at a scale of 2 gives (500 - 50) * 2 = 900 by (400 -
    // 30) * 2 = 740.
    const Point corner = StageProxy::getNativePoint(textArea->localToGlobal(pageOffset));
    return {corner.x, corner.y, (textArea->width() - pageShortfall.x) * StageProxy::UIScaleRate,
            (textArea->height() - pageShortfall.y) * StageProxy::UIScaleRate};
}
