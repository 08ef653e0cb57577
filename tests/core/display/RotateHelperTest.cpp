#include "core/display/RotateHelper.h"

#include "engine/display/Quad.h"
#include "support/EngineTest.h"

namespace {

struct Carousel : EngineTest {
    void setUp(int count, double baseAlpha = 1) {
        row->removeChildren();
        objects.clear();
        for (int i = 0; i < count; ++i) {
            objects.push_back(row->add<Quad>(100, 100));
            objects.back()->setX(i * 100);
        }
        carousel = make<RotateHelper>(row.get(), objects, 0.8, baseAlpha);
    }

    // The objects' numbers from left to right; "?" for a slot that nobody stands on exactly.
    std::string order() const {
        std::string numbers(objects.size(), '?');
        for (std::size_t slot = 0; slot < objects.size(); ++slot)
            for (std::size_t i = 0; i < objects.size(); ++i)
                if (objects[i]->x() == slot * 100)
                    numbers[slot] = static_cast<char>('1' + i);
        return numbers;
    }

    Ref<Sprite> row = stage.add<Sprite>();
    std::vector<Ref<DisplayObject>> objects;
    Ref<RotateHelper> carousel;
};

TEST_F(Carousel, TakesTheShorterWayATurnAtATime) {
    struct {
        int count, chosen;
        const char *afterOneTurn, *afterThree;
    } cases[] = {
        {3, 1, "312", "312"},     {3, 3, "231", "231"},   {3, 2, "123", "123"},
        {5, 1, "51234", "45123"}, {4, 1, "2341", "3412"}, // both ways are as long: to the left
    };
    for (const auto& c : cases) {
        setUp(c.count);
        carousel->setCenter(objects[c.chosen - 1].get());
        frames(6);
        EXPECT_EQ(order(), c.afterOneTurn);
        frames(12);
        EXPECT_EQ(order(), c.afterThree);
    }
}

TEST_F(Carousel, TheChosenOneGrowsOnTopWhileTheFarOneWrapsBehind) {
    setUp(3, 0.5);
    const double sideScale = objects[0]->scaleX();
    EXPECT_NEAR(sideScale, 0.8 + 0.2 / 3, 1e-9);
    carousel->setCenter(objects[0].get());
    frames(3);
    EXPECT_EQ(row->children(), (std::vector{objects[2], objects[1], objects[0]}));
    EXPECT_NEAR(objects[0]->x(), 50, 1e-9);
    EXPECT_GT(objects[0]->scaleX(), sideScale);
    EXPECT_EQ(objects[2]->scaleY(), 0.8);
    EXPECT_EQ(objects[2]->alpha(), 0.5);
}

TEST_F(Carousel, ATapDuringATurnIsFollowedUpAfterIt) {
    setUp(3);
    carousel->setCenter(objects[0].get());
    frames(2);
    carousel->setCenter(objects[2].get());
    carousel->setCenter(row.get());
    frames(4);
    EXPECT_EQ(order(), "312");
    frames(6);
    EXPECT_EQ(order(), "231");
}

} // namespace
