/*
 * Runs the window as a chain of phases held in `opening`. The timer leads from the preview to the
 * gathering, the deal counts frames, and after it the phase is over. State changes may come in any
 * phase: the counts follow at once, but a prize waits in the manager until the phase is over. A
 * tap just sends a request; the won card is found when the notification comes, trades places with
 * the tapped one, blinks, and its prize is then announced.
 */
#include "welfare/cardDraw/ContinueLoginRewardView.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "tips/News.h"
#include "tips/awards/AwardTip.h"
#include "tips/warn.h"
#include "welfare/cardDraw/ContinueLoginRewardController.h"
#include "welfare/cardDraw/ContinueLoginRewardManager.h"

#include <cmath>

namespace {

constexpr std::string_view boardPicture = "Assets/singleTexture/contentbg/23.png";
constexpr int progressText = 1613, wonTitleText = 234;
constexpr Point slots[] = {{52, 216.55}, {238.75, 216.55}, {425.5, 216.55},
                           {52, 462.3},  {238.75, 462.3},  {425.5, 462.3}};
constexpr Point gatheringPoint{238.75, 350};
constexpr Millis previewTime = 1000, flipToDealTime = 1700;
constexpr int framesPerDeal = 10, framesPerBlink = 20, blinkFrames = 2 * framesPerBlink;

ContinueLoginRewardManager& cardRewards() {
    return ContinueLoginRewardManager::getInstance();
}

const LoginRewardVo* rowOfCard(int index) {
    const auto rows = cardRewards().getRewardVoByTurnId();
    // A turn with fewer than six rows leaves the last cards without one; they show their backs
    // once the preview is past, and taps on them do nothing.
    return index < std::ssize(rows) ? &rows[index] : nullptr;
}

Point placeOf(const DrawCard& card) {
    return {card.x(), card.y()};
}

} // namespace

void ContinueLoginRewardView::init() {
    PopWindow::init();
    setUp({.key = PopKey::UI_WELFARE_ZF,
           .layout = "ContinueLoginReward/login_award.ui",
           .classes = {std::string(DrawCard::LAYOUT)},
           .veil = Veil::dark,
           .closeButton = "close_btn"});
}

void ContinueLoginRewardView::onInitView() {
    bitmap("_N_bitmap_bg")->load(boardPicture);
    for (int index = 0; index < SHOWNUM; ++index) {
        const Ref<DrawCard>& card = cards.emplace_back(container("cards")->add<DrawCard>());
        card->name = "item_" + std::to_string(index + 1);
        card->setPosition(slots[index].x, slots[index].y);
        card->tapped = {this, [this, index] { onCardTapped(index); }};
    }
}

void ContinueLoginRewardView::listen(Listening& on) {
    on.notification(LoginRewardEvent::LOGINI_REARD_INFO_CHANGE, {this, &ContinueLoginRewardView::onStateChanged});
    on.frame({this, &ContinueLoginRewardView::onFrame});
}

void ContinueLoginRewardView::onOpen() {
    // Without draws the phase stays `over`, and the cards lie open at once.
    if (cardRewards().getLeftTime() <= 0)
        return;
    opening = Opening::preview;
    nextStep.start(previewTime, {this, &ContinueLoginRewardView::flipCards});
}

void ContinueLoginRewardView::fill() {
    showCounts();
    showCards();
}

void ContinueLoginRewardView::askServer() {
    ContinueLoginRewardController::getInstance().toGetRewardInfos();
}

void ContinueLoginRewardView::onClose() {
    nextStep.stop();
    opening = Opening::over;
    drawnAt.reset();
    blinking.reset();
    // A swap or a broken-off deal leaves cards away from their slots, and a blink leaves a picture
    // faded, so both are put back for the next opening. The loop goes by the cards that exist and
    // does nothing before onInitView has made them.
    for (int index = 0; index < std::ssize(cards); ++index) {
        cards[index]->setPosition(slots[index].x, slots[index].y);
        cards[index]->setPictureAlpha(1);
    }
}

void ContinueLoginRewardView::onFrame() {
    // The deal comes first: its last frame can reveal a waiting prize, which then starts to blink
    // in the same frame.
    if (opening == Opening::dealing)
        deal();
    if (blinking)
        blink();
}

void ContinueLoginRewardView::flipCards() {
    opening = Opening::flipping;
    for (const Ref<DrawCard>& card : cards)
        card->flip();
    nextStep.start(DrawCard::flipMillis, {this, &ContinueLoginRewardView::showBacks});
}

void ContinueLoginRewardView::showBacks() {
    opening = Opening::faceDown;
    showCards();
    // flipToDealTime counts from the start of the flip, so only the rest of it is waited here.
    nextStep.start(flipToDealTime - DrawCard::flipMillis, {this, &ContinueLoginRewardView::gatherCards});
}

void ContinueLoginRewardView::gatherCards() {
    opening = Opening::dealing;
    dealFrame = 0;
    for (const Ref<DrawCard>& card : cards)
        card->setPosition(gatheringPoint.x, gatheringPoint.y);
}

