/*
 * Keeps the typed text as code points beside its UTF-8 form and shows it through an inner text
 * field. Typing, pasting and deleting go through replace; it, setText and the caret moves end in
 * moveCaret, whose refresh lays the field out again, scrolls it and places caret and underlines.
 * One pointer shared by all inputs names the focused one, and setFocus and clearFocus pass it on.
 * The setters of format and size call refresh too, so init must have made the children before
 * them.
 */
#include "engine/text/TextInput.h"

#include "engine/app/Application.h"
#include "engine/app/Engine.h"
#include "engine/display/Matrix.h"
#include "engine/display/Quad.h"
#include "engine/display/TouchEvent.h"
#include "engine/text/TextField.h"
#include "engine/text/utf.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

constexpr double caretWidth = 2;
constexpr double blinkSeconds = 0.5;
constexpr char32_t passwordMask = '*';
constexpr int beforeOtherListeners = std::numeric_limits<int>::max() - 1;

// Owns nothing, so the destructor has to reset it.
TextInput* focusedInput = nullptr;

// Maps two opposite corners and takes the size from their difference, so the stage's scale is
// included. An object that isn't on the engine's stage keeps its plain bounds.
Rect boxOnScreen(const DisplayObject& object) {
    const Engine& engine = Engine::getInstance();
    const Rect bounds = object.getBounds(nullptr);
    if (object.stage() != &engine.stage())
        return bounds;
    const Point from = engine.toScreen({bounds.x, bounds.y}), to = engine.toScreen({bounds.right(), bounds.bottom()});
    return {from.x, from.y, to.x - from.x, to.y - from.y};
}

// The nearest place to `offset` for a content of that length, so that the window is filled and shows the mark.
double scrolled(double offset, double content, double window, double markStart, double markLength) {
    // With window 100, content 150 and a mark of 2 at 120, offset 0 becomes 100 - 120 - 2 = -22,
    // which shows the mark's end. The next line holds it between -50 and 0; content shorter than
    // the window always gives 0.
    offset = std::max(std::min(offset, window - markStart - markLength), -markStart);
    return std::min(0.0, std::max(offset, window - content));
}

} // namespace

TextInput::TextInput(double width, double height) : box{0, 0, width, height} {}

// Does only what needs no share of the dying object: clearFocus would take one and send focusOut.
TextInput::~TextInput() {
    if (hasFocus()) {
        focusedInput = nullptr;
        Application::getInstance().stopTextInput();
    }
}

// Caret and underlines are added after the field and so lie above it. The refresh comes last
// because it uses all three.
void TextInput::init() {
    Sprite::init();
    field = add<TextField>(box.width, box.height);
    underlines = add<Sprite>();
    caretBar = add<Quad>(caretWidth, 1);
    addTouchListener({this, &TextInput::onTouch});
    addEventListener(DisplayEvent::removedFromStage, {this, &TextInput::clearFocus});
    refresh();
}

Ref<TextInput> TextInput::over(TextField& label) {
    Ref<TextInput> input = make<TextInput>(label.width(), label.height());
    input->cover(label);
    return input;
}

void TextInput::cover(TextField& label) {
    setPosition(label.x(), label.y());
    setFontSize(label.fontSize());
    setColor(label.color());
    setHAlign(label.hAlign());
    label.setText("");
    // A label without a parent still passes on its place and format, but the input is then added
    // nowhere.
    if (Sprite* holder = label.parent())
        holder->addChildAt(share(this), holder->getChildIndex(&label) + 1);
}

TextInput* TextInput::focused() {
    return focusedInput;
}

// An equal text leaves caret and composition as they are.
void TextInput::setText(std::string_view value) {
    if (value == text_)
        return;
    // Decoding and encoding again puts replacement characters for malformed bytes, so text_ always
    // matches the characters. As text_ is assigned only after the decoding, the value may be a
    // view into it.
    characters = utf::decode(value);
    text_ = utf::encode(characters);
    composition.clear();
    moveCaret(characters.size());
}

