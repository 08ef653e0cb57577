/*
 * Sets marked-up text in a block, narrow for inputs of odd length, and shows it for a frame.
 */
#include "fuzzer.h"

#include "core/color/ColorTxt.h"

std::vector<Bytes> prepare() {
    return texts({"#24xff00ff#Welcome, #英灵#30x00ff00# x60", "A word that wraps#xffffff#\n#1e1x1#"});
}

void readInput(ByteView input) {
    const auto block = make<ColorTxt>();
    block->_maxWidth = input.size() % 2 ? 300 : 1000; // wrapped, or not
    block->setTxt(asText(input));
    showForAFrame(block);
}
