/*
 * Checks the life of a pop-up: its hooks, its layers and the ways to close it. A small test window
 * adds a word to a string for each hook that runs, and asking for that string first sends a
 * notification, so the reply also shows whether the window is still listening. Layouts arrive some
 * time after they are asked for, so tests wait for the skin before they judge. Further tests add a
 * logout, a server command and a slot that makes its window on demand.
 */
#include "ui/windows/PopWindow.h"

#include "Walk.h"
#include "core/display/LayerMgr.h"
#include "core/display/PopKey.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CommandHandler.h"
#include "net/records/notices.h"
#include "support/UiTest.h"
#include "ui/mvc/ForRole.h"
#include "ui/windows/WindowSlot.h"

#include <gmock/gmock.h>

namespace {

constexpr int fadeFrames = 16;

class Letter : public PopWindow {
public:
    explicit Letter(PopLayer layer = PopLayer::windows) : layer(layer) {}

    // What has run since the last asking, with a "news" sent at the end.
    std::string told() {
        GameDispatcher::sendNotify("news");
        return std::exchange(story, {});
    }

    std::string subject = "fill", story;

private:
    void init() override {
        PopWindow::init();
        setUp({.layout = "letter.ui", .layer = layer, .closesOnVeil = true, .centred = true, .closeButton = "shut"});
    }
    void listen(Listening& on) override {
        on.notification("news", {this, [this] { story += "news "; }});
    }
    void onOpen() override { story += "open "; }
    void fill() override { story += subject + ' '; }
    void onClose() override { story += "close "; }
    void onLogout() override { story += "logout "; }

    PopLayer layer;
};

class PopUps : public UiTest {
protected:
    PopUps() {
        putLayout("letter.ui",
                  R"(<layout name="letter"><component type="Sprite" name="box" visible="true" scaleX="1" scaleY="1">
            <component type="Button" name="shut" styleName="Button1"
            x="0" y="0" width="200" height="60" visible="true" scaleX="1" scaleY="1"/></component></layout>)");
        scene(PopKey::MAINVIEW);
    }

    Ref<PopContainer> scene(int key) {
        const auto made = make<PopContainer>();
        made->setKey(key);
        made->setIsPop(true);
        frames(fadeFrames);
        return made;
    }

    Ref<Letter> opened(PopLayer layer = PopLayer::windows) {
        const auto letter = make<Letter>(layer);
        letter->open();
        EXPECT_TRUE(passUntil([&] { return letter->skin() != nullptr; }));
        frames(fadeFrames);
        EXPECT_EQ(letter->told(), "open fill news ");
        return letter;
    }

    PopManager& manager = PopManager::getInstance();
};

} // namespace

TEST_F(PopUps, LiesCentredOverTheMainScreenUntilItsButtonOrItsVeilIsTapped) {
    // (320, 480) hits the centred button and (5, 950) the veil beside it, so each layer is tried
    // with both ways of closing.
    for (const PopLayer layer : {PopLayer::windows, PopLayer::tips, PopLayer::top})
        for (const Point place : {Point{320, 480}, Point{5, 950}}) {
            const auto letter = opened(layer);
            EXPECT_EQ(letter->parent(), layer == PopLayer::windows ? LayerMgr::UILayer
                                        : layer == PopLayer::tips  ? LayerMgr::TipsLayer
                                                                   : LayerMgr::TopLayer);
            EXPECT_TRUE(manager.getPopUpContainer(PopKey::MAINVIEW));
            // The button is 200 wide, which leaves 220 on either side of a stage 640 wide.
            EXPECT_EQ(letter->skin()->x(), 220);
            // Opening an open window fills it again without a second open.
            letter->open();
            EXPECT_EQ(letter->told(), "fill news ");
            tap(place);
            frames(fadeFrames);
            // After closing, neither a refresh nor the news sent by told() may reach the window.
            letter->refresh();
            EXPECT_EQ(letter->told(), "close ");
            EXPECT_FALSE(letter->parent());
        }
}

