/*
 * Shows a draw of the magic crystal from the press of the button to the last diamond. `draw` has
 * `MagicCrystalCtrl` send the request and fills the shower; a shower with diamonds in it is what
 * marks the draw as running. From then on `onFrame` polls the controller and the model, counts the
 * amount up and ends the show. `endShow` can be called at any time, also with nothing running.
 */
#include "welfare/crystal/MJView.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/chance.h"
#include "login/RadomNameMgr.h"
#include "ui/widgets/usable.h"
#include "welfare/WelfareManager.h"
#include "welfare/crystal/DropEffect.h"
#include "welfare/crystal/MagicCrystalCtrl.h"

#include <algorithm>

namespace {

constexpr int crystalPicture = 2;
constexpr int headingText = 1569, drawText = 1570, priceText = 208;
constexpr int winnerText = 209, winningsText = 210, diamondsText = 211;
constexpr int wonNothingYetText = 213, winningText = 214, wonText = 215;
constexpr Millis tickerInterval = 2500;
constexpr int leastWinnings = 100, winningsRange = 700;
constexpr int showerSize = 40;
constexpr std::string_view glowFile = "Assets/Ui/welfare/effect/mj-g.atf";

// By a hundredth of what is left, so the count slows down toward its end.
int countedUp(int shown, int target) {
    // From 0 to 1000 the first step is (1000 + 99) / 100 = 10. With 10 left it would be 1, so the
    // least step takes over: 990, 993, 996, 999, and then `min` holds it at 1000.
    constexpr std::int64_t leastStep = 3;
    const std::int64_t step = std::max(leastStep, (std::int64_t{target} - shown + 99) / 100);
    return static_cast<int>(std::min<std::int64_t>(shown + step, target));
}

} // namespace

void MJView::init() {
    ContentView::init();
    setBackgroundKey(crystalPicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("welfare/welfare_mj.ui");
}

void MJView::onInitView() {
    setText("_N_label_text1", LanguageConfig::Get(headingText));
    setText("_N_btn", LanguageConfig::Get(drawText));
    hide("won");
    q("shower")->touchable = false;
    bindTouchEvent("_N_btn", {this, &MJView::draw});
}

void MJView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_MJ_CHANGE, {this, &MJView::showPrice});
    on.notification(WelfareEvent::WELFARE_MJ_NAME_CHANGE, {this, &MJView::showWinner});
    on.every(tickerInterval, {this, &MJView::showWinner});
    on.frame({this, &MJView::onFrame});
}

void MJView::onActive() {
    showPrice();
    showWinner();
}

void MJView::askServer() {
    if (!WelfareManager::getInstance()._mj_diamond.isKnown())
        WelfareManager::getInstance()._mj_diamond.ask();
}

// Another one shows after the last diamond.
void MJView::showPrice() {
    const Told<int>& next = WelfareManager::getInstance()._mj_diamond;
    // The next price may arrive during the show, so a running draw keeps its own on display.
    const std::optional<int> shown = isRunning() ? price : next.last();
    setText("_N_txt_need", shown ? LanguageConfig::Get(priceText) + std::to_string(*shown) : "");
    // The button works only for the price on display. Once the glow has stopped, an equal next
    // price allows a new draw while diamonds still fall; a different one has to wait for
    // `endShow`.
    setUsable(*b("_N_btn"), next.isKnown() && next.last() == shown && !glow.isPlaying());
}

void MJView::showWon(int text, int amount) {
    setText("_N_txt_got", LanguageConfig::Get(text) + std::to_string(amount));
    show("won");
}

void MJView::showWinner() {
    const std::string winnings = std::to_string(leastWinnings + chance::below(winningsRange));
    setText("_N_ver_name", LanguageConfig::Get(winnerText) + RadomNameMgr::getInstance().getRamdomName());
    setText("_N_ver_diamond", LanguageConfig::Get(winningsText) + winnings + LanguageConfig::Get(diamondsText));
}

void MJView::draw() {
    // Diamonds of the last draw may still be falling, and they must not mix with the new ones.
    endShow();
    // Has to be known, which the button's state ensures, and read before the controller's `draw`,
    // which asks for a new one.
    price = *WelfareManager::getInstance()._mj_diamond;
    if (!MagicCrystalCtrl::getInstance().draw(price))
        return;
    shownAmount = 0;
    showWon(wonNothingYetText, 0);
    glow.play(*container("glow"), glowFile, {.place = {}, .seconds = 30, .frameRate = 21});
    for (int drop = 0; drop < showerSize; ++drop)
        shower.push_back(container("shower")->add<DropEffect>());
}

void MJView::onFrame() {
    if (!isRunning())
        return;
    // Set after a failed request, or when the lock ran out with the prize still due.
    if (MagicCrystalCtrl::getInstance().isWithoutPrize())
        return endShow();
    // The price paid is the least target, so the count can start before the prize is in.
    // `hasArrived` therefore also asks whether the prize is still due, or it would announce the
    // price as the prize.
    const int target = std::max<int>(price, WelfareManager::getInstance()._mj_award);
    shownAmount = countedUp(shownAmount, target);
    const bool hasArrived = shownAmount == target && !MagicCrystalCtrl::getInstance().isPrizeDue();
    showWon(hasArrived ? wonText : winningText, shownAmount);
    for (const Ref<DropEffect>& drop : shower) {
        drop->Drop();
        if (hasArrived)
            drop->stop();
    }
    if (hasArrived)
        glow.stop();
    showPrice();
    // The amount stays on the page until each diamond has reached the bottom.
    if (hasArrived && std::ranges::all_of(shower, &DropEffect::isOver))
        endShow();
}

void MJView::endShow() {
    glow.stop();
    // The exchange empties the shower first, so `showPrice` below finds no draw running and shows
    // the next price.
    for (const Ref<DropEffect>& drop : std::exchange(shower, {}))
        drop->removeFromParent(true);
    hide("won");
    showPrice();
    MagicCrystalCtrl::getInstance().showTrueBalance();
}
