/*
 * Shows the candidates of the current mode and turns taps into changes of the manager's records.
 * The page holds just the widgets; the choice and the sort live in the manager, so each handler
 * changes them there and then calls `showList` to draw everything anew. A tap on a row goes
 * through `choiceRules::toggle`, and when that completes a single pick, the page turns back.
 * Roster changes arrive as notifications and bring the choice up to date before the redraw.
 */
#include "heroes/picker/YLSelectView.h"

#include "core/color/ColorTxt.h"
#include "core/stage/Global.h"
#include "heroes/picker/YLSelectBtn.h"
#include "heroes/picker/YLSelectList.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/picker/choiceRules.h"
#include "heroes/picker/pickerRules.h"
#include "heroes/picker/summaryRules.h"
#include "heroes/roster/YLCommonEvent.h"
#include "pages/MainContent.h"

namespace {

constexpr double optionPitch = 60, menuMargin = 15;
constexpr double unwrappedWidth = 641;
constexpr int deviceFontSize = 24; // as tall as the game's font at the layout's size

YLSelectManager& choices() {
    return YLSelectManager::getInstance();
}

} // namespace

void YLSelectView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setDataRequester({this, &YLSelectView::onShowRequested});
    // The layouts of the buttons and rows are requested ahead of the page's own, which is set in
    // the callback, because `onInitView` builds both kinds at once.
    loadClass({YLSelectBtn::LAYOUT, YLSelectItem::LAYOUT},
              {this, [this] { setUiRPath("yingling/yingling_select.ui"); }});
}

void YLSelectView::onInitView() {
    list = make<YLSelectList>();
    replaceElement(list, q("_list"));
    list->onSelect({this, &YLSelectView::onHeroTapped});

    summary = make<ColorTxt>(t("_curMod").get());
    summary->name = "summary";
    summary->touchable = false;
    summary->_maxWidth = unwrappedWidth;

    const Ref<DisplayObject> menu = q("_tabs");
    // Adding the menu to its own parent again moves it to the end of the children, so it is drawn
    // over the list.
    menu->parent()->addChild(menu);
    sortMenu.attach(menu);
    bindTouchEvent("_btnS", {this, &YLSelectView::onSortButton});
    showMode();
}

void YLSelectView::listen(Listening& on) {
    on.notification(YLSelectInstance::MERC_SELECT_CLICK_SORT, {this, &YLSelectView::onSortChosen});
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &YLSelectView::onHeroesChanged});
    on.notification(YLCommonEvent::MERC_EXINFO_CHANGE, {this, &YLSelectView::showList});
}

void YLSelectView::showMode() {
    setText("_des", choices().getCurSelectVo().des);
    buildMenu();
    showList();
    list->scroller().ScrollToTop();
}

void YLSelectView::buildMenu() {
    Canvas& menu = *c("_tabs");
    // Modes have different menus, so the buttons of the mode shown before must go first.
    for (const Ref<YLSelectBtn>& old : getClassChildren<YLSelectBtn>(&menu))
        old->removeFromParent(true);
    double y = menuMargin;
    for (const int option : choices().getCurSelectVo().sortArr) {
        const auto button = menu.add<YLSelectBtn>();
        button->setData(option);
        // Each button takes the old `y` while `y` moves on. Five options stand at 15, 75, 135, 195
        // and 255; `y` ends at 315 and the menu is 330 high.
        button->setY(std::exchange(y, y + optionPitch));
    }
    menu.setHeight(y + menuMargin);
    sortMenu.close();
}

void YLSelectView::showList() {
    const int mode = choices().TYPE();
    // This comes first because an option such as `chooseCheapFood` chooses heroes while the list
    // is made. The ticks, the return button and the summary below must already see that choice.
    std::vector<MercBaseInfo> heroes = pickerRules::list(mode);
    setShown("_nobody", heroes.empty());
    list->setItems(std::move(heroes), &MercBaseInfo::mercId);
    setText("_btnS", YLSelectManager::getSortDes(choices().getCurSelectVo().curSort));
    setBtnStyle(choices().getCurSelectArr().empty() ? ContentBtnType::BTN_RETURN : ContentBtnType::BTN_SURE_RETURN);
    showSummary(mode);
}

// A line that is too long for the page shrinks.
void YLSelectView::showSummary(int mode) {
    const bool inDeviceFont = mode == YLSelectInstance::MERC_SELECT_MAIN;
    summary->fontName = inDeviceFont ? Global::SPECIAL_FONT : Global::NORMAL_FONT;
    summary->size = inDeviceFont ? deviceFontSize : summary->_oldSize;
    std::vector<TextSegment> words = choiceSummary(mode);
    setShown("_summary", !words.empty());
    summary->setTxtArr(std::move(words));
    const double room = t("_curMod")->width();
    // Text of 500 in a room of 400 is scaled to 0.8. Text that fits gives room / room, so it is
    // never enlarged.
    summary->setScale(room / std::max(room, summary->_width));
}

void YLSelectView::onShowRequested() {
    // The sort outlives the page. If it is one that chooses heroes, clearing the flag lets it
    // choose again from the present candidates.
    choices().getCurSelectVo().hasEffect = false;
    // Before the layout is there, no widgets exist to fill; `onInitView` calls `showMode` itself
    // later.
    if (skin())
        showMode();
    onDataCompleted();
}

void YLSelectView::onHeroesChanged() {
    // Has to run before the redraw, since the reloaded choices affect both the ticks and which
    // heroes are in conflict.
    choiceRules::followRoster(choices().TYPE());
    showList();
}

void YLSelectView::onHeroTapped(const MercBaseInfo& hero) {
    const bool isDone = choiceRules::toggle(choices().TYPE(), hero.mercId);
    // Redraws after a refusal too, as the check of the choice may have dropped heroes that are
    // gone.
    showList();
    if (isDone)
        MainContent::getInstance().turnBack();
}

void YLSelectView::onSortButton() {
    if (!q("_tabs")->visible())
        sortMenu.open();
}

void YLSelectView::onSortChosen(Event& event) {
    YLSelectVo& mode = choices().getCurSelectVo();
    mode.curSort = event.data.get<int>();
    // Lets a choosing option act once more, even when the same one is tapped again; it then
    // replaces what was picked by hand.
    mode.hasEffect = false;
    list->scroller().ScrollToTop();
    showList();
}
