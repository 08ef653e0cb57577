/*
 * Builds a font from the input's description over a blank picture and draws one fixed text with
 * it.
 */
#include "fuzzer.h"

#include "engine/data/xml.h"
#include "engine/display/Sprite.h"
#include "engine/text/BitmapFont.h"
#include "engine/texture/Texture.h"

std::vector<Bytes> prepare() {
    return texts({R"(<font name="f" size="40" lineHeight="46" base="36">
                     <glyph id="32" advance="9"/>
                     <glyph id="65" x="1" y="2" width="30" height="34" left="-2" top="5" advance="26.5"/></font>)"});
}

void readInput(ByteView input) {
    static const Ref<Texture> picture = Texture::blank(64, 64);
    const BitmapFont font(picture, xml::parse(input).document_element());
    // The starting font has only the space and A, so the other characters try missing glyphs, and
    // the newline a second line.
    showForAFrame(font.createSprite(100, "A AA 英A\nAB", 24, 0xFFFFFF));
}
