// A text in a box, centred both ways at first. The box is its bounds and takes its touches; lines that lie below the
// box aren't drawn, the first always is. Writing what it already has costs nothing; a change is laid out when needed.
#pragma once

#include "engine/display/QuadBatch.h"
#include "engine/text/Font.h"
#include "engine/text/TextLayout.h"

class TextField : public QuadBatch {
public:
    TextField(double width, double height, std::string_view text = {}, std::string_view fontName = deviceFontName,
              double fontSize = 12, std::uint32_t color = 0x000000, bool bold = false);
    TextField(double width, double height, std::string_view text, TextFormat format);

    const std::string& text() const { return text_; }
    void setText(std::string_view value);

    const TextFormat& format() const { return format_; }
    const std::string& fontName() const { return format_.fontName; }
    double fontSize() const { return format_.size; }
    std::uint32_t color() const { return format_.color; }
    bool bold() const { return format_.bold; }
    HAlign hAlign() const { return format_.hAlign; }

    void setFormat(const TextFormat& value);
    virtual void setFontName(std::string_view value);
    virtual void setFontSize(double value);
    void setColor(std::uint32_t value);
    void setHAlign(HAlign value);
    void setVAlign(VAlign value);
    void setWordWrap(bool value);
    void setAutoScale(bool value);

    // These size the box and leave the scale alone.
    void setWidth(double value) override;
    void setHeight(double value) override;
    const Rect& box() const { return box_; }

    // Of all lines, drawn or not, in the field's own coordinates. Right after every change.
    Rect textBounds() const { return layout().bounds; }
    double textWidth() const { return textBounds().width; }
    double textHeight() const { return textBounds().height; }
    const TextLayout& layout() const;

protected:
    std::optional<Rect> hitArea() const override { return box_; }
    void validate() override;

private:
    template <class Member, class Value>
    void change(Member& member, const Value& value);
    PixelGrid gridOnScreen() const;
    void followScreen();

    std::string text_;
    TextFormat format_;
    Rect box_;
    mutable std::optional<TextLayout> layout_;
    PixelGrid drawnGrid, lastGrid;
};
