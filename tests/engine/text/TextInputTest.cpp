/*
 * Drives text inputs as a player would, through taps and through the key and typing calls of the
 * application. Those calls name no input, so the focus alone decides where the text lands. The
 * fixture lays one input over a label and keeps a log to which its focus events add words, so that
 * comparing the log checks both their number and their order.
 */
#include "engine/text/TextInput.h"
#include "engine/app/Application.h"
#include "engine/text/TextField.h"
#include "support/EngineTest.h"

#include <SDL.h>

namespace {

struct TextInputTest : EngineTest {
    TextInputTest() {
        input->focusIn.add({this, [this] { log += "in "; }});
        input->focusOut.add({this, [this] { log += "out "; }});
    }

    Ref<TextInput> addInput(double y) {
        const auto label = stage.add<TextField>(200, 50, "label", deviceFontName, 30, 0xFFFFFF);
        label->setY(y);
        return TextInput::over(*label);
    }
    void type(const std::string& text) { application.textTyped.send(text); }
    void keys(std::initializer_list<Key> pressed) {
        for (const Key key : pressed)
            application.pressKey(key);
    }
    const TextField& field() const { return dynamic_cast<TextField&>(*input->getChildAt(0)); }

    Application& application = Application::getInstance();
    Ref<TextInput> input = addInput(0);
    std::string log;
};

TEST_F(TextInputTest, TypingLandsInTheFocusedInputOnly) {
    const auto other = addInput(100);
    type("lost");
    tap(*input);
    type("a");
    tap(*other);
    type("b");
    tap({500, 500});
    type("lost");
    EXPECT_EQ(input->text(), "a");
    EXPECT_EQ(other->text(), "b");
    EXPECT_EQ(log, "in out ");
}

// A limit of 0 means none. Disallowed characters go first and the cut comes after, so 1a2 中345
// becomes 12345 and then 1234. The emoji counts two: 2 + 2 exceeds 3, and it is refused whole.
TEST_F(TextInputTest, LimitsBindTypingButNotCode) {
    struct {
        std::size_t maxChars;
        const char *allowed, *before, *typed, *after;
    } cases[] = {
        {3, "", "", "中文字符", "中文字"},
        {3, "", "ab", "😀", "ab"}, // counts twice
        {3, "", "longer", "x", "longer"},
        {4, "0123456789", "", "1a2 中345", "1234"},
        {0, "", "", "one\r\nline\t\xFF", "oneline"},
    };
    input->setFocus();
    for (const auto& c : cases) {
        input->maxChars = c.maxChars;
        input->allowedCharacters = c.allowed;
        input->setText(c.before);
        type(c.typed);
        EXPECT_EQ(input->text(), c.after);
    }
}

TEST_F(TextInputTest, PastesWithinItsLimit) {
    useRealGpu();
    ASSERT_EQ(SDL_SetClipboardText("粘贴 pasted"), 0);
    input->maxChars = 5;
    input->setFocus();
    keys({Key::paste});
    EXPECT_EQ(input->text(), "粘贴 pa");
}

// The composition is drawn between the brackets but is not part of the text, so its eight letters
// ignore the limit and the backspace leaves the brackets alone. Once typed, 中 fills the third
// place, and 字 finds none and sends no change.
TEST_F(TextInputTest, ACompositionShowsAtTheCaretAndCountsOnceItIsTyped) {
    input->changed.add({this, [this] { log += "changed "; }});
    input->maxChars = 3;
    input->setText("[]");
    input->setFocus();
    keys({Key::left});
    application.textComposed.send("zhongwen");
    keys({Key::backspace});
    EXPECT_EQ(input->shownText(), "[zhongwen]");
    EXPECT_EQ(input->text(), "[]");
    type("中文");
    type("字");
    EXPECT_EQ(input->shownText(), "[中]");
    EXPECT_EQ(log, "in changed ");
}

TEST_F(TextInputTest, KeysAndTouchesMoveTheCaretByWholeCharacters) {
    input->setText("a😀中b");
    input->setFocus();
    // The first backspace removes 中 and the first delete removes 😀, each in one step. The
    // backspace at the start and the delete at the end do nothing.
    keys({Key::left, Key::backspace, Key::home, Key::backspace, Key::right, Key::del, Key::end, Key::del});
    EXPECT_EQ(input->text(), "ab");
    tap({100, 25});
    type("-");
    EXPECT_EQ(input->text(), "a-b");

    input->clearFocus();
    tap({100, 25});
    type("!");
    EXPECT_EQ(input->text(), "a-b!") << "the first touch leads to the end";
    keys({Key::backspace});

    input->setMultiline(true);
    // Centred, the empty last line would hold its caret in the middle, and up would lead into a-b
    // instead of before it.
    input->setHAlign(HAlign::left);
    keys({Key::end, Key::enter, Key::up});
    type(">");
    EXPECT_EQ(input->text(), ">a-b\n");
}

TEST_F(TextInputTest, ALongTextScrollsToItsCaret) {
    input->setFocus();
    type("a line that is far too long for its box");
    EXPECT_NEAR(field().bounds().right(), 200, 2);
    keys({Key::home});
    EXPECT_EQ(field().x(), 0);
    input->setMultiline(true);
    keys({Key::end});
    EXPECT_NEAR(field().bounds().bottom(), 50, 0.01);
    EXPECT_LT(field().y(), 0);
    EXPECT_EQ(input->bounds(), (Rect{0, 0, 200, 50}));
}

TEST_F(TextInputTest, APasswordIsMaskedUntilThatIsSwitchedOff) {
    input->setDisplayAsPassword(true);
    input->setText("密码1");
    EXPECT_EQ(input->shownText(), "***");
    input->setDisplayAsPassword(false);
    EXPECT_EQ(input->shownText(), "密码1");
}

TEST_F(TextInputTest, LosesTheFocusWhenItCannotBeTypedInto) {
    const std::function<void()> causes[] = {
        [&] { keys({Key::back}); },       [&] { input->setEnabled(false); },  [&] { input->setEditable(false); },
        [&] { stage.setVisible(false); }, [&] { input->removeFromParent(); },
    };
    for (const auto& cause : causes) {
        log.clear();
        // The last cause takes the input off the stage and nothing puts it back, so it must stay
        // last. The others are undone here before the focus is asked for.
        input->setEnabled(true);
        input->setEditable(true);
        stage.setVisible(true);
        input->setFocus();
        cause();
        frames();
        EXPECT_EQ(log, "in out ");
    }
}

TEST_F(TextInputTest, MayBeFreedByItsOwnChange) {
    // The member is emptied first, and the reference returned by exchange keeps the input alive
    // until removeFromParent is done. The input then goes while its own signal is still being
    // sent.
    input->changed.add({this, [this] { std::exchange(input, nullptr)->removeFromParent(true); }});
    input->setFocus();
    type("a");
    type("b");
    EXPECT_EQ(TextInput::focused(), nullptr);
}

} // namespace
