/*
 * Fits a combo's names into two rows by shrinking the text step by step.
 */
#include "summon/cards/comboLineText.h"

#include "core/color/ColorTxt.h"

namespace {

constexpr int mostRows = 2, smallestSize = 10;

} // namespace

void showComboLine(ColorTxt& line, const std::vector<TextSegment>& pieces) {
    // Starts from the original size, as an earlier, longer text may have left the line smaller.
    line.size = line._oldSize;
    line.setTxtArr(pieces);
    // Each new size needs the text laid out again to renew _row. At size 10 it stops, even with
    // more rows.
    while (line._row > mostRows && line.size > smallestSize) {
        --line.size;
        line.setTxtArr(pieces);
    }
}
