/*
 * Draws the inviter's page from the record in `InviteModel` and the gift contents in
 * `InviteController`. `stateChange` is the centre: it runs on coming on show and at each new
 * record, redraws the milestones and ends by selecting the chosen one again. Selecting shows the
 * contents already known and requests missing ones, whose arrival calls `updateList` from the
 * controller. Until a first record exists, the page only hides its `known` part.
 */
#include "welfare/invites/NewInviteView.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/findIn.h"
#include "engine/base/saturated.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "items/cards/RewardCard.h"
#include "ui/view/TouchEventCheck.h"
#include "welfare/invites/InviteController.h"
#include "welfare/invites/InviteModel.h"
#include "welfare/invites/InviteRequest.h"

namespace {

constexpr int postText = 1446, shareText = 1269;
constexpr int contentSlots = 4;

const std::vector<InviteMilestone>& milestones() {
    return InviteModel::getInstance().milestones();
}

std::string cellName(std::size_t index) {
    return "item_" + std::to_string(index + 1);
}

} // namespace

void NewInviteView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("invite/MyInviteView.ui");
}

void NewInviteView::onInitView() {
    for (std::size_t index = 0; index < milestones().size(); ++index)
        bindMilestone(index);
    for (int slot = 1; slot <= contentSlots; ++slot) {
        const Ref<RewardCard> card = contents.emplace_back(make<RewardCard>());
        // These slots for the contents are `item2_1` to `item2_4`; the milestone cells are
        // `item_1` and onwards.
        const std::string slotName = "item2_" + std::to_string(slot);
        replaceElement(card, q(slotName));
        card->name = slotName;
    }
    setText("duanxinBtn", LanguageConfig::Get(InviteRequest::sharesThroughChannel() ? postText : shareText));
    bindTouchEvent("duanxinBtn", &InviteRequest::webInvite);
    bindTouchEvent("_N_btn_receive", {this, [] { GameDispatcher::sendNotify(InviteMessage::showLingQuWin); }});
}

// A tap on the claim button reaches the cell too.
void NewInviteView::bindMilestone(std::size_t index) {
    const auto claim = [id = milestones()[index].id](TouchEvent& event) {
        // This listener receives the raw touch event, so it must pick out the release; other
        // phases of the touch would send claims as well.
        if (TouchEventCheck::isRelease(event))
            InviteRequest::lingQuReq(InviteAward::milestone, AccountInfo::id, id);
    };
    b("_N_btn_get", q(cellName(index)))->addTouchListener({this, claim});
    bindTouchEvent(cellName(index), {this, [this, index] { select(index); }});
}

void NewInviteView::listen(Listening& on) {
    on.notification(InviteMessage::inviteDataUpdate, {this, &NewInviteView::stateChange});
}

void NewInviteView::onActive() {
    ContentView::onActive();
    stateChange();
}

void NewInviteView::stateChange() {
    const std::optional<SCMD107>& invites = InviteModel::getInstance().awardData;
    setShown("known", invites.has_value());
    if (!invites)
        return;
    const auto states = invites->milestoneStates();
    for (std::size_t index = 0; index < milestones().size(); ++index) {
        // The index is within the states because `InviteModel` cuts the table to the record's
        // number of milestones.
        showMilestone(index, states[index]);
        // Picks the first open milestone after those already reached. With claimed, claimable,
        // open, open it is the third: the fourth is open too, but so is the one before it.
        if (states[index] == InviteState::open && (index == 0 || states[index - 1] != InviteState::open))
            showNextGift(milestones()[index]);
    }
    setText("_N_text_num_2", invites->d_need_num.toString());
    setText("inviteTxt2", invites->a_InviteCode);
    setText("numTxt", std::to_string(invites->k_awardList.size()));
    setShown("_N_btn_receive", !invites->k_awardList.empty());
    // Keeps the player's choice over a new record, and requests its contents if they are still
    // missing.
    select(selected);
}

void NewInviteView::showMilestone(std::size_t index, int state) {
    const InviteMilestone& milestone = milestones()[index];
    const auto cell = q(cellName(index));
    // An item without a row leaves the frame as it is; the count and the state are shown all the
    // same.
    if (const ItemCfg* gift = ItemManager::getInstance().get_cfg(milestone.itemid))
        CardFrame(*this, {"_N_canvas_tab", "_N_bitmap_icon"}, cell).showItem(*gift);
    t("_N_label_yq_num", cell)->setText(std::to_string(milestone.invite_count));
    for (const char* part : {"_N_label_yq_1", "_N_label_yq_num", "_N_label_yq_3"})
        q(part, cell)->setVisible(state == InviteState::open);
    // The three states exclude each other: an open milestone shows its condition, a claimable one
    // the button, a claimed one the label.
    q("_N_btn_get", cell)->setVisible(state == InviteState::claimable);
    q("_N_label_receive", cell)->setVisible(state == InviteState::claimed);
}

void NewInviteView::showNextGift(const InviteMilestone& next) {
    const ItemCfg* gift = ItemManager::getInstance().get_cfg(next.itemid);
    hide("noNextGift");
    show("nextGift");
    setText("_N_text_num_1", std::to_string(next.invite_count));
    setText("_N_label_boxname", gift ? gift->name : "");
    t("_N_label_boxname")->setColor(Color::StarColor(gift ? gift->quality : CardFrame::plainGrade));
}

void NewInviteView::select(std::size_t index) {
    // With an empty table even the initial choice of 0 is out of range.
    if (index >= milestones().size())
        return;
    selected = index;
    for (std::size_t each = 0; each < milestones().size(); ++each)
        q("_N_canvas_choose", q(cellName(each)))->setVisible(each == selected);
    // Runs before the request, so that cards of the previous choice do not remain while the answer
    // is under way.
    updateList();
    // Contents once received are not requested again. Choosing the same milestone before the
    // answer comes does send another request.
    if (const int gift = milestones()[selected].itemid; !InviteController::getInstance().libaoList.contains(gift))
        ItemController::getInstance().request_bagInfo(gift, ItemController::GIFT_INVITE);
}

void NewInviteView::updateList() {
    if (selected >= milestones().size())
        return;
    const InviteMilestone& milestone = milestones()[selected];
    const SCMD1298* gift = findIn(InviteController::getInstance().libaoList, milestone.itemid);
    for (std::size_t slot = 0; slot < contents.size(); ++slot) {
        // Unknown contents hide all the cards, a short list hides the rest of them, and entries
        // beyond the fourth are not shown.
        const bool isFilled = gift && slot < gift->a_list.size();
        contents[slot]->setVisible(isFilled);
        if (!isFilled)
            continue;
        // A copy, because the stored contents count for one gift and are read again at the next
        // update.
        SCMD1299Info reward = gift->a_list[slot];
        // A milestone may give its gift several times: 5 of an item in a gift given 3 times shows
        // 15. The product is formed in 64 bits before it is narrowed.
        reward.c_num = saturated(std::int64_t{reward.c_num} * milestone.item_count);
        contents[slot]->setReward(reward);
    }
}
