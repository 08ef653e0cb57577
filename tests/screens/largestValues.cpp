// Every page of a rich player, with the longest names and the largest figures that the wire and the rules allow.
// CORVALLIN_PICTURES names a folder for a picture of each.
#include "support/LargestValues.h"
#include "support/Roaming.h"
#include "support/blemishes.h"
#include "support/wordings.h"

namespace {

constexpr int shares = 4; // which run side by side

class LargestValues : public Roaming, public testing::WithParamInterface<int> {};

} // namespace

TEST_P(LargestValues, FitOnEveryPage) {
    takeWordingsBack();
    answerWithLargestValues(game);
    login(Realm::veteran);
    const char* pictures = std::getenv("CORVALLIN_PICTURES");
    for (const int page : pagesDealt(GetParam(), shares)) {
        openPage(page);
        pass(700); // for its cells
        for (const std::string& blemish : blemishesOn(stage))
            ADD_FAILURE() << "on page " << page << ' ' << blemish;
        if (pictures)
            saveScreenshot(std::string(pictures) + "/page" + std::to_string(page) + ".png");
        if (const Ref<DisplayObject> home = findShown("_B_m_btn_1"); !home || !reachable(*home))
            findTheWayHome(); // the page was a window
    }
}

INSTANTIATE_TEST_SUITE_P(Share, LargestValues, testing::Range(0, shares));
