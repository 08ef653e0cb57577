// Texture references over a whole session: whatever is freed must come back, and whatever is closed must be freed.
#include "Walk.h"
#include "core/assets/GAssetsMgr.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/app/Application.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "support/picturesShown.h"
#include "ui/windows/PopContainer.h"

#include <gmock/gmock.h>

namespace {

// Checks that textures are freed when they are no longer needed and come back when they are, by
// comparing the pictures on the stage and the total of texture bytes. Each test takes its
// reference first and only then cuts the budget to 1, so that the later readings are made under
// pressure. Both kinds of reading wait for the stage to come to rest. The difference is taken in
// both directions, which tells a missing picture from a surplus one; set_difference needs both
// collections sorted alike.
std::vector<std::string> without(const Pictures& all, const Pictures& some) {
    std::vector<std::string> rest;
    std::ranges::set_difference(all, some, std::back_inserter(rest));
    return rest;
}

class TextureMemory : public Walk {
protected:
    // The main page comes last, so each round through the pages ends at home, where the bytes are
    // counted and the references are compared.
    static constexpr int pages[] = {PopKey::UI_EQUIP, PopKey::LIANJI, PopKey::SYSSETTING, PopKey::UI_MAIN_PAGE};

    TextureMemory() {
        login();
        cover->setKey(PopKey::UI_TEST);
    }

    Pictures picturesAtRest() {
        pass(1500);
        return picturesShown(stage);
    }

    void expectToSee(const Pictures& expected) {
        const Pictures seen = picturesAtRest();
        EXPECT_THAT(without(expected, seen), testing::IsEmpty()) << "missing";
        EXPECT_THAT(without(seen, expected), testing::IsEmpty()) << "new";
    }

    // Under a window that is not its child, the main screen gives back all that it can.
    void coverTheMainScreen() {
        cover->setIsPop(true);
        // The cover stays long enough for the main screen to let go of its pictures; once it is
        // gone, they have to be brought back.
        pass(600);
        cover->setIsPop(false);
    }

    std::int64_t bytesInUse() {
        pass(1500);
        // Comes after the wait and before the count, so that what it clears is not part of the
        // total.
        assets.clearStackTexture();
        return assets.textureBytes();
    }

    GAssetsMgr& assets = GAssetsMgr::getInstance();
    const Ref<PopContainer> cover = make<PopContainer>();
};

} // namespace

TEST_F(TextureMemory, EveryPictureComesBackAfterItWasFreed) {
    std::map<int, Pictures> withRoomToSpare;
    for (const int page : pages) {
        ShowContentEvent::sendForKey(page);
        withRoomToSpare[page] = picturesAtRest();
    }
    const std::int64_t atHome = bytesInUse();

    // Leaves room for next to nothing, so what is not in use has to go. The pictures above were
    // noted before this, as the measure of what must be seen.
    assets.textureBudget = 1;
    for (const int page : pages) {
        SCOPED_TRACE(page);
        // The second time it comes from the pool.
        for (const int key : {page, int{PopKey::UI_MAIN_PAGE}, page}) {
            ShowContentEvent::sendForKey(key);
            expectToSee(withRoomToSpare[key]);
        }
        SCOPED_TRACE("covered");
        coverTheMainScreen();
        expectToSee(withRoomToSpare[page]);
    }
    EXPECT_EQ(bytesInUse(), atHome);

    Application::getInstance().deactivated.send();
    Application::getInstance().activated.send();
    expectToSee(withRoomToSpare[PopKey::UI_MAIN_PAGE]);
}

TEST_F(TextureMemory, PagesLeftWhileTheyLoadKeepNothing) {
    const Pictures home = picturesAtRest();
    const std::int64_t atHome = bytesInUse();
    assets.textureBudget = 1;
    // The stays differ so that pages are left at different points of their loading: 5 stays by 4
    // pages make 20 departures.
    for (const Millis stay : {2, 5, 9, 20, 50})
        for (const int page : pages) {
            ShowContentEvent::sendForKey(page);
            pass(stay);
        }
    // Gives loads that were overtaken time to finish, so that anything they wrongly keep shows up
    // in the total below.
    pass(1000);
    ShowContentEvent::sendForKey(PopKey::UI_MAIN_PAGE);
    expectToSee(home);
    EXPECT_EQ(bytesInUse(), atHome);
}

TEST_F(TextureMemory, WindowsAndSecondLoginsLeaveTheTotalWhereItWas) {
    const Pictures home = picturesAtRest();
    const std::int64_t atHome = bytesInUse();
    EXPECT_FALSE(assets.hasTextureAltas("login"));
    assets.textureBudget = 1;
    // The second round starts from what the first has left, so a loss at each login would add up
    // and show.
    for (int round = 0; round < 2; ++round) {
        tap("_N_btn_setting");
        tap("tab_7");
        for (const char* button : {"_N_btn_bugfk", "_N_btn_gb"}) {
            tap(button);
            pass(600);
        }
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        pass(1000);
        EXPECT_FALSE(assets.hasTextureAltas("main"));
        login();
        expectToSee(home);
        EXPECT_EQ(bytesInUse(), atHome);
    }
}
