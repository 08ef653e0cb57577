/*
 * Shows one text as a single scrolling child and decides, for each new text, whether the panel
 * scrolls at all.
 */
#include "ui/scroll/TextScrollPanel.h"

#include "engine/text/BitmapFont.h"
#include "engine/text/fonts.h"

#include <stdexcept>

TextScrollPanel::TextScrollPanel(int width, int height, Ref<DisplayObject> placeholder, ScrollDirection direction)
    : SimpleScroller(std::move(placeholder), Rect{0, 0, static_cast<double>(width), static_cast<double>(height)}, {},
                     direction),
      boxWidth(width), boxHeight(height) {
    barGap = 10;
}

void TextScrollPanel::init() {
    SimpleScroller::init();
    addScrollEventListener(ScrollPanelHelp::SCROLL_END, {this, &TextScrollPanel::onScrollEnd});
}

void TextScrollPanel::createView(std::string_view text, int fontSize, std::string_view fontName, std::uint32_t color) {
    if (text == text_)
        return;
    // Looked up before `text_` changes: otherwise a failed call, repeated with a registered font,
    // would count as the same text and return early.
    const Ref<BitmapFont> font = fonts::getBitmapFont(fontName);
    if (!font)
        throw std::runtime_error("Font:[" + std::string(fontName) + "] is not exist!");
    text_ = text;
    removeChild(textSprite, true);
    textSprite = font->createSprite(boxWidth, text_, fontSize, color);
    textSprite->flatten();
    addChild(textSprite);

    const bool scrolls = textSprite->height() >= boxHeight;
    // Text shorter than the box can't be dragged and shows no bar; text exactly as tall still
    // scrolls.
    scrollHelp().isLock = !scrolls;
    setIsShowScrollBar(scrolls);
    if (scrolls) {
        showScrollBar();
        scrollHelp().updateViewArg();
    }
}

void TextScrollPanel::onScrollEnd() {
    // Above 0 the text has been pulled away from its start, so it goes back there.
    if (scrollHelp().offset() > 0)
        moveToTop();
}
