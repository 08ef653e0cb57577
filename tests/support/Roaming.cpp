/*
 * Plays the client by taps drawn from seeded dice. Controls are found by walking the display tree
 * and are tapped only if a hit test in their middle reaches them, so whatever covers them is
 * respected. `findTheWayHome` repeats the check for home and, when it fails, one `stepBack`, which
 * picks its tap by what is on the screen. The pages to visit are dealt separately, from the tabs
 * that have a listener.
 */
#include "support/Roaming.h"

#include "battle/run/MinorController.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/app/NativeAlert.h"
#include "engine/base/chance.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"

#include <algorithm>
#include <set>

namespace {

// Tried in this order until one can be tapped, so an alert that offers both is cancelled rather
// than confirmed.
constexpr const char* waysOn[] = {"CANCEL",         "NO",        "OK",        "_btnConfirm",     "_N_Button_ok_1",
                                  "_N_btn_close_1", "_N_btn_gb", "_N_btn_no", "_N_btn_loginbtn", "_N_btn_ksmx",
                                  "loginPrompt",    "close_btn", "_btn_3",    "_N_btn_bg_1",     "_close",
                                  "_N_btn_close",   "_N_return", "_N_backBtn"};

} // namespace

// Player 3 with the random seed 2 rolls from 203, so players below 100 do not share a seed between
// runs. The first roll seeds the game's own chance, which makes that repeatable too.
Roaming::Roaming(int player) : dice(player + 100 * GTEST_FLAG_GET(random_seed)) {
    chance::seed(dice());
}

void Roaming::TearDown() {
    if (const char* pngFile = std::getenv("CORVALLIN_PICTURE"); pngFile && HasFailure())
        saveScreenshot(pngFile);
}

// Whole logical units, from 0 up to one less than the width and the height.
Point Roaming::anywhere() {
    return {below(Engine::logicalWidth) * 1.0, below(Engine::logicalHeight) * 1.0};
}

Point Roaming::onAControl() {
    std::vector<Point> places;
    collectPlaces(stage, places);
    return places.empty() ? anywhere() : places[below(static_cast<int>(places.size()))];
}

// Goes down the tree in depth. A hidden or untouchable child is skipped with all it contains, and
// a control is not searched further, so buttons inside a button add no second place.
void Roaming::collectPlaces(const Sprite& parent, std::vector<Point>& places) const {
    for (const Ref<DisplayObject>& child : parent.children()) {
        if (!child->visible() || !child->touchable)
            continue;
        if (child->useHandCursor || child->name.find("btn") != std::string::npos) {
            if (reachable(*child))
                places.push_back(child->getBounds(&stage).center());
        } else if (const auto* container = dynamic_cast<const Sprite*>(child.get())) {
            collectPlaces(*container, places);
        }
    }
}

bool Roaming::reachable(const DisplayObject& control) const {
    const DisplayObject* hit = stage.hitTest(control.getBounds(&stage).center());
    // The hit may be a picture or a label inside the control, which counts as well.
    return hit && hit->isWithin(&control);
}

bool Roaming::tapIfReachable(std::string_view name) {
    const Ref<DisplayObject> control = findShown(name);
    if (!control || !reachable(*control))
        return false;
    tap(*control);
    return true;
}

std::vector<int> Roaming::pagesDealt(int player, int players) {
    // The set drops keys that occur twice and sorts the rest, so all players deal from the same
    // order.
    std::set<int> answered;
    for (const auto& [type, row] : ContentPopDic::KEY_MAP_DIC())
        for (const Ref<TabEntry>& tab : ContentPopDic::getTypeArr(type)->tabs)
            if (GameDispatcher::getInstance().hasEventListener(MGUIEvent::getUIEvent(tab->key)))
                answered.insert(tab->key);

    std::vector<int> share;
    // With 7 keys and 3 players, player 1 gets the cards 1 and 4, counted from 0. An empty share
    // throws, so that a walk without pages does not pass unnoticed.
    for (int card = 0; const int key : answered)
        if (card++ % players == player)
            share.push_back(key);
    if (share.empty())
        throw std::runtime_error("no page is left for this player");
    return share;
}

int Roaming::currentPage() const {
    if (!isShown("_T_cvs_bg"))
        return 0;
    const Ref<ContentView>& page = MainContent::getInstance().currentPanel();
    return page ? page->key : 0;
}

void Roaming::openPage(int key) {
    ShowContentEvent::sendForKey(key);
    frames(15);
}

// False both when the button is out of reach and when, 15 frames later, another page shows.
bool Roaming::opens(std::string_view button, int page) {
    if (!tapIfReachable(button))
        return false;
    frames(15);
    return currentPage() == page;
}

// Makes one move, from the most pressing obstacle to the least: the intro before the engine has
// started, a native alert, a battle, the choice of a server, then the known ways on. A random tap
// is the last resort. The coin tosses keep it from repeating one useless move forever.
void Roaming::stepBack() {
    if (const Ref<DisplayObject> skip = engine.isStarted() ? nullptr : engine.nativeStage().findByName("skip"))
        tap(*skip);
    else if (const Ref<NativeAlert> payment = NativeAlert::current(); payment && payment->stage())
        tap(payment->button(below(payment->numButtons())));
    else if (MinorController::isSceneShown() && Alert::openAlerts().empty() && !TipsManager::current() && below(2))
        letTheBattlePlay(); // or else it closes what covers the battle
    else if (below(2) && tapIfReachable("_N_btn_selectbtn")) // the chosen server may be closed
        chooseAnyServer();
    else if (std::ranges::none_of(waysOn, [&](const char* name) { return tapIfReachable(name); }))
        tap(below(2) ? onAControl() : anywhere());
    frames(10);
}

void Roaming::chooseAnyServer() {
    frames(10);
    tap(anywhere());
}

// Prefers the return button. Otherwise it taps the switch only while `_isAutoHand` is not set.
void Roaming::letTheBattlePlay() {
    if (!tapIfReachable("_btnReturn") && !MinorController::getInstance()._isAutoHand)
        tapIfReachable("_N_bitmap_zd");
    frames(30);
}

void Roaming::findTheWayHome() {
    constexpr int patience = 300;
    for (int tries = 0; tries < patience; ++tries) {
        // Two different pages must open one after the other. Merely standing on the home page
        // would not show that the client still reacts to taps.
        const bool isHome = Alert::openAlerts().empty() && opens("_N_btn_setting", PopKey::UI_RAIDERS_MAIN) &&
                            opens("_B_m_btn_1", PopKey::UI_MAIN_PAGE);
        if (isHome && game.linkCount() > 0) // a link that died without a word is found by what he does next
            return;
        stepBack();
    }
    throw std::runtime_error("the client is stuck");
}
