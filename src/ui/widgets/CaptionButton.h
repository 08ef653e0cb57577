// A button with a caption, which is centred in its box and shrinks to fit it. The base of the two kinds that a
// layout's "Button" can be, for screens that don't care which it is. It owns the caption.
#pragma once

#include "engine/text/TextFormat.h"
#include "ui/widgets/PushButton.h"

class TextField;

class CaptionButton : public PushButton {
public:
    std::string text() const;
    void setText(std::string_view value); // the empty text takes the caption off; its format stays

    const std::string& fontName() const { return format.fontName; }
    double fontSize() const { return format.size; }
    std::uint32_t fontColor() const { return format.color; }
    bool fontBold() const { return format.bold; }
    HAlign textHAlign() const { return format.hAlign; }
    VAlign textVAlign() const { return format.vAlign; }
    const Rect& textBounds() const { return textBounds_; } // at first the whole background

    void setFontName(std::string_view value);
    void setFontSize(double value);
    void setFontColor(std::uint32_t value);
    void setFontBold(bool value);
    void setTextHAlign(HAlign value);
    void setTextVAlign(VAlign value);
    void setTextBounds(const Rect& value);

protected:
    void fitTextBoundsToBackground();

private:
    void refitCaption();

    Ref<TextField> caption; // made for the first text
    TextFormat format{.autoScale = true};
    Rect textBounds_;
};