void TextInput::setFontSize(double value) {
    format_.size = value;
    refresh();
}

void TextInput::setColor(std::uint32_t value) {
    format_.color = value;
    refresh();
}

void TextInput::setHAlign(HAlign value) {
    format_.hAlign = value;
    refresh();
}

// Line ends already in the text stay there; with one line, refresh merely shows them as blanks.
void TextInput::setMultiline(bool value) {
    format_.wordWrap = value;
    refresh();
}

void TextInput::setDisplayAsPassword(bool value) {
    password = value;
    refresh();
}

void TextInput::setEditable(bool value) {
    editable_ = value;
    if (!value)
        clearFocus();
}

void TextInput::setEnabled(bool value) {
    enabled_ = value;
    if (!value)
        clearFocus();
}

void TextInput::setWidth(double value) {
    box.width = value;
    refresh();
}

void TextInput::setHeight(double value) {
    box.height = value;
    refresh();
}

const std::string& TextInput::shownText() const {
    return field->text();
}

// Disabled first, so that nothing called on the way can give the focus back. The listeners of
// focusOut are dropped before the focus ends and hear nothing of it.
void TextInput::dispose() {
    enabled_ = false;
    focusOut.clear();
    clearFocus();
    Sprite::dispose();
}

// A hidden ancestor hides the input as well, so the whole chain of parents is asked.
bool TextInput::mayHaveFocus() const {
    for (const DisplayObject* object = this; object; object = object->parent())
        if (!object->visible())
            return false;
    return editable_ && enabled_ && stage();
}

// The share keeps this input alive while listeners of focusOut and focusIn run.
void TextInput::setFocus() {
    const Ref<TextInput> self = share(this);
    // Another input loses the focus only if this one can take it.
    if (focusedInput && !hasFocus() && mayHaveFocus())
        focusedInput->clearFocus();
    // Asked again because a focusOut listener may have focused some other input or hidden this
    // one.
    if (focusedInput || !mayHaveFocus())
        return;

    // Set before moveCaret below, whose refresh shows the caret and scrolls to it only with the
    // focus.
    focusedInput = this;
    focusListeners = std::make_unique<Owner>();
    const Owner* owner = focusListeners.get();
    Application& application = Application::getInstance();
    // Keys and typed text can send signals whose listeners drop the input, hence the share for the
    // length of the call. Composing sends none.
    application.keyDown.add({owner, [this](KeyEvent& event) { share(this)->onKey(event); }}, beforeOtherListeners);
    application.textTyped.add({owner, [this](const std::string& typed) { share(this)->onTyped(typed); }});
    application.textComposed.add({owner, [this](const std::string& composed) { onComposed(composed); }});
    stage()->addTouchListener({owner, [this](TouchEvent& event) { onStageTouch(event); }}, beforeOtherListeners);
    addFrameListener({this, &TextInput::onFrame});
    application.startTextInput(boxOnScreen(*this));
    moveCaret(caret);
    focusIn.send();
}

// The pointer is cleared before moveCaret, so the redraw hides the caret and scrolls back to the
// start, while the caret itself waits behind the text for the next focus. focusOut goes last, when
// all is settled and a listener may set the focus anew.
void TextInput::clearFocus() {
    if (!hasFocus())
        return;
    const Ref<TextInput> self = share(this);
    focusedInput = nullptr;
    focusListeners.reset();
    removeFrameListener({this, &TextInput::onFrame});
    Application::getInstance().stopTextInput();
    composition.clear();
    moveCaret(characters.size());
    focusOut.send();
}

