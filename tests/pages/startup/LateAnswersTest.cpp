// Some answers take a server longer to find than others, so those to the start-up's requests come in any order.
#include "Walk.h"

#include "pages/ShowContentEvent.h"
#include "pages/startup/StartUp.h"
#include "support/inACopy.h"
#include "support/whatShows.h"
#include "ui/modal/Loading.h"

namespace {

constexpr Millis slowness = 3000;

// A page that asks for a price with one command and buys with another, or with the same one. If
// row is empty the button is looked up on the whole stage, otherwise within that row.
struct Offer {
    int priceCommand, page;
    std::string_view button;
    int paidCommand;
    std::string_view row{}; // of the button, in a list
    int requests = 1;       // of a tap, with the question for the next price if that is the same command
};

// Two buttons of one page that buy with the same command. Mind the order when adding entries: here
// paidCommand stands before priceCommand, in Offer it is the other way round.
struct HastyBuyer {
    int page;
    std::string_view button, otherButton;
    int paidCommand, priceCommand;
};

// The helpers run each scenario through inACopy() and hand back only a string, so one test can log
// in many times and compare the results as text.
class SlowStart : public Walk {
protected:
    // After a login in which the answers to this batch of requests come last.
    std::string homePage(std::size_t lateBatch) {
        const auto home = inACopy([&] {
            std::vector<Steps>& batches = startUp().batches;
            // Puts a step before each batch that switches the holding on or off. With lateBatch 2,
            // batches 0 and 1 set it to false, 2 to true and 3 to false again, so whatever is
            // asked between the starts of 2 and 3 is held. An index past the end holds nothing.
            for (std::size_t batch = 0; batch < batches.size(); ++batch)
                batches[batch].insert(batches[batch].begin(),
                                      [this, isLate = batch == lateBatch] { holdsBack = isLate; });
            game.intercept = [this](Session& session, const Request& request) {
                // The request is captured by value because it is served long after this call has
                // returned. Returning true keeps the game from answering it now.
                if (holdsBack)
                    session.later(slowness, {this, [&session, request] { session.serve(request); }});
                return holdsBack;
            };
            login(Realm::veteran);
            // Looked for before the late answers are in. The text goes in front of the result, so
            // a lock that shows only for a while still makes a difference to the usual page.
            const std::string early = isShown("_L_bitmapex_lock") ? "a lock, though all is open to him\n" : "";
            // The held answers come after one slowness; the second leaves time for what they set
            // off.
            pass(2 * slowness);
            shown("_N_label_small")->setVisible(false); // the ticker goes by the clock
            return early + whatShows(stage);
        });
        return home.value();
    }

    // Opened right after a login in which this answer comes last.
    std::string pageOpenedBefore(int lateCommand, int type, int tab) {
        const auto page = inACopy([&] {
            game.intercept = [&](Session& session, const Request& request) {
                // Holds back this one command wherever it is asked, by the start-up or by the
                // page. A command of 0 matches none of the requests and gives the page to compare
                // with.
                if (request.cmd == lateCommand)
                    session.later(slowness, {this, [&session, request] { session.serve(request); }});
                return request.cmd == lateCommand;
            };
            login(Realm::veteran);
            ShowContentEvent::send(type, tab);
            pass(2 * slowness);
            return whatShows(stage);
        });
        return page.value();
    }

    // How the button looks, and how many paid requests a tap sends, before the price is known, and after its answer has
    // come late, or has been lost and the page opened again.
    std::string sales(const Offer& offer, bool isLost) {
        const auto counts = inACopy([&] {
            // Price requests are kept here and not merely delayed, so the price stays unknown
            // until one of them is served below or the page asks again.
            std::vector<Request> unanswered;
            game.intercept = [&](Session&, const Request& request) {
                if (request.cmd == offer.priceCommand)
                    unanswered.push_back(request);
                return request.cmd == offer.priceCommand;
            };
            login(Realm::veteran);
            open(offer.page);
            // Finds the button anew at each call, since the page may have been opened again in
            // between. The look is read before the tap, which could change it, and the count is a
            // difference, so earlier orders don't matter.
            const auto salesOfATap = [&] {
                const int before = timesSent(offer.paidCommand);
                const DisplayObject& button =
                    offer.row.empty() ? *shown(offer.button) : *view(offer.row).q(offer.button);
                const bool isGrey = dynamic_cast<const Scale9Button&>(button).greyedOut();
                tap(button);
                return (isGrey ? "grey " : "") + std::to_string(timesSent(offer.paidCommand) - before);
            };
            const std::string early = salesOfATap();
            // From here on price requests are answered again. In the lost case the kept ones stay
            // unanswered and reopening the page has to ask anew; otherwise the latest of them is
            // served, which needs the page to have asked at least once.
            game.intercept = {};
            if (isLost) {
                open(PopKey::MAIL);
                open(offer.page);
            } else {
                game.session().serve(unanswered.back());
            }
            pass(500);
            return early + ", then " + salesOfATap();
        });
        return counts.value_or("the copy has failed");
    }

