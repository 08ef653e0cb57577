/*
 * Checks how three kinds of push button look, move and report when they are pressed, dragged,
 * disabled or filled with textures late. Simulated touches go in through the helpers of UiTest,
 * and the answers gather in one string, where a sound adds its number and a trigger adds a word,
 * so that order and count are compared together. The parameterised suite runs the shared behaviour
 * on every kind; the plain fixture covers what single kinds add.
 */
#include "core/assets/GAssetsMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/display/Image.h"
#include "engine/text/TextField.h"
#include "engine/texture/TextureAtlas.h"
#include "support/UiTest.h"
#include "ui/layout/CreatePanel.h"
#include "ui/widgets/ButtonEx.h"
#include "ui/widgets/CustomButton.h"
#include "ui/widgets/Scale9Button.h"
#include "ui/widgets/Scale9Image.h"

namespace {

class Buttons : public UiTest {
protected:
    Buttons() {
        GameDispatcher::addNotify(EffectMessage::PlaySoundEffect, {this, &Buttons::onSound});
        // Listening on the stage works because the event bubbles up from the button, so a test
        // need not attach anything to the button itself.
        stage.addEventListener(PushButton::TRIGGERED, {this, [this] { heard += "triggered "; }});
    }

    void onSound(Event& event) { heard += std::to_string(event.data.get<SoundRequest>().soundId) + ' '; }
    std::string takeHeard() { return std::exchange(heard, {}); }

    // Each is 200 x 80 and stands at (100, 100).
    template <class Kind>
    Ref<Kind> place(Ref<Kind> button) {
        button->setPosition(100, 100);
        stage.addChild(button);
        return button;
    }

    // Relies on the child order inside a button: the contents are its first child, and in them the
    // background lies at 0 and a caption, if there is one, at 1.
    static Sprite& contentsOf(const Sprite& button) { return dynamic_cast<Sprite&>(*button.getChildAt(0)); }
    static Ref<Texture> lookOf(const Sprite& button) {
        const Ref<DisplayObject> background = contentsOf(button).getChildAt(0);
        if (const auto* image = dynamic_cast<Image*>(background.get()))
            return image->texture();
        return dynamic_cast<Scale9Image&>(*background).textures().texture();
    }
    static Scale9Textures cut(const Ref<Texture>& texture) { return {texture, {10, 10, 20, 20}}; }

    const Ref<Texture> up = Texture::blank(200, 80), down = Texture::blank(200, 80);
    std::string heard;
};

class EveryButton : public Buttons, public testing::WithParamInterface<std::string> {
protected:
    Ref<PushButton> makeButton() const {
        if (GetParam() == "ButtonEx")
            return make<ButtonEx>(up, "Go", down);
        if (GetParam() == "CustomButton")
            return make<CustomButton>(up, down);
        return make<Scale9Button>(cut(up), "Go", cut(down));
    }

