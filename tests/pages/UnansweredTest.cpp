// Until the server has answered, no page or window may say that there is nothing, or name a figure that isn't so.
#include "Walk.h"
#include "core/display/PopKey.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "pages/ContentPopDic.h"
#include "pages/ShowContentEvent.h"
#include "support/whatShows.h"
#include "ui/windows/PopContainer.h"
#include "ui/windows/PopManager.h"

#include <any>
#include <regex>
#include <sstream>

namespace {

constexpr int lastKey = 3000, parts = 8; // each tries its share of them
// The busy indicator, news that have been seen, what goes by the clock or by chance, and headings that only say more
// afterwards.
bool mayGo(const std::string& line) {
    static const std::regex such(
        "-  2|- (_N_label_small|_N_ver_name|_N_ver_diamond|effect|clock|_N_label_title|"
        "_N_label_lv|_lv|_N_label_rankname_1|_N_btn_lq|_N_label_zdlnum|count|tab_[0-9]+)\\b.*");
    return std::regex_match(line, such);
}

class SlowServer : public Walk {
protected:
    static constexpr Millis slowness = 1500, early = 1000;

    static void openKey(int key) {
        if (ContentPopDic::getTypeByKey(key) != 0)
            ShowContentEvent::sendForKey(key);
        else
            GameDispatcher::sendNotify(MGUIEvent::getUIEvent(key));
    }

    // What a page or window shows and takes back with the answers.
    std::string hastyWords(int key) {
        game.setDelay(slowness);
        try {
            openKey(key);
        } catch (const std::bad_any_cast&) {
            return ""; // it takes more than the key
        }
        pass(early);
        const std::string before = whatShows(stage);
        pass(slowness);
        std::istringstream changes(difference(before, whatShows(stage)));
        std::string hasty;
        for (std::string line; std::getline(changes, line);)
            if (line.starts_with("- ") && !mayGo(line))
                hasty += line + '\n';
        return hasty;
    }

    void goHome() {
        game.setDelay(0);
        overlays::dismissAll();
        PopManager& windows = PopManager::getInstance();
        windows.popBackAll({windows.getContainer(PopKey::MAINVIEW).get()});
        open(PopKey::UI_MAIN_PAGE);
    }
};

class SlowServerAndShare : public SlowServer, public testing::WithParamInterface<int> {};

} // namespace

TEST_P(SlowServerAndShare, MakesNoPageOrWindowSayWhatIsNotSo) {
    login(Realm::veteran);
    for (int key = 1 + GetParam(); key <= lastKey; key += parts)
        if (key != PopKey::UI_WELFARE_ZF && // whose cards are turned over meanwhile
            GameDispatcher::getInstance().hasEventListener(MGUIEvent::getUIEvent(key))) {
            EXPECT_EQ(hastyWords(key), "") << key;
            goHome();
        }
}

INSTANTIATE_TEST_SUITE_P(Keys, SlowServerAndShare, testing::Range(0, parts));

TEST_F(SlowServer, NorTheSearchForAGuild) {
    login();
    EXPECT_EQ(hastyWords(PopKey::GUILD), "");
}
