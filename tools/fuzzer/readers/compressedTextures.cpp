/*
 * Loads the input as a KTX texture and draws it for one frame.
 */
#include "fuzzer.h"

#include "engine/display/Image.h"

std::vector<Bytes> prepare() {
    return packFiles(".atf");
}

void readInput(ByteView input) {
    showForAFrame(make<Image>(Texture::fromKtx(input)));
}
