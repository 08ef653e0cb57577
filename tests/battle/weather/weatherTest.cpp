/*
 * Checks which weather a copy's number brings, when it begins and how many pictures it may keep.
 * The fixture puts the two layers of a MinorWeather on the stage, and the tests count their
 * children after a number of frames.
 */
#include "battle/weather/MinorWeather.h"
#include "engine/base/chance.h"
#include "support/UiTest.h"

#include <gtest/gtest.h>

#include <set>

class WeatherTest : public UiTest {
protected:
    WeatherTest() {
        // The weather is drawn by chance, so a fixed seed keeps the test the same on each run.
        chance::seed(7);
        stage.addChild(weather.background);
        stage.addChild(weather.foreground);
    }

    // By the first four letters of their pictures' names.
    std::set<std::string> kindsShown() const {
        std::set<std::string> kinds;
        for (const Ref<Sprite>& layer : {weather.foreground, weather.background})
            for (const Ref<DisplayObject>& child : layer->children()) {
                const std::string& path = dynamic_cast<BitmapEx&>(*child).path();
                // A path without a slash works too: npos + 1 is 0, so the name starts at the
                // front.
                kinds.insert(path.substr(path.rfind('/') + 1, 4));
            }
        return kinds;
    }

    MinorWeather weather;
};

TEST_F(WeatherTest, ShowsTheKindsThatTheCopyAsksFor) {
    // The number is a set of bits: 2 asks for clouds, 4 for leaves, 6 for both, and 8 and 16 add
    // nothing.
    const std::pair<int, std::set<std::string>> cases[] = {
        {2, {"clou"}}, {0, {}}, {4, {"leaf"}}, {6, {"clou", "leaf"}}, {8 | 16, {}}};
    for (const auto& [asked, kinds] : cases) {
        weather.clear();
        weather.startGenerator(asked);
        frames(550);
        EXPECT_EQ(kindsShown(), kinds) << asked;
    }
}

TEST_F(WeatherTest, BeginsWithTheHundredthFrameAndKeepsItsLimits) {
    weather.startGenerator(4);
    frames(99);
    EXPECT_EQ(weather.foreground->numChildren(), 0);
    frames(1);
    EXPECT_GT(weather.foreground->numChildren(), 0);

    const Ref<DisplayObject> first = weather.foreground->getChildAt(0);
    frames(299);
    EXPECT_NEAR(first->y(), 520, 5);

    // The clouds are started without a clear, so the limits hold for both kinds together.
    weather.startGenerator(2);
    for (int tick = 0; tick < 30; ++tick) {
        frames(100);
        EXPECT_LE(weather.foreground->numChildren(), 10 + 2);
        EXPECT_LE(weather.background->numChildren(), 5);
    }
}