    // Initialised after the base fixture is complete, which makeButton needs for its textures and
    // place for the stage.
    Ref<PushButton> button = place(makeButton());
};

// The parameter doubles as the test's name suffix, so a new kind needs a name of letters and
// digits and its own branch in makeButton.
INSTANTIATE_TEST_SUITE_P(Kinds, EveryButton, testing::Values("ButtonEx", "CustomButton", "Scale9Button"),
                         [](const auto& test) { return test.param; });

TEST_P(EveryButton, ShrinksAboutItsCentreThenClicksAndTriggers) {
    // 200 x 80 becomes 150 x 60, and half of the lost 50 x 20 goes to each side, which moves the
    // corner from (100, 100) to (125, 110).
    button->scaleWhenDown = 0.75;
    press(*button);
    EXPECT_EQ(button->bounds(), (Rect{125, 110, 150, 60}));
    EXPECT_EQ(lookOf(*button), down);

    release();
    EXPECT_EQ(button->bounds(), (Rect{100, 100, 200, 80}));
    EXPECT_EQ(lookOf(*button), up);
    EXPECT_EQ(heard, "30 triggered ");
}

// The limit includes its last pixel: with edges at 300 and 180, x = 350 and y = 230 still count
// while 351 and 231 do not.
TEST_P(EveryButton, StaysPressedUpTo50PixelsOutside) {
    const std::pair<Point, bool> cases[] = {
        {{350, 140}, true}, {{351, 140}, false}, {{50, 50}, true},    {{49, 140}, false},
        {{200, 49}, false}, {{200, 230}, true},  {{200, 231}, false},
    };
    for (const auto& [farthest, triggers] : cases) {
        press(*button);
        moveTo(farthest);
        moveTo({200, 140}); // coming back does not press it again
        release();
        EXPECT_EQ(takeHeard(), triggers ? "30 triggered " : "") << farthest.x << ", " << farthest.y;
    }
}

TEST_P(EveryButton, FadesAndIgnoresTouchesWhileDisabled) {
    // Disabling in the middle of a press drops that press, so neither this release nor the later
    // tap is heard.
    press(*button);
    button->setEnabled(false);
    release();
    tap(*button);
    EXPECT_EQ(heard, "");
    EXPECT_EQ(lookOf(*button), up);
    EXPECT_EQ(contentsOf(*button).alpha(), 0.5);
    EXPECT_FALSE(engine.wantsHandAt({200, 140}));

    button->setEnabled(true);
    EXPECT_EQ(contentsOf(*button).alpha(), 1);
    EXPECT_TRUE(engine.wantsHandAt({200, 140}));
}

TEST_F(Buttons, ATouchThatTheSystemEndsTriggersNothing) {
    const auto button = place(make<ButtonEx>(up));
    press(*button);
    engine.loseTouches();
    frames();
    EXPECT_FALSE(button->pressed());
    EXPECT_EQ(heard, "");
}

TEST_F(Buttons, OnesWithoutADownPictureShrinkInstead) {
    EXPECT_EQ(make<ButtonEx>(up)->scaleWhenDown, 0.9);
    EXPECT_EQ(make<CustomButton>(up)->scaleWhenDown, 0.8);
    EXPECT_EQ(make<ButtonEx>(up, "", down)->scaleWhenDown, 1);
    EXPECT_THROW(make<ButtonEx>(nullptr), std::invalid_argument);
}

TEST_F(Buttons, ASelectedOneAnswersEveryReleaseWithoutMoving) {
    const auto button = place(make<Scale9Button>(cut(up)));
    // Without a selectedState the call is ignored, so the trigger that selecting sends is missing
    // from the record as well.
    button->setSelected(true);
    EXPECT_FALSE(button->selected()) << "it has no selected look";

    button->selectedState = cut(down);
    button->setSelected(true);
    EXPECT_EQ(takeHeard(), "triggered ");
    // The end lies far beyond the 50 pixel margin that would cancel an ordinary press, yet a
    // selected button still triggers.
    drag({200, 140}, {600, 800});
    EXPECT_EQ(heard, "30 triggered ");
    EXPECT_EQ(lookOf(*button), down);

    button->setSelected(false);
    EXPECT_EQ(lookOf(*button), up);
}

TEST_F(Buttons, TheCaptionFollowsTheSizeAndComesBackWithItsFormat) {
    const auto button = CreatePanel::getBtn("Button1");
    button->setText("Go");
    button->setFontSize(30);
    button->setText("");
    EXPECT_EQ(contentsOf(*button).numChildren(), 1);

    button->setSize(40, 60); // narrower than its picture
    button->setText("Stay");
    const auto& caption = dynamic_cast<TextField&>(*contentsOf(*button).getChildAt(1));
    EXPECT_EQ(caption.fontSize(), 30);
    EXPECT_NEAR(caption.width(), 40, 1e-9);
    EXPECT_NEAR(button->width(), 40, 1e-9);
    EXPECT_EQ(caption.height(), 60);
}

TEST_F(Buttons, AStyledOneHasASelectedLookOnlyFromATabStyle) {
    EXPECT_FALSE(CreatePanel::getBtn("Button1")->selectedState);
    EXPECT_TRUE(CreatePanel::getBtn("TabBar")->selectedState);
    EXPECT_THROW(CreatePanel::getBtn("Nothing"), std::runtime_error);

    const auto button = make<Scale9Button>(cut(up));
    button->setStyle("Nothing");
    EXPECT_EQ(lookOf(*button), up);
    button->setStyle("Button1");
    EXPECT_EQ(lookOf(*button), lookOf(*CreatePanel::getBtn("Button1")));
}

TEST_F(Buttons, AShellIsFilledByNameAndPressedThroughItsOwner) {
    const auto owner = stage.add<Sprite>();
    const auto shell = owner->add<CustomButton>();
    shell->autoSearchTexture("door", "doorOpen", "house");
    const auto atlas = make<TextureAtlas>(up);
    atlas->addRegion("door", {0, 0, 60, 60});
    // The third search name leads to this key, with the atlas in a folder of its own name. The
    // atlas holds door alone; doorOpen is found among the single textures.
    GAssetsMgr::getInstance().addTextureAtlas("Assets/Ui/house/house", atlas);
    GAssetsMgr::getInstance().addTexture("doorOpen", down);
    owner->broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
    EXPECT_EQ(lookOf(*shell), atlas->getTexture("door"));
    EXPECT_EQ(contentsOf(*shell).alpha(), 1);

    shell->setEnabled(true);
    // The shell does not answer touches on its own: until the owner passes them to onTouch, a tap
    // has no effect.
    tap(*shell);
    EXPECT_EQ(heard, "");

    owner->addTouchListener({shell.get(), &CustomButton::onTouch});
    press(*shell);
    EXPECT_EQ(lookOf(*shell), down);
    release();
    EXPECT_EQ(heard, "30 triggered ");
}

} // namespace
