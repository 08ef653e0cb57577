/*
 * Runs the page of one promotion, steered by the Promotion row it was built with. The data stays
 * in HappyChargeMgr; the page itself remembers the chosen tier. A change notification goes through
 * onProgress to updateView, which keeps the choice while that tier is still unclaimed and
 * otherwise takes the first one left. A new choice empties the contents list, askForContents
 * requests the new contents, and the answer returns through showGift.
 */
#include "recharge/promotions/PromotionView.h"

#include "core/color/Color.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "pages/rechargeQuestion.h"
#include "recharge/cards/PackStrip.h"
#include "recharge/promotions/HCUtils.h"
#include "recharge/promotions/HappyChargeCtrl.h"
#include "ui/modal/Alert.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr PackStripLook stripLook{"purchase/purchase_good_sum_2.ui", "_N_libao_name", "_N_canvas_choose", 150};
constexpr double wordGap = 6;
constexpr int slideText = 1419, claimText = 1420, rechargeText = 1418;
constexpr int missingStart = 524, missingMiddle = 525, missingEnd = 526, goText = 527;

const HappyChargeMgr& promotions() {
    return HappyChargeMgr::getInstance();
}

const std::string& text(int id) {
    return LanguageConfig::Get(id);
}

// The sentence is put together around two numbers, the missing amount and the tier's level: for
// 250 and 5 it reads text 524, "250", text 525, "5", text 526. Agreeing opens the storefront.
void explainWhatIsMissing(const ChargeCfgVo& tier, int level) {
    Alert::show(text(missingStart) + std::to_string(promotions().missingFor(tier)) + text(missingMiddle) +
                    std::to_string(level) + text(missingEnd),
                {.flags = Alert::YES | Alert::CANCEL,
                 .modal = true,
                 .para = {.YesLabel = text(goText)},
                 .agreed = &openStorefront});
}

} // namespace

void PromotionView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("purchase/purchase_sum.ui");
}

void PromotionView::onInitView() {
    setText("_N_label_huadong", text(slideText));
    setText("_N_btn_receive", text(claimText));
    setText("_N_btn_purchase", text(rechargeText));
    bindTouchEvent("_N_btn_receive", {this, &PromotionView::claim});
    bindTouchEvent("_N_btn_purchase", {this, [] { openStorefront(); }});
    // The full width has to be read here, before showProgress shortens the bar; a later reading
    // would take the shortened width as full.
    barWidth = q("_N_bitmap_jyt")->width();

    strip = make<PackStrip>(stripLook, q("_N_lb_ctner"));
    // A pack carries only its level, so the tier is looked up again at the tap. The choice comes
    // first, because askForContents reads it.
    strip->onSelect({this, [this](const StripPack& pack) {
                         select(promotions().getCfgVoByLev(pack.level, promotion.kind));
                         askForContents();
                     }});
    contents = make<HCContentList>(
        QVLayout{.ItemWidth = 262, .ItemHeight = 115, .PageSize = 4, .Col = 2, .RowSpace = 0, .ColSpace = 0});
    replaceElement(contents, q("_N_lb_content_ctner"));
}

void PromotionView::listen(Listening& on) {
    on.notification(MGEvents::EVENT_HAPPYCHARGE_CHANGE, {this, &PromotionView::onProgress});
    on.notification(WelfareEvent::WELFARE_GG_CHANGE, {this, &PromotionView::showTimeLeft});
}

void PromotionView::onActive() {
    ContentView::onActive();
    // Draws what the manager already holds; later records redraw the page through onProgress.
    updateView();
    showTimeLeft();
}

void PromotionView::askServer() {
    HappyChargeCtrl::getInstance().requestAwardInfo(promotion.kind);
    // With no tier chosen yet this sends nothing, and onProgress asks once the first records bring
    // a choice.
    askForContents();
}

void PromotionView::askForContents() const {
    // The kind goes along because HappyChargeCtrl sorts the answers to the two pages by type.
    if (selected)
        ItemController::getInstance().request_bagInfo(selected->goodsId, promotion.kind);
}

void PromotionView::onDeactive() {
    countdown.stop();
    ContentView::onDeactive();
}

void PromotionView::showTimeLeft() {
    // If the activity is not known yet, no countdown starts; WELFARE_GG_CHANGE calls this again.
    if (const WelfareNoticeVo* activity = WelfareManager::getInstance().getHDByType(promotion.activityId))
        countdown.start(
            t("_N_label_time"), activity->endTime,
            {.wording = [prefix = promotion.timePrefix](const std::string& left) { return text(prefix) + left; }});
}

void PromotionView::showGift(const SCMD1298& gift) {
    // The player may have chosen another tier while the answer was under way, so contents of any
    // other gift are dropped.
    if (selected && selected->goodsId == gift.c_cfg.value)
        updateContentList(gift.a_list);
}

