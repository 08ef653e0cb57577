// Until the server has answered, no page may say that it has nothing to show.
#include "core/display/PopKey.h"
#include "support/Roaming.h"

#include <regex>
#include <set>

namespace {

// Such words have names like "nothing", "_noRace" and "_N_label_none".
bool saysThatThereIsNone(const DisplayObject& control) {
    static const std::regex such("(_|_N_label_)?(nothing|nobody|none|no[A-Z].*)");
    return std::regex_match(control.name, such);
}

void collectSuchWords(const Sprite& parent, std::set<std::string>& names) {
    for (const Ref<DisplayObject>& child : parent.children()) {
        if (!child->visible())
            continue;
        if (saysThatThereIsNone(*child))
            names.insert(child->name);
        if (const auto* container = dynamic_cast<const Sprite*>(child.get()))
            collectSuchWords(*container, names);
    }
}

class SlowServer : public Roaming {
protected:
    void expectNoHastyWordsOn(int page) {
        constexpr Millis slowness = 1000;
        game.setDelay(slowness);
        openPage(page);
        const std::set<std::string> before = wordsOnShow();
        game.setDelay(0);
        pass(slowness);
        const std::set<std::string> after = wordsOnShow();
        for (const std::string& words : before)
            EXPECT_TRUE(after.contains(words)) << words << " on page " << page;
    }

private:
    std::set<std::string> wordsOnShow() const {
        std::set<std::string> names;
        collectSuchWords(stage, names);
        return names;
    }
};

} // namespace

TEST_F(SlowServer, NoPageSaysThatThereIsNothingBeforeTheAnswer) {
    login(Realm::veteran);
    for (const int page : pagesDealt())
        expectNoHastyWordsOn(page);
}

TEST_F(SlowServer, NorDoesTheSearchForAGuild) {
    login();
    expectNoHastyWordsOn(PopKey::GUILD);
}
