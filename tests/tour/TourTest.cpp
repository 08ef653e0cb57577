// What the veteran's client holds after he has seen every page and played ten stages, again and again.
// CORVALLIN_ROUNDS sets how often; the benchmarks read the memory after each round, in kilobytes.
#include "battle/run/MinorController.h"
#include "core/assets/GAssetsMgr.h"
#include "practice/rules/economy.h"
#include "support/ForgetfulAudio.h"
#include "support/Roaming.h"

#include <algorithm>
#include <fstream>
#include <malloc.h>

namespace {

constexpr int battles = 10, stagesWithoutABoss = 4; // whose last fight would wait for the player
constexpr int energyForARound = 100;

// Alternates between seeing pages and playing stages, and checks the texture budget after each
// page and each stage, so that a failure points to the step that exceeded it.
class Tour : public Roaming {
protected:
    void seeEveryPage() {
        for (const int page : pagesDealt()) {
            SCOPED_TRACE("page " + std::to_string(page));
            openPage(page);
            expectTexturesWithinBudget();
        }
        findTheWayHome();
    }

    void playAStage(int stage) {
        constexpr int result = 2003;
        // Without this, the result of the stage before would still be among the commands and end
        // the wait at once.
        game.requests = {};
        MinorController::getInstance().switchScene(stage);
        await(
            "the end of stage " + std::to_string(stage),
            [&] { return std::ranges::count(game.commands(), result) > 0; }, 300'000);
        expectTexturesWithinBudget();
        findTheWayHome();
    }

    static void expectTexturesWithinBudget() {
        const GAssetsMgr& assets = GAssetsMgr::getInstance();
        EXPECT_LE(assets.textureBytes(), assets.textureBudget);
    }

    static int residentKilobytes() {
        // The file counts in memory pages, and its second number is the resident part: 25000 pages
        // make 100000 kilobytes. If it cannot be read, the result is 0.
        constexpr int kilobytesPerPage = 4;
        std::ifstream file("/proc/self/statm");
        int whole = 0, resident = 0;
        file >> whole >> resident;
        return resident * kilobytesPerPage;
    }
};

} // namespace

TEST_F(Tour, KeepsTheTexturesWithinTheirBudget) {
    ForgetfulAudio::install();
    login(Realm::veteran);
    const char* asked = std::getenv("CORVALLIN_ROUNDS");
    // One round when the variable is unset. A text that is no number makes stoi throw, and 0 skips
    // the loop altogether.
    for (int round = 1, last = asked ? std::stoi(asked) : 1; round <= last; ++round) {
        seeEveryPage();
        purse::add(game.session(), Currency::energy, energyForARound);
        // Ten battles over four stages: 1, 2, 3, 4, 1, 2, 3, 4, 1, 2.
        for (int battle = 0; battle < battles; ++battle)
            playAStage(1 + battle % stagesWithoutABoss);
        RecordProperty("resident" + std::to_string(round), residentKilobytes());
        // Divided before the cast, so that a large number of bytes still fits an int.
        RecordProperty("inUse" + std::to_string(round), static_cast<int>(mallinfo2().uordblks / 1024));
    }
}
