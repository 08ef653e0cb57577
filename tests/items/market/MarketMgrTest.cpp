/*
 * Fills the market with six packs and their stock, then checks which ones are offered and in what
 * order.
 */
#include "items/market/MarketMgr.h"

#include <gmock/gmock.h>

TEST(Market, PacksOnSaleStandByTagThenOrderThenId) {
    MarketMgr& market = MarketMgr::getInstance();
    market.markrtCfgs = SCMD1243{"",
                                 {{.a_id = 1, .m_sort_id = 5},
                                  {.a_id = 3, .i_tips = 0, .m_sort_id = 2},  // its tag is on, but has no picture
                                  {.a_id = 2, .i_tips = 23, .m_sort_id = 2}, // its tag is off
                                  {.a_id = 4, .i_tips = 23, .m_sort_id = 9},
                                  {.a_id = 5},   // sold out
                                  {.a_id = 6}}}; // without a count
    for (const SCMD1210Info& stock : {SCMD1210Info{1, 1, 0}, {2, 1, 0}, {3, 1, 1}, {4, 1, 1}, {5, 0, 0}})
        market.setBase(stock);
    std::vector<int> ids;
    for (const SCMD1243Info& pack : market.getSeverMarketCfgArr())
        ids.push_back(pack.a_id.value);
    // Pack 4 leads despite its order of 9, as its tag is on and has a picture. Packs 2 and 3 share
    // order 2 and go by id, before pack 1 with 5.
    EXPECT_THAT(ids, testing::ElementsAre(4, 2, 3, 1));
}
