// A box that the player types into, in the device font. A touch gives it the focus; a touch elsewhere, the back key,
// hiding it or taking it off the stage ends that. It has no background and belongs to its parent.
#pragma once

#include "engine/display/Sprite.h"
#include "engine/text/TextFormat.h"

class Quad;
class TextField;
struct KeyEvent;

class TextInput : public Sprite {
public:
    TextInput(double width, double height);

    // Empties the label and lies just above it in its parent, with its place, size, font size, colour and alignment.
    static Ref<TextInput> over(TextField& label);
    static TextInput* focused(); // null when no input has the focus

    const std::string& text() const { return text_; }
    void setText(std::string_view value); // bound by no limit, and announced to nobody

    // Both bind typing and pasting only.
    std::size_t maxChars = 0;      // in 16-bit units; 0 for any length
    std::string allowedCharacters; // each one listed; empty for all

    Signal<> focusIn, focusOut;
    Signal<> changed; // by the player
    Signal<> entered; // the Enter key in an input of one line

    const TextFormat& format() const { return format_; }
    void setFontSize(double value);
    void setColor(std::uint32_t value);
    void setHAlign(HAlign value);
    void setMultiline(bool value); // wrapped from the top; else one line in the middle, which scrolls sideways
    void setDisplayAsPassword(bool value);

    // Only an input that is both takes the focus.
    bool editable() const { return editable_; }
    bool enabled() const { return enabled_; }
    void setEditable(bool value);
    void setEnabled(bool value);

    bool hasFocus() const { return focused() == this; }
    void setFocus();
    void clearFocus();

    const std::string& shownText() const; // masked, and with what an input method is composing

    void setWidth(double value) override;
    void setHeight(double value) override;
    void dispose() override;
    ~TextInput() override;

protected:
    void init() override;
    void cover(TextField& label); // all of `over` but the size
    std::optional<Rect> hitArea() const override { return box; }

private:
    void onTouch(TouchEvent& event);
    void onStageTouch(TouchEvent& event);
    void onFrame(double seconds);
    void onKey(KeyEvent& event);
    void onTyped(const std::string& typed);
    void onComposed(const std::string& composed);

    bool mayHaveFocus() const;
    bool accepts(char32_t character) const;
    void replace(std::size_t begin, std::size_t end, std::u32string_view replacement);
    void moveCaret(std::size_t index);
    void moveCaretByLines(int count);
    void refresh();
    void scrollTo(Point caretTop);
    void underlineComposition();

    std::string text_;
    std::u32string characters, composition;
    std::size_t caret = 0;
    TextFormat format_{.hAlign = HAlign::left, .wordWrap = false};
    Rect box;
    bool password = false, editable_ = true, enabled_ = true;
    double caretAge = 0;
    Ref<TextField> field;
    Ref<Sprite> underlines;
    Ref<Quad> caretBar;
    std::unique_ptr<Owner> focusListeners; // owns the handlers that last as long as the focus
};