void TextInput::onTouch(TouchEvent& event) {
    const Touch* touch = event.touch(TouchPhase::began);
    if (!touch)
        return;
    // While something is being composed the caret stays, since the layout's indices then count the
    // composed characters too.
    if (composition.empty() && hasFocus()) // the first touch leads behind the text, so that all of it can be cleared
        caret = field->layout().indexNear(touch->getLocation(field.get()));
    setFocus();
    // Needed even after setFocus, which returns early when this input already has the focus.
    moveCaret(caret);
}

void TextInput::onStageTouch(TouchEvent& event) {
    const Touch* touch = event.touch(TouchPhase::began);
    if (touch && !touch->isTouching(this))
        clearFocus();
}

// Checked on each frame, so hiding any ancestor ends the focus without an event for it.
void TextInput::onFrame(double seconds) {
    if (!mayHaveFocus())
        return clearFocus();
    caretAge += seconds;
    // Shown for the first half of each second: an age of 1.3 gives 0.3 and shows it, 0.7 hides it.
    // moveCaret sets the age to 0, so the caret stays visible while typing.
    caretBar->setVisible(std::fmod(caretAge, 2 * blinkSeconds) < blinkSeconds);
}

void TextInput::onKey(KeyEvent& event) {
    if (event.consumed || event.key == Key::other || event.key == Key::tab)
        return;
    // Marked before the composition is looked at, so a key that the input method uses counts as
    // taken too.
    event.consumed = true;
    if (!composition.empty())
        return; // the input method has the keys

    // Held within the text: backspace at the start and delete at the end replace an empty range,
    // which announces nothing.
    const std::size_t previous = caret > 0 ? caret - 1 : 0, next = std::min(caret + 1, characters.size());
    switch (event.key) {
    case Key::backspace: return replace(previous, caret, {});
    case Key::del: return replace(caret, next, {});
    case Key::left: return moveCaret(previous);
    case Key::right: return moveCaret(next);
    case Key::up: return moveCaretByLines(-1);
    case Key::down: return moveCaretByLines(1);
    case Key::home: return moveCaret(0);
    case Key::end: return moveCaret(characters.size());
    // Pasting takes the way of typing, so both limits bind it.
    case Key::paste: return onTyped(Application::getInstance().clipboardText());
    // The line end passes through accepts, so a list of allowed characters must contain it for
    // Enter to work in a multiline input.
    case Key::enter: return format_.wordWrap ? onTyped("\n") : entered.send();
    default: return clearFocus();
    }
}

// Refused characters are skipped, but the first one beyond the limit ends the rest. With maxChars
// 5 and "abcd", an emoji of two units would make 6, so it and a letter behind it are dropped. A
// text that setText made longer than the limit takes nothing more.
void TextInput::onTyped(const std::string& typed) {
    std::u32string taken;
    std::size_t length = utf::length(text_);
    for (const char32_t character : utf::decode(typed)) {
        if (!accepts(character))
            continue;
        length += utf::unitsOf(character);
        if (maxChars > 0 && length > maxChars)
            break;
        taken += character;
    }
    // The typed text takes the place of what was composed. If nothing was accepted, replace still
    // redraws without it.
    composition.clear();
    replace(caret, caret, taken);
}

// The composition stays out of characters and text_; only refresh puts it in at the caret.
void TextInput::onComposed(const std::string& composed) {
    composition = utf::decode(composed);
    moveCaret(caret);
}

bool TextInput::accepts(char32_t character) const {
    const bool isControl = character < ' ' || (character >= 0x7F && character < 0xA0);
    // The line end is a control character as well, so it is decided first, by the mode alone. Tabs
    // and carriage returns are refused, which leaves one line end of a pasted "\r\n".
    if (character == '\n' ? !format_.wordWrap : isControl || character == utf::replacement)
        return false;
    return allowedCharacters.empty() || allowedCharacters.find(utf::encode({&character, 1})) != std::string::npos;
}