void ContinueLoginRewardView::deal() {
    const int index = dealFrame / framesPerDeal;
    // Each card takes ten frames, one card after the other. Frame 34 moves card index 3 with a
    // share of 0.5, halfway from the middle to its slot. The added 1 makes the tenth frame reach
    // 1.0, where std::lerp gives exactly the slot.
    const double share = (dealFrame % framesPerDeal + 1.0) / framesPerDeal;
    cards[index]->setPosition(std::lerp(gatheringPoint.x, slots[index].x, share),
                              std::lerp(gatheringPoint.y, slots[index].y, share));
    // After frame 59 the count is 60 and the deal ends. Going on would index a seventh card.
    if (++dealFrame < SHOWNUM * framesPerDeal)
        return;
    opening = Opening::over;
    showNews();
}

void ContinueLoginRewardView::showCounts() {
    const auto& state = cardRewards().loginRewardInfo;
    setText("_N_label_today2", std::to_string(cardRewards().getLeftTime()));
    setText("_N_label_info2", LanguageConfig::substitute(progressText, cardRewards().getCountByTurn(),
                                                         state ? static_cast<int>(state->c_hasGetList.size()) : 0));
}

void ContinueLoginRewardView::showCards() {
    // A state that arrives during the flip must not change the faces under it; showBacks draws
    // them when the flip is done.
    if (opening == Opening::flipping)
        return;
    for (int index = 0; index < SHOWNUM; ++index)
        cards[index]->showFace(faceOf(rowOfCard(index)), rowOfCard(index));
}

DrawCard::Face ContinueLoginRewardView::faceOf(const LoginRewardVo* row) const {
    using Face = DrawCard::Face;
    if (opening == Opening::preview)
        return Face::preview;
    // Outside the preview and the end phase all backs look alike, so the deal doesn't betray which
    // rewards are taken.
    if (opening != Opening::over || !row)
        return Face::back;
    if (cardRewards().isHasGetReward(row->rewardId))
        return Face::taken;
    return cardRewards().getLeftTime() > 0 ? Face::drawable : Face::open;
}

void ContinueLoginRewardView::onStateChanged() {
    showCounts();
    showNews();
}

// A prize that comes while the cards are dealt is revealed afterwards.
void ContinueLoginRewardView::showNews() {
    // The order of the two tests matters: the flag is cleared only once the phase is over. A prize
    // that comes earlier keeps its flag, and the last step of deal calls here again. Clearing it
    // also means that a later state doesn't reveal the same prize twice.
    if (opening == Opening::over && std::exchange<bool>(cardRewards().isnowGet, false))
        reveal(cardRewards().selectRewardId);
    else
        showCards();
}

void ContinueLoginRewardView::onCardTapped(int index) {
    if (!rowOfCard(index))
        return;
    for (int each = 0; each < SHOWNUM; ++each)
        cards[each]->setChosen(each == index);
    if (cardRewards().getLeftTime() <= 0) {
        warn(ContinueLoginRewardController::noDrawsText);
    } else if (cards[index]->isDrawable()) {
        // The place is copied at the tap, since a reveal may move the card before the callback
        // stores it.
        const Point place = placeOf(*cards[index]);
        const auto notePlace = [this, place] { drawnAt = place; };
        ContinueLoginRewardController::getInstance().toGetRewardInfo().then({this, notePlace});
    }
}

void ContinueLoginRewardView::reveal(int rewardId) {
    const LoginRewardVo* row = cardRewards().getRewardVoByRewardId(rewardId);
    // Reward ids serve as card numbers here, so id 1 is cards[0]. rowOfCard goes by the row's
    // position instead, so the two agree only if a turn's rows stand in the order of ids 1 to 6.
    if (!row || rewardId < 1 || rewardId > SHOWNUM)
        return;
    // A prize still blinking is announced now, because the new one takes its place in `blinking`.
    if (blinking)
        announce();
    const Ref<DrawCard>& won = cards[rewardId - 1];
    if (drawnAt) {
        // Places are compared, not numbers, since earlier swaps may have moved any card. If reward
        // 5 is won by a tap on card 2, card 5 goes to card 2's place and the reverse. The tapped
        // card must move first, while `won` still has its old place. If both are the same card, it
        // stays put and ends up chosen, because setChosen(true) comes last.
        DrawCard& tapped = **std::ranges::find(cards, *drawnAt, [](const auto& card) { return placeOf(*card); });
        tapped.setPosition(won->x(), won->y());
        tapped.setChosen(false);
        won->setPosition(drawnAt->x, drawnAt->y);
        won->setChosen(true);
    }
    blinking = Blink{won, row->reward()};
}

void ContinueLoginRewardView::blink() {
    // The alpha climbs from -1 at frame 0 through 0 at frame 10 to 0.9 at frame 19, then once more
    // from -1 at frame 20. At frame 40 the blink is over.
    if (blinking->frame < blinkFrames)
        return blinking->card->setPictureAlpha(2.0 * (blinking->frame++ % framesPerBlink) / framesPerBlink - 1);
    announce();
    showCards();
}

void ContinueLoginRewardView::announce() {
    // `blinking` must be set, which both callers check. It is emptied first, so the next frame
    // doesn't blink again.
    const Blink ended = *std::exchange(blinking, std::nullopt);
    ended.card->setPictureAlpha(1);
    AwardTip& tip = AwardTip::getInstance();
    News::getInstance().tell({this,
                              [&tip, prize = ended.reward] {
                                  tip.showTip(prize.a_type.value, prize.b_cfg.value, prize.c_num,
                                              LanguageConfig::Get(wonTitleText));
                              }},
                             &tip);
}