TEST_F(PopUps, TheLastRequestBeforeTheLayoutCounts) {
    const auto undone = make<Letter>(PopLayer::tips), changed = make<Letter>(PopLayer::tips);
    ASSERT_FALSE(changed->skin());
    // Both windows still wait for their layout. Opening and then closing leaves no trace, while
    // two openings become one, filled with the subject that holds when the layout arrives.
    undone->open();
    undone->close();
    for (const char* subject : {"first", "second"}) {
        changed->subject = subject;
        changed->open();
    }
    ASSERT_TRUE(passUntil([&] { return undone->skin() && changed->skin(); }));
    EXPECT_EQ(changed->told(), "open second news ");
    EXPECT_EQ(undone->told(), "");
    EXPECT_FALSE(undone->parent());
}

TEST_F(PopUps, BeingCoveredIsNoClosingAndComingBackOnlyFills) {
    const auto letter = opened();
    const auto cover = scene(2);
    // A covered window still listens but does not act on the refresh; the filling comes when it is
    // uncovered.
    letter->refresh();
    EXPECT_EQ(letter->told(), "news ");
    cover->setIsPop(false);
    frames(fadeFrames);
    EXPECT_EQ(letter->told(), "fill news ");

    scene(3);
    // Closing works from under the cover and is reported at once, with no fade to wait for.
    letter->close();
    EXPECT_EQ(letter->told(), "close ");
}

TEST_F(PopUps, ALogoutRunsItsOwnHookOnceWhereverThePopUpIs) {
    const auto covered = opened();
    scene(PopKey::MAINVIEW + 1);
    scene(PopKey::MAINVIEW);
    const auto shown = opened(), tip = opened(PopLayer::tips);
    const auto fading = make<Letter>(), waiting = make<Letter>();
    fading->open();
    waiting->open();
    // Drops what the windows have told so far, so the comparison below shows that the logout hook
    // ran once and the close hook did not.
    for (const auto& letter : {covered, shown, tip, fading, waiting})
        letter->story.clear();

    // popBackAll empties the manager's lists; the tip lies on a layer of its own and needs the
    // second call.
    manager.popBackAll();
    overlays::dismissAll();
    frames(2 * fadeFrames);
    for (const auto& letter : {covered, shown, tip, fading, waiting}) {
        EXPECT_EQ(letter->told(), "logout ");
        EXPECT_FALSE(letter->isPop() || letter->parent());
    }
    tip->open();
    EXPECT_EQ(tip->told(), "open fill news ");
}

TEST_F(Walk, APopUpHearsItsCommandOnceAndOnlyWhileItIsOpen) {
    struct Radio : PopWindow {
        void init() override {
            PopWindow::init();
            setUp({.layer = PopLayer::tips});
        }
        void listen(Listening& on) override {
            on.command(4301, {this, [this](const SCMD4301& banner) { heard += banner.c_content; }});
        }
        std::string heard;
    };
    login();
    const auto radio = make<Radio>();
    const auto broadcast = [&](const char* text) {
        game.session().send(4301, SCMD4301{.c_content = text});
        pass(100);
    };
    for (int visit = 0; visit < 2; ++visit) {
        // Opening twice must not subscribe twice: each visit adds one word, and the text sent
        // after closing is not heard, which gives two words after two visits.
        radio->open();
        radio->open();
        broadcast("open ");
        radio->close();
        broadcast("closed ");
    }
    EXPECT_EQ(radio->heard, "open open ");
}

TEST_F(PopUps, ASlotMakesItsWindowOnlyToOpenItAndKeepsItForOneRole) {
    WindowSlot<Letter> slot{5};
    // On an empty slot both calls do nothing and create no window.
    slot.refresh();
    slot.close();
    EXPECT_FALSE(slot.get());
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(5));
    EXPECT_TRUE(slot->isPop());
    // Held weakly, so the test itself does not keep the window alive when the slot lets it go.
    const WeakRef<Letter> window = share(slot.get());
    beginLogin();
    EXPECT_EQ(slot.get(), window.lock().get());
    beginAnotherRole();
    frames(fadeFrames);
    // The one left is the main screen that the fixture opened.
    EXPECT_EQ(manager.openWindows().size(), 1u);
    EXPECT_TRUE(window.expired()) << "it remembers what was typed and chosen";
}