    // How many orders two different buttons send before the first one's answer, and how often the price is asked for.
    std::string hastyOrders(const HastyBuyer& buyer) {
        const auto counts = inACopy([&] {
            login(Realm::veteran);
            open(buyer.page);
            pass(500);
            // Forgets the price request made on opening, so that only those that come with the
            // orders are counted.
            game.requests.clear();
            game.setDelay(slowness);
            tap(buyer.button);
            // Far less than the slowness, so the first order is still unanswered when the other
            // button is tapped.
            pass(100);
            tap(buyer.otherButton);
            const std::string early = std::to_string(timesSent(buyer.paidCommand));
            // Time for two answers one after the other: that to the order, at 3000, and that to a
            // price request sent only then, at 6000.
            pass(2 * slowness);
            tap(buyer.otherButton);
            return early + ", then " + std::to_string(timesSent(buyer.paidCommand)) + " at prices asked for " +
                   std::to_string(timesSent(buyer.priceCommand)) + " times";
        });
        return counts.value_or("the copy has failed");
    }

    // Written by the step before each batch and read by the intercept in homePage().
    bool holdsBack = false;
};

} // namespace

// Every page would say that he has nothing.
TEST_F(SlowStart, KeepsThePlayerWaitingUntilHisThingsAreKnown) {
    constexpr int bagCommand = 1200;
    // Delays the bag's answer alone, then tells whether the loading screen is still up when the
    // given time after the login has passed.
    const auto waitsAfter = [&](Millis bagDelay, Millis time) {
        return inACopy([&] {
                   game.intercept = [&](Session& session, const Request& request) {
                       if (request.cmd == bagCommand)
                           session.later(bagDelay, {this, [&session, request] { session.serve(request); }});
                       return request.cmd == bagCommand;
                   };
                   login(Realm::veteran);
                   pass(time);
                   return std::string(Loading::isPlaying() ? "waits" : "plays");
               })
            .value_or("the copy has failed");
    };
    chooseRealm(Realm::veteran);
    EXPECT_EQ(waitsAfter(0, 1000), "plays");
    EXPECT_EQ(waitsAfter(slowness, 1000), "waits");
    EXPECT_EQ(waitsAfter(slowness, slowness), "plays");
    // The answer would take 60000, yet at 7000 the player is let in: the wait has a limit.
    EXPECT_EQ(waitsAfter(60'000, 7000), "plays") << "it may never come";
}

TEST_F(SlowStart, KeepsHimWaitingOnTheNextLinkToo) {
    constexpr int bagCommand = 1200;
    const auto isBusy = [] { return Loading::isPlaying(); };
    // The intercept outlives the link, so the bag's answer is late on the second one too.
    game.intercept = [&](Session& session, const Request& request) {
        if (request.cmd == bagCommand)
            session.later(slowness, {this, [&session, request] { session.serve(request); }});
        return request.cmd == bagCommand;
    };
    login(Realm::veteran);
    await("the wait", isBusy);
    game.drop();
    // Without this the bag request of the first link would satisfy the expectation below.
    game.requests.clear();
    expectSent(bagCommand);
    pass(slowness / 2);
    EXPECT_TRUE(isBusy());
    // Half the slowness has passed already, so this brings it to 4500, beyond the 3000 that the
    // answer takes.
    pass(slowness);
    EXPECT_FALSE(isBusy());
}

TEST_F(SlowStart, EndsAtTheSameHomePageWhicheverAnswersAreLate) {
    chooseRealm(Realm::veteran);
    const std::size_t batches = startUp().batches.size();
    // The number of batches is one past the last index, so in this run no batch is late.
    const std::string usual = homePage(batches);
    for (std::size_t batch = 0; batch < batches; ++batch)
        EXPECT_EQ(difference(usual, homePage(batch)), "") << "of batch " << batch + 1;
}

TEST_F(SlowStart, LetsAnOpenPageShowWhatComesAfterIt) {
    using namespace ContentType;
    constexpr int activities = 4200, promotions = 4104, arenaStanding = 5100, hallRuns = 4900, hallPrizes = 4901,
                  tierGifts = 4105, investmentPlans = 4703, stages = 2001, racePrizes = 4603, none = 0;
    constexpr struct {
        int lateCommand, type, tab;
    } pages[] = {
        {promotions, TYPE_HAPPY_DOUBLE_CHARGE, PopKey::UI_DOUBLE_CHARGE},
        {promotions, TYPE_HAPPY_CHARGE, PopKey::UI_RUNNING_CHARGE},
        {activities, TYPE_RANK, PopKey::UI_RANK_FP},
        {arenaStanding, TYPE_3, PopKey::PVP_ROBMAIN},
        {hallRuns, TYPE_YLDIAN_ENTRANCE_ONE, PopKey::YLD_COPY},
        {hallPrizes, TYPE_YLDIAN_ENTRANCE_ONE, PopKey::YLD_COPY},
        {tierGifts, WELFARE_CZ, PopKey::UI_WELFARE_CZ},
        {investmentPlans, TYPE_INVEST_PLAN, PopKey::INVEST_PLAN},
        {stages, TYPE_2, PopKey::COPY_CHAPTER},
        {racePrizes, TYPE_CHONG_BANG, PopKey::CHONG_BANG_LV},
    };
    chooseRealm(Realm::veteran);
    // Each row costs two logins, one with nothing late for comparison, and the two stages must end
    // up alike.
    for (const auto& [lateCommand, type, tab] : pages)
        EXPECT_EQ(difference(pageOpenedBefore(none, type, tab), pageOpenedBefore(lateCommand, type, tab)), "")
            << lateCommand << " after page " << type;
}

TEST_F(SlowStart, SellsNothingAtAPriceThatNobodyKnowsYet) {
    // The last number is set only where buying and asking for the price share a command: there one
    // tap sends it twice, once to buy and once for the next price, and "grey 0, then 2" is
    // expected.
    constexpr Offer offers[] = {
        {5301, PopKey::COPY_SIGN_TOWER, "_L_btn__jinru", 5302, "floor8"},
        {2800, PopKey::HZ_COPY, "_N_btn_chongzhi", 2803},
        {4900, PopKey::YLD_COPY_ENEMY, "_N_btn_fight", 4903},
        {1556, PopKey::YINGLING_ADVANCE, "_N_btn_ts", 1555},
        {4006, PopKey::UI_WELFARE_MJ, "_N_btn", 4007},
        {4015, PopKey::UI_WELFARE_QF, "_N_btn", 4016},
        {2700, PopKey::LIANJI, "_N_btn_1", 2701},
        {1549, PopKey::YL_EXCHANGE, "_N_btn_shuaxin", 1549, "", 2},
        {4500, PopKey::UI_FAIRY_GET, "_N_btn_qd", 4501},
        {1530, PopKey::UI_SKILL_LEAD, "_N_Button_aycz", 1532},
    };
    chooseRealm(Realm::veteran);
    for (const Offer& offer : offers)
        for (const bool isLost : {false, true})
            EXPECT_EQ(sales(offer, isLost), "grey 0, then " + std::to_string(offer.requests))
                << offer.paidCommand << (isLost ? " after a lost answer" : "");
}

// Each order may raise the price of the next, and the server may tell that only when it is asked.
TEST_F(SlowStart, SellsNothingMoreAtThePriceOfTheLastOrder) {
    constexpr HastyBuyer buyers[] = {
        {PopKey::LIANJI, "_N_btn_1", "_N_btn_10", 2701, 2700},
        {PopKey::UI_FAIRY_GET, "_N_btn_qd", "_N_btn_12", 4501, 4500},
        {PopKey::YINGLING_ADVANCE, "_N_btn_ts", "_N_btn_ts10", 1555, 1556},
    };
    chooseRealm(Realm::veteran);
    // The hasty tap on the second button must send nothing, which leaves 1. The same button tapped
    // after the answers sends the second order, and each of the two orders goes with one question
    // for the price.
    for (const HastyBuyer& buyer : buyers)
        EXPECT_EQ(hastyOrders(buyer), "1, then 2 at prices asked for 2 times") << buyer.paidCommand;
}
