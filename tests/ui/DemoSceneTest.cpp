// One scene with everything that the engine can show, drawn with real OpenGL and read back from the picture.
#include "core/display/EffectMovie.h"
#include "core/sound/PlaySoundEffect.h"
#include "core/time/TimerManage.h"
#include "support/RecordingAudio.h"
#include "support/UiTest.h"
#include "ui/layout/CreatePanel.h"
#include "ui/view/BaseView.h"
#include "ui/virtual/QVList.h"

#include <gmock/gmock.h>

namespace {

// A list cell whose text follows from its number, so that rows differ and scrolling changes the
// picture.
struct Row : BaseView {
    void init() override {
        BaseView::init();
        setUiRPath("kit/cell.ui");
    }
    void setInfo(int number) { setText("_N_label_name", "Clear " + std::to_string(number) + " stages"); }
};

// Lays out the scene anew for each test at fixed places, which the tests use to name the areas
// they read. The effect is centred at (320, 320) and the list starts at y 440.
class DemoScene : public UiTest {
protected:
    DemoScene() {
        useRealGpu();
        TimerManage::getInstance().followEngineFrames();
        PlaySoundEffect::onRegist();
        loadAssets({"Assets/Ui/main/main.png", "Assets/Ui/main/main.xml"});

        addBoard({8, 8, 624, 944});
        stage.add<TextField>(592, 40, "Heroes wanted 招募英雄", "QL_Font", 28, 0xFFFFFF)->setPosition(24, 32);
        stage.add<TextField>(592, 40, "Typed by a player: 随便写点", "Verdana", 24, 0xFFF0CF)->setPosition(24, 80);
        button = addButton(stage, {24, 144, 280, 64});
        // The grey is set on the parent and not on the button, so it has to reach the children.
        greyed->setGrey(true);
        stage.addChild(greyed);
        addButton(*greyed, {336, 144, 280, 64});

        effect->setPosition(320, 320);
        effect->IsCenterPivot = true;
        stage.addChild(effect);
        effect->ResetAndPlay("Assets/Effects/common/glow.atf", 0, true);

        list->setPosition(20, 440);
        stage.addChild(list);
        list->setItems({1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12});
        pass(500);
    }

    void addBoard(const Rect& place) {
        const auto board = stage.add<Canvas>();
        board->setStyle("Board");
        board->setPosition(place.x, place.y);
        board->setSize(place.width, place.height);
    }

    static Ref<Scale9Button> addButton(Sprite& parent, const Rect& place) {
        const Ref<Scale9Button> made = CreatePanel::getBtn("Button1");
        made->setPosition(place.x, place.y);
        made->setSize(place.width, place.height);
        parent.addChild(made);
        return made;
    }

    // Takes a new screenshot at each call, so areas can be compared before and after an action. It
    // keeps every second pixel of every second row, and masks off all but the colour.
    std::vector<std::uint32_t> pixelsIn(const Rect& area) {
        const Picture picture = screenshot();
        std::vector<std::uint32_t> pixels;
        for (int y = static_cast<int>(area.y); y < area.bottom(); y += 2)
            for (int x = static_cast<int>(area.x); x < area.right(); x += 2)
                pixels.push_back(picture.pixel(x, y) & 0xFFFFFF);
        return pixels;
    }

    // Members are built in this order and before the constructor's body, so the recorder is
    // installed before the display objects exist.
    const std::shared_ptr<RecordingAudio> audio = RecordingAudio::install();
    Ref<Scale9Button> button;
    const Ref<Sprite> greyed = make<Sprite>();
    const Ref<EffectMovie> effect = make<EffectMovie>();
    const Ref<QVList<int, Row>> list =
        make<QVList<int, Row>>(QVLayout{.ItemWidth = 592, .ItemHeight = 84, .RowSpace = 8});
};

// Compares the colour with its lowest byte repeated three times: 0x7F7F7F passes, while 0x7F7F80
// is held against 0x808080 and fails. The top byte must be clear, as pixelsIn leaves it.
bool isGrey(std::uint32_t rgb) {
    return rgb == (rgb & 0xFF) * 0x010101;
}

TEST_F(DemoScene, ShowsTextAndReactsToTouches) {
    EXPECT_THAT(pixelsIn({220, 32, 110, 40}), testing::Contains(0xFFFFFF)) << "Chinese in the game's font";
    EXPECT_THAT(pixelsIn({24, 80, 180, 40}), testing::Contains(0xFFF0CF)) << "English in the device's";
    EXPECT_TRUE(std::ranges::all_of(pixelsIn({356, 156, 240, 36}), isGrey));
    EXPECT_TRUE(std::ranges::none_of(pixelsIn({44, 170, 240, 16}), isGrey));

    const auto up = pixelsIn(button->bounds());
    // Kept from before the press, because the bounds may change while the button is held and the
    // pictures must cover the same area.
    const Rect buttonPlace = button->bounds();
    press(*button);
    EXPECT_TRUE(pixelsIn(buttonPlace) != up);
    release();
    pass(100);
    EXPECT_TRUE(pixelsIn(buttonPlace) == up);
    EXPECT_THAT(audio->started(), testing::ElementsAre("Mouse_Click"));

    const Rect glow{270, 270, 100, 100}, aboveList{24, 400, 592, 38}, rows{24, 444, 592, 300};
    const auto glowBefore = pixelsIn(glow), aboveBefore = pixelsIn(aboveList), rowsBefore = pixelsIn(rows);
    press({100, 680});
    // Drags the list 50 pixels up without letting go. The other two areas lie above the list: one
    // shows the effect's own movement, the other that no row spills over the edge at y 440.
    moveTo({100, 630});
    frames(2);
    EXPECT_TRUE(pixelsIn(glow) != glowBefore) << "the effect moves on";
    EXPECT_TRUE(pixelsIn(rows) != rowsBefore) << "the list has scrolled";
    EXPECT_TRUE(pixelsIn(aboveList) == aboveBefore) << "and is clipped";
}

TEST_F(DemoScene, ComesBackPixelForPixelAfterALostContext) {
    // A running effect would show another frame after the 200 ms and spoil the exact comparison.
    effect->pause();
    const Picture before = screenshot();
    loseContext();
    pass(200);
    EXPECT_TRUE(screenshot() == before);
}

} // namespace
