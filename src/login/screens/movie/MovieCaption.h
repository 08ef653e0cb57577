// The story line under the opening movie: bold text in several colours, wrapped in a box.
// It belongs to its parent; its children are one text field for each colour on each line.
#pragma once

#include "core/color/colorMarkup.h"
#include "engine/display/Sprite.h"
#include "engine/text/TextFormat.h"

class MovieCaption : public Sprite {
public:
    MovieCaption(double width, double height, double fontSize);

    // Pieces between "#": the n-th text takes the n-th colour ("0xFFFFCD", "24xff0000"); one without is dropped.
    static std::vector<TextSegment> parse(std::string_view markup);

    void setMarkup(std::string_view markup);
    const std::string& text() const { return text_; }

protected:
    std::optional<Rect> hitArea() const override { return box; }

private:
    Rect box;
    TextFormat format;
    std::string text_;
};
