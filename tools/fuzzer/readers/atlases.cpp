/*
 * Parses the input as an atlas description and draws all its frames together, each as an image cut
 * from one blank picture that is kept between inputs.
 */
#include "fuzzer.h"

#include "engine/data/xml.h"
#include "engine/display/Image.h"
#include "engine/display/Sprite.h"
#include "engine/texture/TextureAtlas.h"

std::vector<Bytes> prepare() {
    return packFiles(".xml", "<TextureAtlas");
}

void readInput(ByteView input) {
    static const Ref<Texture> picture = Texture::blank(1024, 1024);
    const auto images = make<Sprite>();
    for (const Ref<Texture>& frame : TextureAtlas(picture, xml::parse(input).document_element()).getTextures())
        images->add<Image>(frame);
    showForAFrame(images);
}
