/*
 * Writes a donor and his points as one coloured text, and shrinks it when it is too wide.
 */
#include "guild/construction/DonationLine.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"

namespace {

constexpr int fontSize = 25;
constexpr double lineWidth = 276;
constexpr std::uint32_t donorColor = 0xFFD569;

} // namespace

void DonationLine::init() {
    Sprite::init();
    line = add<ColorTxt>();
    line->size = fontSize;
}

void DonationLine::setData(const SCMD1155Info& donation) {
    line->setTxtArr(
        colorPhrase("{0}增加了{1}贡献度", line->defColor,
                    {{donation.a_accountName, donorColor}, {donation.c_devote.toString(), Color::COLOR_GREEN}}));
    // The divisor is at least 276, so a short text keeps scale 1, while one 345 wide gets 0.8.
    const double scale = lineWidth / std::max(lineWidth, line->_width);
    line->setScaleX(scale);
    line->setScaleY(scale);
}