// Expects begin <= end <= the text's length. The signal comes after text, caret and display agree,
// so a listener may read or set the text.
void TextInput::replace(std::size_t begin, std::size_t end, std::u32string_view replacement) {
    characters.replace(begin, end - begin, replacement);
    text_ = utf::encode(characters);
    moveCaret(begin + replacement.size());
    if (begin != end || !replacement.empty())
        changed.send();
}

// Clamping here keeps the caret valid for the insertion in refresh, so whoever changes the
// characters must call this before anything else redraws.
void TextInput::moveCaret(std::size_t index) {
    caret = std::min(index, characters.size());
    caretAge = 0;
    refresh();
}

void TextInput::moveCaretByLines(int count) {
    const TextLayout& layout = field->layout();
    const Point from = layout.caretAt(caret);
    // Aims at the middle of the wanted line: from the top of the caret's line, 1.5 line heights
    // down or 0.5 up. Beyond the first or last line indexNear stays on that line.
    moveCaret(layout.indexNear({from.x, from.y + (count + 0.5) * layout.lineHeight}));
}

// Masks and blanks replace characters one for one, so an index into the shown text stays an index
// into the layout.
void TextInput::refresh() {
    std::u32string shown = characters;
    shown.insert(caret, composition);
    if (password)
        std::ranges::fill(shown, passwordMask);
    else if (!format_.wordWrap)
        std::ranges::replace_if(
            shown, [](char32_t character) { return character < ' '; }, ' ');

    TextFormat format = format_;
    format.vAlign = format_.wordWrap ? VAlign::top : VAlign::center;
    field->setFormat(format);
    field->setText(utf::encode(shown));

    // The field grows with its text and is moved behind the clip rectangle.
    const double room = box.width - caretWidth;
    // Format and text are set before this, as the measured width depends on them; the height comes
    // after the width because wrapping decides it.
    field->setWidth(format_.wordWrap ? room : std::max(room, field->textWidth()));
    field->setHeight(format_.wordWrap ? std::max(box.height, field->textHeight()) : box.height);
    const bool overflows = field->box().width > room || field->box().height > box.height;
    setClipRect(overflows ? std::optional(box) : std::nullopt);

    // With the focus the end of the composition is kept in view, without it the start of the text.
    scrollTo(field->layout().caretAt(hasFocus() ? caret + composition.size() : 0));
    underlineComposition();
}

void TextInput::scrollTo(Point caretTop) {
    const double lineHeight = field->layout().lineHeight;
    // The caret's width is added to the content so that it has room behind the last character. In
    // a box of 100 with a text of 150, a caret at the end moves the field to -52 and stands at 98.
    field->setPosition(scrolled(field->x(), field->box().width + caretWidth, box.width, caretTop.x, caretWidth),
                       scrolled(field->y(), field->box().height, box.height, caretTop.y, lineHeight));
    // Blanks at the end of a wrapped line may reach past the box; the caret then stops at its
    // edge.
    caretBar->setPosition(std::min(field->x() + caretTop.x, box.width - caretWidth), field->y() + caretTop.y);
    // The bar was made one unit high, so its scale is its height.
    caretBar->setScaleY(lineHeight);
    caretBar->setColor(format_.color);
    caretBar->setVisible(hasFocus());
}

// One bar for each line that the composition touches, made anew each time; an empty composition
// leaves none.
void TextInput::underlineComposition() {
    const TextLayout& layout = field->layout();
    const double thickness = std::max(1.0, layout.size / 16);
    underlines->removeChildren();
    for (const TextLayout::Line& line : layout.lines) {
        const std::size_t begin = std::max(line.begin, caret), end = std::min(line.end, caret + composition.size());
        if (begin >= end)
            continue;
        // At a line's end the pen may already be 0, as the start of the next line, so the line's
        // own width is used.
        const double left = layout.pens[begin], right = end == line.end ? line.width : layout.pens[end];
        underlines->add<Quad>(right - left, thickness, format_.color)
            ->setPosition(field->x() + line.x + left, field->y() + line.y + layout.lineHeight - thickness);
    }
}
