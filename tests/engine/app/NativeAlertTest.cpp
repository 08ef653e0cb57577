#include "engine/app/NativeAlert.h"

#include "engine/display/Quad.h"
#include "engine/text/TextField.h"
#include "support/EngineTest.h"

namespace {

struct NativeAlertTest : EngineTest {
    void show(NativeAlert::Content content) {
        NativeAlert::show(std::move(content), {this, [this](int index) { answers.push_back(index); }});
    }

    std::vector<int> answers;
};

TEST_F(NativeAlertTest, AlertsAreAnsweredInTurnWhileTheEngineIsStopped) {
    engine.stop();
    show({"Corvallin", "Download the update?", "Yes", "Quit"});
    show({"Corvallin", "No network.", "OK"});
    tap(NativeAlert::current()->button(1));
    EXPECT_EQ(NativeAlert::current()->content().message, "No network.");
    tap(NativeAlert::current()->button(0));
    EXPECT_EQ(answers, (std::vector{1, 0}));
    EXPECT_EQ(NativeAlert::current(), nullptr);
}

TEST_F(NativeAlertTest, NothingBehindItIsTouchedAndAPressCanBeTakenBack) {
    int touches = 0;
    stage.addTouchListener({this, [&] { ++touches; }});
    show({"", "Sure?", "Yes", "No"});
    tap({5, 5});
    drag(NativeAlert::current()->button(0).bounds().center(), {5, 5});
    EXPECT_EQ(touches, 0);
    EXPECT_TRUE(answers.empty());
}

TEST_F(NativeAlertTest, StaysInFrontWhenTheNativeStageIsClearedAndFilled) {
    show({"", "Still here", "OK"});
    engine.nativeStage().removeChildren(true);
    frames();
    engine.nativeStage().add<Quad>(640, 960);
    frames();
    tap(NativeAlert::current()->button(0));
    EXPECT_EQ(answers, std::vector{0});
}

TEST_F(NativeAlertTest, ShowsAllOfALongMessageOnAnyScreen) {
    std::string message;
    for (int i = 0; i < 40; ++i)
        message += "The update failed. ";
    show({"Corvallin", message, "Try again", "Quit"});
    for (const Rect screen : {Rect{0, 0, 320, 480}, Rect{0, 0, 500, 300}}) {
        engine.setScreenSize(static_cast<int>(screen.width), static_cast<int>(screen.height));
        frames();
        EXPECT_EQ(NativeAlert::current()->bounds(), screen);
        for (const auto& child : NativeAlert::current()->children())
            if (const auto* field = dynamic_cast<TextField*>(child.get())) {
                const double leading = field->layout().lineHeight - field->layout().size; // may stick out unseen
                EXPECT_LE(field->textHeight() - leading, field->height() + 0.01);
            }
    }
}

} // namespace
