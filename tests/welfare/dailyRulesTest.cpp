/*
 * Checks three sets of rules with no page open: what a wish costs, how the running light comes to
 * its end, and which parts a sign-in day shows. The light tests drive a WishLight by hand, one
 * step per frame, handing it the draw's result or null, and read back its phase, lit cells and won
 * counts. Frames are counted from the first step, so a change in the light's pace shows up here as
 * other numbers.
 */
#include "net/records/dailyRewards.h"
#include "welfare/signIn/LoginAwardVo.h"
#include "welfare/wishing/WishLight.h"
#include "welfare/wishing/wishingRules.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Phase = WishLight::Phase;

// Cells count from 1 and are asked in rising order, so callers can compare with ElementsAre.
std::vector<int> litCells(const WishLight& light) {
    std::vector<int> lit;
    for (int cell = 1; cell <= wishingRules::cellCount; ++cell)
        if (light.isLit(cell))
            lit.push_back(cell);
    return lit;
}

SCMD4016 hitting(List<SCMD4016Info> hits) {
    SCMD4016 result;
    result.b_list = std::move(hits);
    return result;
}

TEST(WishingRules, FreeDrawsAndTicketsEachCoverOneDraw) {
    const struct {
        int times, tenPrice, free, tickets, price;
    } cases[] = {
        {10, 2500, 1, 3, 1500}, {10, 2500, 4, 6, 0}, {10, 2888, 0, 7, 866}, {10, 2500, 127, INT_MAX, 0},
        {1, 2500, 0, 0, 30},    {1, 2500, 1, 0, 0},  {1, 2500, 0, 1, 0},
    };
    // With 1 free draw and 3 tickets, 6 of ten draws are paid: 2500 * 6 / 10 = 1500. With 7
    // tickets at 2888, 3 are paid and 866.4 is cut to 866. INT_MAX tickets beside 127 free draws
    // must still cost 0, so adding the two may not overflow.
    for (const auto& c : cases) {
        const SCMD4015 pool{.c_run = c.free, .e_1_cost = 30, .f_10_cost = c.tenPrice};
        EXPECT_EQ(wishingRules::priceOf(c.times, pool, c.tickets), c.price) << c.free << " free, " << c.tickets;
    }
}

TEST(WishLight, RunsUntilItsResultLetsItStop) {
    constexpr int never = 1000;
    const struct {
        int times, cell, arrival, frames;
        Phase then;
    } cases[] = {
        {1, 5, 1, 20, Phase::blinking},    // it stands there at that very frame
        {1, 4, 1, 50, Phase::blinking},    // fifteen slow moves more
        {1, 10, 41, 42, Phase::blinking},  // fast until the result is in
        {1, 1, 199, 200, Phase::blinking}, // too late to reach the cell
        {1, 17, 1, 200, Phase::blinking},  // no such cell
        {1, 0, 1, 200, Phase::abandoned},  // no hit at all
        {1, 5, never, 200, Phase::abandoned}, {10, 5, 1, 35, Phase::blinking},
        {10, 0, 60, 60, Phase::blinking},     {10, 5, never, 200, Phase::abandoned},
    };
    // An empty list abandons a single draw, but ten draws still go on to blink. Ten draws also run
    // for 35 frames when their result is there from the start.
    for (const auto& c : cases) {
        const SCMD4016 result = c.cell ? hitting({{c.cell, 1}}) : hitting({});
        WishLight light(c.times);
        int frames = 0;
        // The frame is counted before it is compared, so arrival 1 hands over the result on the
        // first step. `never` lies beyond frame 200, where a light without a result gives up.
        while (light.phase() == Phase::running)
            light.step(++frames >= c.arrival ? &result : nullptr);
        EXPECT_EQ(frames, c.frames) << c.times << " on " << c.cell << " at " << c.arrival;
        EXPECT_EQ(light.phase(), c.then) << c.times << " on " << c.cell << " at " << c.arrival;
    }
}

TEST(WishLight, TenDrawsLightGroupsThenBlinkOnTheirHits) {
    const SCMD4016 result = hitting({{2, 7}, {9, 3}});
    WishLight light(10);
    // Steps add up over the calls: the checks below stand at frames 1, 2, 6, 35, 37, 40 and 41.
    // Running ends at 35, so the later ones see the blinking.
    const auto after = [&](int frames) {
        while (frames-- > 0)
            light.step(&result);
        return litCells(light);
    };
    EXPECT_THAT(after(1), IsEmpty());
    EXPECT_THAT(after(1), ElementsAre(3, 7, 11, 15));
    EXPECT_THAT(after(4), ElementsAre(1, 5, 9, 13));
    EXPECT_THAT(after(29), IsEmpty());
    EXPECT_THAT(after(2), ElementsAre(2, 9));
    EXPECT_THAT(after(3), IsEmpty());
    // The hits were already lit at frame 37, yet their count is held back until frame 41, when
    // they are lit again.
    EXPECT_EQ(light.wonCount(2), 0);
    EXPECT_THAT(after(1), ElementsAre(2, 9));
    EXPECT_EQ(light.wonCount(2), 7);
    EXPECT_FALSE(light.isMoving());
}

TEST(SignInDay, HasGoldThenDiamondsOrCrystalsThenItsItem) {
    LoginAwardVo row{
        .goodsId = 7, .goodsNum = 2, .goldId = 530, .goldNum = 100, .diamond = 532, .diamondNum = 5, .crystalNum = 300};
    EXPECT_THAT(row.parts(), ElementsAre(DayPart{530, 100}, DayPart{532, 5}, DayPart{7, 2}));
    // Crystals were 300 all along, but take the second place only when there are no diamonds.
    row.diamondNum = 0;
    EXPECT_THAT(row.parts(), ElementsAre(DayPart{530, 100}, DayPart{531, 300}, DayPart{7, 2}));
    // goodsNum stays 2, so the id of 0 is enough to drop the item.
    row.crystalNum = row.goodsId = 0;
    EXPECT_THAT(row.parts(), ElementsAre(DayPart{530, 100}));
}

} // namespace
