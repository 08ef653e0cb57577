/*
 * Checks how the client keeps its currencies and how it asks before selling energy. Server records
 * go in by command number, through push or from the practice server, and each test then compares
 * the amounts held, the notifications heard, the dialogs open and the commands sent. A 2502 record
 * carries an offer and opens a dialog; OK on that dialog either sends 2503 to buy or asks for a
 * content tab.
 */
#include "boot/game/reminders/EnergySource.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "items/ItemsTest.h"
#include "items/economy/EnergyBuyMgr.h"
#include "login/SysController.h"
#include "net/records/notices.h"
#include "practice/rules/vip.h"
#include "support/vipStanding.h"
#include "ui/modal/Alert.h"
#include "ui/mvc/ForRole.h"

namespace {

using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;

using Currencies = ItemsTest;

TEST_F(Currencies, TheFullRecordSetsAllTwelveAndChangesSetAmounts) {
    std::vector<int> mirrored;
    // The amounts are copied inside the listener, so the checks on mirrored show that AccountInfo
    // is already up to date when the notification goes out, not just some time later.
    GameDispatcher::addNotify("mconomy_change",
                              {this, [&] {
                                   mirrored = {AccountInfo::money, AccountInfo::crystal, AccountInfo::diamond};
                               }});
    // The extreme values pin down signedness: 0xFFFF in the first field has to come out as -1 and
    // 0x80000000 in the fifth as INT_MIN, while 0xFFFFFFFE in the eleventh stays a large positive
    // number.
    push(2500, SCMD2500{0xFFFF, 2, 3, 4, 0x80000000, 6, 7, 8, 9, 10, 0xFFFFFFFE, 12});
    EXPECT_EQ(currencies.economy(), (EconomyInfo{-1, 2, 3, 4, INT_MIN, 6, 7, 8, 9, 10, 0xFFFFFFFE, 12}));
    EXPECT_THAT(mirrored, ElementsAre(2, 3, 4));

    // Types run from 1 to 12, so the entries for 0 and 13 must change nothing. Type 4 comes twice,
    // first with 120 and then from the loop with 70004, and the later entry wins.
    SCMD2501 changes{{{4, 120}, {0, 5}, {13, 5}}};
    for (int type = 1; type <= 12; ++type)
        changes.change_list.push_back({type, type == 12 ? -1 : 70000 + type});
    push(2501, changes);
    EXPECT_EQ(currencies.economy(),
              (EconomyInfo{70001, 70002, 70003, 70004, 70005, 70006, 70007, 70008, 70009, 70010, 70011, 0xFFFFFFFF}));
    EXPECT_THAT(mirrored, ElementsAre(70002, 70003, 70004));

    // Even an empty list of changes notifies. The count of three also shows one notification for
    // each record, though the one before held fifteen entries.
    push(2501, SCMD2501{});
    EXPECT_EQ(heard.size(), 3u);
}

TEST_F(Currencies, TheLockHoldsBackTheNotificationAlone) {
    currencies._is_lock = true;
    push(2501, SCMD2501{{{4, 80}}});
    EXPECT_EQ(AccountInfo::diamond, 80);
    EXPECT_THAT(heard, IsEmpty());
}

TEST_F(Currencies, AnotherRoleSeesAnEmptyPurseUntilItsOwnArrives) {
    push(2501, SCMD2501{{{2, 70}, {3, 80}, {4, 90}}});
    // Drops the notification of the push above, so that the single one expected below can come
    // only from the change of role.
    heard.clear();
    beginAnotherRole();
    EXPECT_EQ(currencies.economy(), EconomyInfo{});
    EXPECT_THAT((std::vector{AccountInfo::money, AccountInfo::crystal, AccountInfo::diamond}), Each(0));
    EXPECT_THAT(heard, ElementsAre("mconomy_change"));
}

TEST_F(Currencies, ADisposedControllerListensNoMore) {
    MGController::disposeMgStatics();
    push(2501, SCMD2501{});
    EXPECT_THAT(heard, IsEmpty());
    // Asking for the instance is enough to make the controller listen again. Exactly one
    // notification then shows that it did not register twice.
    EconomyControal::getInstance();
    push(2501, SCMD2501{});
    EXPECT_EQ(heard.size(), 1u);
}

// Adds to the items fixture a record of each tab number that evt_show_content_5 carries, which is
// how a test sees where an OK led when no command was sent.
struct Energy : ItemsTest {
    Energy() {
        GameDispatcher::addNotify("evt_show_content_5",
                                  {this, [this](Event& event) { tabs.push_back(event.data.toInt()); }});
    }

    // Returns the texts instead of a count, so one comparison tells both how many dialogs are open
    // and what they say.
    static std::vector<std::string> boxes() {
        std::vector<std::string> texts;
        for (const Ref<Alert>& box : Alert::openAlerts())
            texts.push_back(box->text());
        return texts;
    }

