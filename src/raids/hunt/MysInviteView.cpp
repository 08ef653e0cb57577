/*
 * Lets the player word an invitation, choose whom it goes to and send it. Touches on rows change
 * the choice kept in MysMgr, while setMode decides whether send uses that choice or an empty list.
 * onInitView builds the input, the member list and a veil that is shown in whole-guild mode.
 */
#include "raids/hunt/MysInviteView.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "engine/display/Image.h"
#include "guild/GuildManager.h"
#include "raids/hunt/MysCtrl.h"
#include "raids/hunt/MysMgr.h"
#include "ui/widgets/HintedInput.h"

namespace {

constexpr std::string_view shade = "shade";
constexpr std::size_t longestText = 60;

} // namespace

void MysInviteView::init() {
    PopWindow::init();
    setUp(
        {.key = PopKey::CAVE_TIPS, .layout = "mys/mys_dun_invite.ui", .veil = Veil::dark, .closeButton = "_N_btn_gb"});
}

void MysInviteView::onInitView() {
    input = HintedInput::over(*t("_N_label_2"), LanguageConfig::phrase("邀请参加：神秘宝藏"));
    input->name = "words";
    input->maxChars = longestText;

    list = make<MysInviteList>(QVLayout{.ItemWidth = 556, .ItemHeight = 100, .PageSize = 4, .RowSpace = 4});
    replaceElement(list, q("_list"));
    list->onSelect({this, &MysInviteView::toggleMember});

    const Ref<DisplayObject> area = q("_N_bitmap_shadow");
    const Ref<Image> veil = makeVeil();
    // The veil takes the element's place in the layout. area still holds the replaced element,
    // whose size is read just below.
    replaceElement(veil, area);
    // setMode finds the veil by this name, so the name must be set before the first call of
    // setMode at the end.
    veil->name = shade;
    veil->setWidth(area->width());
    veil->setHeight(area->height());

    bindTouchEvent({"_N_label_gh", "_N_canvas_bg_gh"}, {this, [this] { setMode(false); }});
    bindTouchEvent({"_N_label_special", "_N_canvas_bg_sj"}, {this, [this] { setMode(true); }});
    bindTouchEvent("_N_btn_fs", {this, &MysInviteView::send});
    setMode(false);
}

void MysInviteView::listen(Listening& on) {
    on.notification(GuildEvent::GUILD_RANK_LIST_CHANGE, {this, &MysInviteView::refresh});
}

void MysInviteView::fill() {
    const auto& page = GuildManager::getInstance().members();
    // Until the guild's member page is there, the list is empty. The notification in listen fills
    // it later.
    list->setItems(page ? page->d_rankList : List<SCMD1301Node>(), &SCMD1301Node::b_accountId);
}

void MysInviteView::setMode(bool toChosen) {
    toChosenOnly = toChosen;
    // The ticks are looked up inside "modes", because the list's rows have a "_N_canvas_gou_sj" of
    // their own, which a search of the whole window could find instead.
    setShown(q("_N_canvas_gou_gh", q("modes")), !toChosen);
    setShown(q("_N_canvas_gou_sj", q("modes")), toChosen);
    setShown(shade, !toChosen);
}

void MysInviteView::toggleMember(const SCMD1301Node& member) {
    // The choice changes before the refresh, since the rows read their ticks from MysMgr.
    MysMgr::getInstance().toggleChosen(member.b_accountId);
    refresh();
}

void MysInviteView::send() {
    // In whole-guild mode the list sent is empty, whatever members are still ticked. Their ticks
    // are kept for a later switch of mode.
    MysCtrl::getInstance().invite(input->text(), toChosenOnly ? MysMgr::getInstance()._sendArr : std::vector<int>());
    close();
}
