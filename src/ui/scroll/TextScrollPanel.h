// A long text in a box of fixed size, which scrolls when it is taller than the box: bulletins and letters.
// Made by `make`; it usually takes the place of a label of the layout.
#pragma once

#include "engine/text/TextFormat.h"
#include "ui/scroll/SimpleScroller.h"

class TextScrollPanel : public SimpleScroller {
public:
    TextScrollPanel(int width, int height, Ref<DisplayObject> placeholder = nullptr,
                    ScrollDirection direction = ScrollDirection::vertical);

    // The same text again does nothing. A bitmap font that is not registered is an error, and changes nothing.
    void createView(std::string_view text, int fontSize = 14, std::string_view fontName = gameFontName,
                    std::uint32_t color = 0xFFFFFF);
    const std::string& text() const { return text_; }

protected:
    void init() override;

private:
    void onScrollEnd();

    int boxWidth, boxHeight;
    Ref<Sprite> textSprite;
    std::string text_;
};
