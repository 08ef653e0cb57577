/*
 * Runs the window in which either the list of holders or the card of a shared title is visible.
 * Opening it asks the server for the player's own titles and for the holders; each reply reaches
 * TitleMgr, whose notification redraws just the part concerned. A tap on a fourth place fills the
 * card and puts it in the list's place, and a tap on the card brings the list back.
 */
#include "social/titles/TitleView.h"

#include "core/color/ColorTxt.h"
#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "social/sharedTexts.h"
#include "social/titles/TitleCtrl.h"
#include "social/titles/TitleMgr.h"
#include "social/titles/titleRules.h"

namespace {

constexpr QVLayout titleRows{.ItemWidth = 597, .ItemHeight = 95, .PageSize = 6, .RowSpace = 0};
constexpr int noTitleText = 1282, renewalText = 1459;

} // namespace

void TitleView::init() {
    PopWindow::init();
    setUp({.key = PopKey::TITLE_KEY,
           .layout = "title/title_main.ui",
           .classes = {std::string(TitleItem::LAYOUT), std::string(TitleItemBig::LAYOUT)},
           .layer = PopLayer::tips,
           .veil = Veil::dusk,
           .closeButton = "_N_btn_close",
           .closeText = okText});
}

void TitleView::onInitView() {
    setText("_N_label_time", LanguageConfig::Get(renewalText));
    titles = make<ColorTxt>(t("_N_label_title").get());
    bonuses = make<ColorTxt>(t("_N_label_attr").get());
    titles->name = "ownTitles";
    bonuses->name = "ownBonuses";

    const Ref<Sprite> ground = container("_N_canvas_mainbg");
    list = ground->add<QVList<SCMD4803Info, TitleItem>>(titleRows);
    list->onSelect({this, &TitleView::onHolderTap});
    card = ground->add<TitleItemBig>();
    card->tapped = {this, [this] { showCard(false); }};
    // showCard uses both the card and the list, so it can be called only once both are made.
    showCard(false);
}

void TitleView::listen(Listening& on) {
    on.notification(TitleEvent::TITLE_MY_CHANGE, {this, &TitleView::showOwnTitles});
    on.notification(TitleEvent::TITLE_RANK_CHANGE, {this, &TitleView::showHolders});
}

void TitleView::fill() {
    showOwnTitles();
    showHolders();
}

void TitleView::askServer() {
    TitleCtrl::getInstance().toGetUserTitle();
    TitleCtrl::getInstance().toGetTitleRank();
}

void TitleView::onLogout() {
    // Without a card the window's content hasn't been built, and there is nothing to put back.
    if (card)
        showCard(false);
}

void TitleView::showOwnTitles() {
    std::vector<TextSegment> names = TitleMgr::getInstance().getMyTitle();
    // This also covers titles held but missing from the table, since getMyTitle leaves them out.
    if (names.empty())
        names.push_back({LanguageConfig::Get(noTitleText)});
    titles->setTxtArr(names);

    std::vector<TextSegment> gains = TitleMgr::getInstance().getMyAttrs();
    // The gap follows only a bonus that has text. A guild's title has none, so it leaves no double
    // gap between its neighbours.
    for (TextSegment& gain : gains)
        gain.text += gain.text.empty() ? "" : "  ";
    bonuses->setTxtArr(gains);
}

void TitleView::showHolders() {
    // When there is nobody to show, the list isn't touched and keeps the rows it has.
    if (std::vector<SCMD4803Info> holders = TitleMgr::getInstance().getShowItemInfos(); !holders.empty())
        list->setItems(std::move(holders), [](const SCMD4803Info& holder) { return holder.c_titleId.value; });
}

void TitleView::onHolderTap(const SCMD4803Info& holder) {
    // Places 1 to 3, and holders whose title has no row, have nobody further to name.
    if (!titleRules::describe(holder).standsForMany)
        return;
    // The data goes in first, so the card never appears with the title of the tap before.
    card->setData(holder);
    showCard(true);
}

void TitleView::showCard(bool shown) {
    card->setVisible(shown);
    list->setVisible(!shown);
}
