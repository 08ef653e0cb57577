/*
 * Stores the format and the box and writes them to a text field made for the first text that is
 * not empty. The setters thus work before there is a caption: `refitCaption` passes the whole set
 * on once the field exists.
 */
#include "ui/widgets/CaptionButton.h"

#include "engine/text/TextField.h"

std::string CaptionButton::text() const {
    return caption ? caption->text() : std::string();
}

void CaptionButton::setText(std::string_view value) {
    if (!caption) {
        if (value.empty())
            return;
        caption = make<TextField>(textBounds_.width, textBounds_.height, "", format);
        caption->touchable = false;
        // The constructor is given no position, so this call places the new field.
        refitCaption();
    }
    // Set even when empty, so that `text` does not return the old words of a field that was taken
    // off.
    caption->setText(value);
    if (value.empty())
        caption->removeFromParent();
    else if (!caption->parent())
        contents().addChild(caption);
}

void CaptionButton::setFontName(std::string_view value) {
    format.fontName = value;
    refitCaption();
}

void CaptionButton::setFontSize(double value) {
    format.size = value;
    refitCaption();
}

void CaptionButton::setFontColor(std::uint32_t value) {
    format.color = value;
    refitCaption();
}

void CaptionButton::setFontBold(bool value) {
    format.bold = value;
    refitCaption();
}

void CaptionButton::setTextHAlign(HAlign value) {
    format.hAlign = value;
    refitCaption();
}

void CaptionButton::setTextVAlign(VAlign value) {
    format.vAlign = value;
    refitCaption();
}

void CaptionButton::setTextBounds(const Rect& value) {
    textBounds_ = value;
    refitCaption();
}

void CaptionButton::fitTextBoundsToBackground() {
    // A subclass must have made its background by now: `ButtonEx` adds its image first.
    const Point size = backgroundSize();
    setTextBounds({0, 0, size.x, size.y});
}

void CaptionButton::refitCaption() {
    if (!caption)
        return;
    caption->setFormat(format);
    caption->setSize(textBounds_.width, textBounds_.height);
    caption->setPosition(textBounds_.x, textBounds_.y);
}
