/*
 * Checks that orders without an echo end one per call, in the order they were added.
 */
#include "net/Orders.h"

#include "support/LoopTest.h"

namespace {

using OrdersTest = LoopTest;

TEST_F(OrdersTest, HaveOneOutcomeEachThoughNoEchoComes) {
    Orders<int> orders;
    orders.add(1);
    EXPECT_EQ(orders.ended(), 1);
    orders.add(2);
    orders.add(3);
    EXPECT_EQ(orders.ended(), 2);
    EXPECT_EQ(orders.ended(), 3);
}

} // namespace