void PromotionView::updateContentList(const List<SCMD1299Info>& entries) {
    // The list exists from onInitView on; an earlier call does nothing.
    if (contents)
        contents->setItems(entries, [](const SCMD1299Info& entry) { return entry.b_cfg.value; });
}

void PromotionView::onProgress() {
    // Holding the old tier keeps its object alive during the update, so no new tier can take its
    // address and pass for the same one. If the choice stays, its contents stay too and are not
    // requested again.
    const HappyChargeMgr::Tier before = selected;
    updateView();
    if (selected != before)
        askForContents();
}

void PromotionView::updateView() {
    // The page stays hidden until both the tiers and the progress are known.
    skin()->setVisible(promotions().isKnown(promotion.kind));
    showProgress();
    const HappyChargeMgr::Tiers open = promotions().getUnGetChargeVoByType(promotion.kind);
    // After a new table the old choice is never among these, so the first unclaimed tier replaces
    // it. With none left, null is chosen. Since select draws the tiers and the choice itself, both
    // ways out leave the page complete.
    if (std::ranges::count(open, selected) == 0)
        return select(open.empty() ? nullptr : open.front());
    showTiers();
    showChoice();
}

void PromotionView::select(const HappyChargeMgr::Tier& tier) {
    // Choosing the same tier again keeps its contents. This method sends no request; its callers
    // see to that.
    if (std::exchange(selected, tier) != tier)
        updateContentList({}); // until the server has told what this one holds
    showTiers();
    showChoice();
}

void PromotionView::showTiers() {
    std::vector<StripPack> packs;
    // The level is the place in the full list, not in the strip: with 1 and 3 claimed, the strip
    // starts with levels 2 and 4.
    for (const HappyChargeMgr::Tier& tier : promotions().getUnGetChargeVoByType(promotion.kind))
        packs.push_back({.level = promotions().getCfgLev(tier),
                         .itemId = tier->goodsId,
                         .caption = tier->name,
                         .isChosen = tier == selected});
    strip->setPacks(packs);
}

void PromotionView::showChoice() {
    // Stands before the early return because the button must be grey without a choice too.
    b("_N_btn_receive")->setGreyedOut(!selected || !promotions().getCanGetByCfg(selected));
    setShown("choice", selected != nullptr);
    setShown("nothing", selected == nullptr);
    if (!selected)
        return;
    const ItemCfg* gift = ItemManager::getInstance().get_cfg(selected->goodsId);
    const auto title = t("_N_label_4");
    title->setText(HCUtils::getChineseNum(promotions().getCfgLev(selected)) + text(promotion.levelSuffix));
    title->setColor(gift ? Color::StarColor(gift->quality) : Color::COLOR_WHITE);
}

void PromotionView::showProgress() {
    const int missing = promotions().remaining(promotion.kind);
    // Nothing remaining means that all tiers are reached or that no progress has come; in the
    // second case updateView has hidden the page.
    const bool isOnTheWay = missing > 0;
    const std::string goal =
        text(promotion.goalStart) + std::to_string(promotions().nextLevel(promotion.kind)) + text(promotion.goalEnd);
    const std::pair<const char*, std::string> pieces[] = {
        {"_N_label_1", isOnTheWay ? text(promotion.missingText) : ""},
        {"_N_label_2", isOnTheWay ? promotionRules::missingAmount(promotion, missing) : ""},
        {"_N_label_3", isOnTheWay ? goal : text(promotion.allReachedText)}};

    // The three labels read as one sentence.
    double x = t("_N_label_1")->x();
    // Each label starts where the text before it ends: from x 100, a text 80 wide puts the next
    // label at 186. An empty text takes no room, so the closing words start at the first label's
    // place. The text must be set before its width is measured.
    for (const auto& [labelName, words] : pieces) {
        const auto label = t(labelName);
        label->setText(words);
        label->setX(x);
        x += words.empty() ? 0 : label->textWidth() + wordGap;
    }
    const double share = isOnTheWay ? promotions().stepShare(promotion.kind) : 1;
    // A share of 0.75 on a bar 400 wide gives 300; at 0 the bar is hidden.
    q("_N_bitmap_jyt")->setWidth(barWidth * share);
    setShown("_N_bitmap_jyt", share > 0);
}

void PromotionView::claim() {
    if (!selected)
        return;
    const int level = promotions().getCfgLev(selected);
    // A claimable tier is requested from the server, and the page waits for the next record. For a
    // recharge tier still ahead, the player is told what is missing, which missingFor can work out
    // only from the next level on. An unreached spending tier gets no answer.
    if (promotions().getCanGetByCfg(selected))
        HappyChargeCtrl::getInstance().requestGetAward(level, promotion.kind);
    else if (promotion.kind == HappyChargeMgr::TYPE_RUNNING_CHARGE && level >= promotions().nextLevel(promotion.kind))
        explainWhatIsMissing(*selected, level);
}