    EnergyBuyMgr& energy = EnergyBuyMgr::getInstance();
    std::vector<int> tabs;
};

TEST_F(Energy, EachOfferHasItsDialogAndOnlyOkActs) {
    setVipStanding(3);
    const auto text = &LanguageConfig::Get;
    const struct {
        SCMD2502 offer;
        std::string text;
        std::vector<int> commands, tabs;
    } cases[] = {
        {{1}, text(1138), {}, {46}},
        {{2, 0, 0, 50}, "Spend 50 diamonds on 60 more energy?", {2503}, {}},
        {{3, 0, 0, 100}, "Out of energy! Spend 100 diamonds on 60 more?", {2503}, {}},
        {{4, 0, 0}, text(1145) + "4" + text(1146), {}, {46}},
        {{4, 0, 2}, text(1147) + "4" + text(1148) + "2" + text(1149), {}, {46}},
        {{5}, text(1152), {}, {}},
    };
    for (const auto& c : cases) {
        game.requests.clear();
        tabs.clear();
        // Each offer is refused first, and the lists are compared only after the OK that follows.
        // Had CANCEL sent a command or opened a tab, it would show there as an extra entry.
        if (c.offer.a_ResultType.value != SCMD2502::RESULT_NO_TIME_NO_CHARGE) {
            push(2502, c.offer);
            tap("CANCEL");
        }
        push(2502, c.offer);
        EXPECT_THAT(boxes(), ElementsAre(c.text));
        tap("OK");
        EXPECT_EQ(sent(), c.commands) << c.text;
        EXPECT_EQ(tabs, c.tabs) << c.text;
    }
    // A result type outside the known ones opens nothing, and the empty list also shows that the
    // last OK closed its dialog.
    push(2502, SCMD2502{6});
    EXPECT_THAT(boxes(), IsEmpty());
}

TEST_F(Energy, AShortageShowsOneOfferAtATimeWhateverTheType) {
    const auto offer = ElementsAre("Too little energy. Spend 30 diamonds on 60 more?");
    // While this flag is set, the text about a shortage replaces the one that belongs to the type.
    // The second push, at 40 diamonds, neither adds a dialog nor changes the 30 already on
    // display.
    energy.setClientKnowNotEnoughEnergy(true);
    push(2502, SCMD2502{1, 0, 0, 30});
    push(2502, SCMD2502{5, 0, 0, 40});
    EXPECT_THAT(boxes(), offer);

    // Closing the dialog without an answer keeps the flag, so type 4 still gets the shortage text.
    // After OK the flag is gone and type 5 has its own text again.
    tap(Point{10, 10});
    EXPECT_THAT(boxes(), IsEmpty());
    push(2502, SCMD2502{4, 0, 0, 30});
    EXPECT_THAT(boxes(), offer);
    tap("OK");
    EXPECT_THAT(sent(), ElementsAre(2503));

    push(2502, SCMD2502{5});
    EXPECT_THAT(boxes(), ElementsAre(LanguageConfig::Get(1152)));
}

// The second would name the price before the first purchase.
TEST_F(Energy, TwoOffersMakeOneQuestion) {
    push(2502, SCMD2502{2, 0, 0, 50});
    push(2502, SCMD2502{2, 0, 0, 50});
    EXPECT_EQ(boxes().size(), 1u);
}

TEST_F(Energy, APurchaseCostsUntilTheDaysPurchasesAreUsedUp) {
    joinItems();
    // Four purchases counted beforehand leave one for the day. The first round therefore sends
    // 2502 and 2503, and the second sends only 2502 and has its OK open tab 46.
    vip::countUse(game.session(), VIPTypeDefine::BUY_POWER_TYPE, 4);
    const EconomyInfo before = currencies.economy();
    for (int attempt = 0; attempt < 2; ++attempt) {
        energy.TryBuyEnergy();
        // The practice server has to answer the 2502 before there is a dialog to count.
        game.settle();
        ASSERT_EQ(boxes().size(), 1u);
        tap("OK");
    }
    EXPECT_THAT(sent(), ElementsAre(2502, 2503, 2502));
    EXPECT_THAT(game.last(2503).body, IsEmpty());
    EXPECT_THAT(tabs, ElementsAre(46));
    EXPECT_EQ(currencies.economy().diamond, before.diamond - 50);
    EXPECT_EQ(EnergySource::find()->current, before.power + 60);
}

TEST_F(Energy, ThePracticeServerMakesTheOfferThatFitsTheAccount) {
    // A purchase costs 50 diamonds, so 49 gives type 1 and 50 gives type 2. Having no energy at
    // all turns 2 into 3, and using up the purchases gives 4, or 5 at the highest level.
    const struct {
        int energy, diamonds, purchasesLeft;
        bool isHighestVipLevel;
        int type;
    } cases[] = {
        {9, 49, 1, false, 1}, {9, 50, 1, false, 2}, {0, 50, 1, false, 3}, {0, 50, 0, false, 4}, {0, 50, 0, true, 5}};
    int type = 0;
    socket.addCmdListener(2502, {this, [&](const SCMD2502& offer) { type = offer.a_ResultType.value; }});
    for (const auto& c : cases) {
        Value& account = game.session().state();
        account.edit("currencies").set("a_power", c.energy);
        account.edit("currencies").set("d_diamond", c.diamonds);
        account.edit("vip").set("diamondsBought", c.isHighestVipLevel ? 1'000'000 : 0);
        // Uses counted here are not taken back in later rounds, so the cases without purchases
        // left must stay at the end of the table.
        if (c.purchasesLeft == 0)
            vip::countUse(game.session(), VIPTypeDefine::BUY_POWER_TYPE, 100);
        energy.TryBuyEnergy();
        game.settle();
        EXPECT_EQ(type, c.type);
    }
}

TEST_F(Energy, TheServersErrorsLeadToTheSameDialogs) {
    SysController::getInstance();
    // One diamond less than the price of 50, so the purchase sent directly below has to fail.
    game.session().state().edit("currencies").set("d_diamond", 49);
    energy.setClientKnowNotEnoughEnergy(true);
    socket.sendMessage(2503);
    game.settle();
    EXPECT_THAT(boxes(), ElementsAre(LanguageConfig::Get(1138)));
    tap("CANCEL");

    energy.setClientKnowNotEnoughEnergy(true);
    push(9002, SCMD9002{105, ""});
    EXPECT_THAT(sent(), ElementsAre(2503, 2502));
    EXPECT_THAT(boxes(), ElementsAre(LanguageConfig::Get(1138)));
}

} // namespace
