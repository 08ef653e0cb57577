/*
 * Shows the model of ActiveRewardMgr and passes taps on to the controllers. Touch listeners are
 * bound once, when the layout is ready, while refresh rewrites the points, the missions and all
 * four slots at each activation and each change. Nothing is changed locally after a claim: the
 * slot keeps its look until the server's answer has altered the model and the notification
 * arrives.
 */
#include "welfare/activeness/ActiveRewardView.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "ui/view/TouchEventCheck.h"
#include "welfare/activeness/ActiveRewardCtr.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/activeness/RatingMgr.h"
#include "welfare/sharedTexts.h"

namespace {

constexpr int pointsTodayText = 1374, pointsText = 833, bagClaimedText = 834;
constexpr QVLayout missionRows{.ItemWidth = 575, .ItemHeight = 60, .PageSize = 4, .RowSpace = 5};

// Null before the bags have come, and also for a slot beyond their number. Users have to check for
// it.
const SCMD602Info* bagAt(int index) {
    const auto& bags = ActiveRewardMgr::getInstance().rewardBgInfos();
    return bags && index < std::ssize(*bags) ? &(*bags)[index] : nullptr;
}

void showContents(const SCMD602Info& bag) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(bag.b_bagId.value);
    // Only items of show type 1 have their contents requested; for others, or for an id without an
    // item, the tap does nothing.
    if (item && item->showType == 1)
        ItemController::getInstance().request_bagInfo(item->id);
}

void claim(const SCMD602Info& bag) {
    ActiveRewardCtr::getInstance().toGetReward(bag.a_needPoints.value);
}

} // namespace

void ActiveRewardView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // Cleared before the request, because the answer would otherwise open the rating dialog over
    // this page. Here the answer serves only to update hasCommented, which decides whether mission
    // 13 is listed.
    RatingMgr::getInstance().showCommentAlert = false;
    RatingMgr::getInstance().getCommentState(); // one of the missions lasts until the game is rated
    loadClass({ActiveRewardItem::LAYOUT}, {this, [this] { setUiRPath("activeReward/hyd.ui"); }});
}

void ActiveRewardView::onInitView() {
    setText("_N_Lbl_dqhyd", LanguageConfig::Get(pointsTodayText));
    missions = make<ActiveRewardItemList>(missionRows);
    replaceElement(missions, q("_N_empty_list"));
    missions->onSelect(
        {this, [](const ActiveRewardContentCfg& mission) { ActiveRewardCtr::followLink(mission.link); }});
    for (int index = 0; index < BAG_NUM; ++index)
        bindSlot(index);
}

// Binds the two touch areas of a slot, the bag's picture and the claim button, to their actions.
void ActiveRewardView::bindSlot(int index) {
    const auto bind = [&](std::string_view part, void (*act)(const SCMD602Info&)) {
        // The listener keeps the index rather than a bag, since the bags may not have come when it
        // is bound. Both values are captured by copy because they are used long after this call
        // has returned.
        q(part, slotAt(index))->addTouchListener({this, [index, act](TouchEvent& event) {
                                                      if (const SCMD602Info* bag = bagAt(index);
                                                          bag && TouchEventCheck::isRelease(event))
                                                          act(*bag);
                                                  }});
    };
    bind("_N_bte_bxbg_4", showContents);
    // The action itself does not check whether the bag can be claimed; that rests on fillSlot
    // showing the button only then.
    bind("_N_btn_lq", claim);
    b("_N_btn_lq", slotAt(index))->setText(LanguageConfig::Get(claimText));
}

void ActiveRewardView::listen(Listening& on) {
    on.notification(ActiveRewardMgr::CHANGE, {this, &ActiveRewardView::refresh});
}

void ActiveRewardView::onActive() {
    refresh();
}

// Asks for the missions alone. The bags are drawn from what the model already holds.
void ActiveRewardView::askServer() {
    ActiveRewardCtr::getInstance().toGetActiveList();
}

void ActiveRewardView::refresh() {
    const ActiveRewardMgr& activeness = ActiveRewardMgr::getInstance();
    setText("_N_Lbl_hydsz", std::to_string(activeness.getActiveCount()));
    missions->setItems(activeness.getActivities(), &ActiveRewardContentCfg::id);
    for (int index = 0; index < BAG_NUM; ++index)
        fillSlot(index);
}

void ActiveRewardView::fillSlot(int index) {
    const Control<Sprite> slot = slotAt(index);
    const SCMD602Info* bag = bagAt(index);
    // With three bags from the server the fourth slot is hidden, and it returns once a bag stands
    // at its index.
    slot->setVisible(bag != nullptr);
    if (!bag)
        return;
    CardFrame card(*this, {"frame", "_N_bte_bxbg_4", "_N_canvas_numbg", "_N_label_num"}, slot);
    // A bag whose item is not in the table still gets a card, of the plain grade.
    if (const ItemCfg* item = ItemManager::getInstance().get_cfg(bag->b_bagId.value))
        card.showItem(*item);
    else
        card.showPicture("", CardFrame::plainGrade);
    card.showBadge(std::to_string(bag->b_goodsNum.unsignedValue()));

    const ActiveRewardMgr& activeness = ActiveRewardMgr::getInstance();
    // With 50 points today, an unclaimed bag of 40 shows the button, a claimed bag of 40 shows the
    // claimed text, and an unclaimed bag of 60 shows its 60 points. A bag that is reached but not
    // claimable has therefore been claimed.
    const bool isReached = bag->a_needPoints.unsignedValue() <= activeness.getActiveCount();
    const bool isClaimable = activeness.canClaim(*bag);
    setShown(q("_N_btn_lq", slot), isClaimable);
    setShown(q("_N_canvas_shine", slot), isClaimable);
    const auto label = t("_N_Lbl_hydxq_2", slot);
    label->setVisible(!isClaimable);
    label->setText(isReached ? LanguageConfig::Get(bagClaimedText)
                             : std::to_string(bag->a_needPoints.unsignedValue()) + LanguageConfig::Get(pointsText));
}
