// Every tab of every bar, in the whole client: whatever becomes of a request, the lit tab is that of the page that
// stands, and the page that was asked for last is the one that comes.
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "support/Roaming.h"
#include "support/StageWalk.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"
#include "ui/windows/PopContainer.h"

#include <gmock/gmock.h>

namespace {

// What look() reads at one moment. The defaulted comparison covers all three fields, so equal
// Sights mean the same type, lit tabs and class of page.
struct Sight {
    int type = 0;
    std::vector<int> litTabs;
    std::string page; // its class

    bool operator==(const Sight&) const = default;
    friend void PrintTo(const Sight& sight, std::ostream* out) {
        *out << sight.page << " below type " << sight.type << ", lit:";
        for (const int tab : sight.litTabs)
            *out << ' ' << tab;
    }
};

class EveryTab : public StageWalk<Roaming> {
protected:
    static constexpr int settled = 15; // frames, after which a page stands

    static Sight look() {
        const MainContent& content = MainContent::getInstance();
        Sight sight{content.type(), {}, typeid(*content.currentPanel()).name()};
        for (const Ref<TabCell>& cell : content.getClassChildren<TabCell>())
            if (cell->selected())
                sight.litTabs.push_back(cell->data()->key);
        return sight;
    }

    // Looks only after the settling frames, as the page need not stand yet when send() returns.
    Sight ask(int type, int tab) {
        ShowContentEvent::send(type, tab);
        frames(settled);
        return look();
    }

    // The longer way home is taken only if an alert, a second window or a tip is left over from
    // the last visit.
    Sight startFromHome() {
        if (!Alert::openAlerts().empty() || PopManager::getInstance().openWindows().size() > 1 ||
            TipsManager::current())
            findTheWayHome();
        return ask(ContentType::TYPE_1, PopKey::UI_MAIN_PAGE);
    }

    template <class Visit>
    void visitAll(const Visit& visit) {
        // The inner loop runs over a copy of the tabs, so it holds even if a visit changes the
        // dictionary's list.
        for (const auto& [type, row] : ContentPopDic::KEY_MAP_DIC())
            for (const Ref<TabEntry>& tab : std::vector(ContentPopDic::getTypeArr(type)->tabs)) {
                SCOPED_TRACE("tab " + std::to_string(tab->key) + " of type " + std::to_string(type));
                const Sight home = startFromHome();
                visit(home, type, tab->key);
            }
    }
};

} // namespace

TEST_F(EveryTab, LeadsToAPageThatIsFoundAgainOrLeavesAllAsItIs) {
    login(Realm::veteran);
    openCopy(1);
    int found = 0;
    visitAll([&](const Sight& home, int type, int tab) {
        const Sight opened = ask(type, tab);
        // A refused request leaves the home page standing, and then its type and lit tab must be
        // untouched too. Such a tab is not counted.
        if (opened.page == home.page) {
            EXPECT_EQ(opened, home);
            return;
        }
        EXPECT_THAT(opened.litTabs, testing::ElementsAre(tab));
        EXPECT_EQ(opened.type, type);
        // Goes to another type so that turnBack() has something to leave: to mail, or to the ranks
        // if the tab is one of mail's own.
        ask(type == ContentType::TYPE_MAIL ? ContentType::TYPE_RANK : ContentType::TYPE_MAIL, 0);
        MainContent::getInstance().turnBack();
        frames(settled);
        const bool isRoom = tab == PopKey::YLD_COPY_ENEMY_TWO || tab == PopKey::PVP_OVER_SERVER_TEAM;
        EXPECT_EQ(look(), isRoom ? home : opened) << "a room that was left is gone";
        ++found;
    });
    // If every tab were refused, each visit would end at the early return and nothing else would
    // fail.
    EXPECT_GT(found, 100);
}

TEST_F(EveryTab, OfANewPlayerIsOpenOrLeavesAllAsItIs) {
    login(Realm::newPlayer);
    visitAll([&](const Sight& home, int type, int tab) {
        const Sight opened = ask(type, tab);
        // The page's class is taken from what has opened, so for an opened tab only the type and
        // the single lit tab are tested.
        EXPECT_EQ(opened, (opened.page == home.page ? home : Sight{type, {tab}, opened.page}));
    });
}

TEST_F(EveryTab, IsForgottenWhenAnotherIsOpenedBeforeItsPageComes) {
    login(Realm::veteran);
    openCopy(1);
    game.setDelay(400);
    visitAll([&](const Sight&, int type, int tab) {
        ShowContentEvent::send(type, tab);
        const Sight mail = ask(ContentType::TYPE_MAIL, PopKey::MAIL);
        EXPECT_EQ(mail.type, ContentType::TYPE_MAIL);
        EXPECT_THAT(mail.litTabs, testing::ElementsAre(PopKey::MAIL));
        // Outlasts the delay of 400, so that late answers for the forgotten page would show in the
        // second look.
        pass(1000);
        EXPECT_EQ(look(), mail);
    });
}
