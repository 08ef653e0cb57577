// What a session costs while it lasts. Singletons reach nearly everything, which hides a leak from the leak checker;
// but every display object, handler, timer and tween left behind shows in the heap. CORVALLIN_ROUNDS sets the length.
#include "support/Roaming.h"

#include "core/display/PopKey.h"
#include "items/cards/EquipItem.h"
#include "items/compose/EquipComposeMrg.h"
#include "practice/game/worldClock.h"
#include "support/ForgetfulAudio.h"
#include "support/RecordingGpu.h"
#include "support/gearScreen.h"

extern "C" {
std::size_t __sanitizer_get_allocated_size(const volatile void*);
int __sanitizer_get_ownership(const volatile void*);
int __sanitizer_install_malloc_and_free_hooks(void (*)(const volatile void*, std::size_t),
                                              void (*)(const volatile void*));
}

namespace {

// Of the event thread alone: the web services keep every request, on threads of their own.
thread_local int allocations = 0;
thread_local std::int64_t heapBytes = 0;

void onAllocation(const volatile void*, std::size_t size) {
    ++allocations;
    heapBytes += static_cast<std::int64_t>(size);
}

void onFree(const volatile void* block) {
    if (__sanitizer_get_ownership(block))
        heapBytes -= static_cast<std::int64_t>(__sanitizer_get_allocated_size(block));
}

class LongSession : public Roaming {
protected:
    static constexpr int lessThanAnyObject = 64; // bytes

    LongSession() { __sanitizer_install_malloc_and_free_hooks(onAllocation, onFree); }

    // In a session's first minutes the practice world robs the player and writes him a letter, once.
    void loginAndSitOutTheNews() {
        login();
        clock->advance(5 * 60 * 1000);
        frames(30);
    }

    void tapSlowly(std::initializer_list<const char*> names) {
        for (const char* name : names) {
            tap(name);
            frames(15);
        }
    }

    void tour() {
        constexpr int emberBow = 8, forgedPiece = 1103;
        openPage(PopKey::UI_EQUIP);
        tap(*gearScreen::cell(emberBow));
        tapSlowly({"_btn"});
        findTheWayHome();
        openPage(PopKey::UI_EQUIP_COMPOSE);
        EquipComposeMrg::getInstance().showComparison(forgedPiece);
        frames(15);
        findTheWayHome();
        openPage(PopKey::LIANJI);
        tapSlowly({"_N_bitmap_bg_tips", "_close", "_T_btn_add_power", "CANCEL"});
        tapSlowly({"_N_btn_setting", "tab_7", "_N_btn_bugfk", "_N_btn_gb", "_N_btn_ckgg", "_btnConfirm", "_N_btn_zxdl",
                   "NO"});
        tapSlowly({"_N_btn_ghtx", "_N_btn_ghnc", "_N_btn_no"});
        game.session().answer("reward");
        frames(30);
        findTheWayHome();
    }

    // The least of a few rounds, since sounds and animations hold a little at any one moment.
    std::int64_t heapAfter(int rounds, const std::function<void()>& round) {
        std::int64_t least = INT64_MAX;
        for (; rounds > 0; --rounds) {
            dice.seed();
            round();
            frames(150);
            game.requests = std::vector<Request>();
            least = rounds <= 3 ? std::min(least, heapBytes) : least;
        }
        return least;
    }

    std::int64_t bytesLeftPerRound(const std::function<void()>& round) {
        const char* asked = std::getenv("CORVALLIN_ROUNDS");
        const int rounds = asked ? std::stoi(asked) : 10;
        ForgetfulAudio::install();
        loginAndSitOutTheNews();
        const std::int64_t warm = heapAfter(5, round);
        return (heapAfter(rounds, round) - warm) / rounds;
    }
};

TEST_F(LongSession, PagesAndWindowsLeaveNothingBehind) {
    EXPECT_LT(bytesLeftPerRound([&] { tour(); }), lessThanAnyObject);
}

TEST_F(LongSession, LoginsLeaveNothingBehind) {
    const auto logOutAndIn = [&] {
        openPage(PopKey::UI_EQUIP);
        tapSlowly({"_N_btn_setting", "tab_7", "_N_btn_zxdl", "YES"});
        frames(30);
        login();
    };
    EXPECT_LT(bytesLeftPerRound(logOutAndIn), lessThanAnyObject);
}

// The home page is not among them: something on it always moves.
TEST_F(LongSession, AStillPageDrawsLogsAndAllocatesNothing) {
    loginAndSitOutTheNews();
    for (const int page : {PopKey::UI_EQUIP, PopKey::UI_EQUIP_COMPOSE, PopKey::LIANJI, PopKey::SYSSETTING}) {
        SCOPED_TRACE(page);
        moveClock(60 - worldClock::now() % 60); // the practice server, on this thread too, works as a minute begins
        openPage(page);
        frames(240);
        const std::size_t settled = log().size();
        await("the question whether the quiet link still lives", [&] { return log().size() > settled; });
        frames(30); // the next one follows in ten seconds
        const int drawn = gpu().framesDrawn;
        const std::size_t logged = log().size();
        allocations = 0;
        frames(240);
        EXPECT_EQ(allocations, 0);
        EXPECT_EQ(gpu().framesDrawn, drawn);
        EXPECT_EQ(log().substr(logged), "");
        EXPECT_LE(gpu().draws.size(), 60u);
    }
}

// Whatever moves on a page or counts down: a frame that changes nothing costs nothing, but that a clock looks at the
// time once a second.
TEST_F(LongSession, BetweenChangesNoPageDrawsOrAllocates) {
    constexpr int seconds = 2;
    login(Realm::veteran);
    clock->advance(5 * 60 * 1000);
    for (const int page : pagesDealt()) {
        SCOPED_TRACE(page);
        moveClock(60 - worldClock::now() % 60); // the practice server, on this thread too, works as a minute begins
        openPage(page);
        frames(150);
        const int repeated = gpu().framesRepeated;
        int wasteful = 0;
        for (int frame = 0; frame < seconds * Engine::frameRate; ++frame) {
            const int drawn = gpu().framesDrawn;
            allocations = 0;
            frames();
            wasteful += gpu().framesDrawn == drawn && allocations > 0;
        }
        EXPECT_EQ(gpu().framesRepeated, repeated);
        EXPECT_LE(wasteful, seconds);
    }
}

} // namespace
