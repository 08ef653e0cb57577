/*
 * Builds a row of text pieces over one background and fades the whole row to almost nothing, then
 * has the tips manager hide it.
 */
#include "tips/TextTip.h"

#include "engine/motion/Tween.h"
#include "engine/text/TextField.h"
#include "ui/modal/TipsManager.h"
#include "ui/widgets/Canvas.h"

namespace {

constexpr double firstLeft = 60, overlap = 3, margins = 100;
constexpr double fadeSeconds = 3, fadedAlpha = 0.001;

} // namespace

void TextTip::setData(const Payload& data) {
    // A fade left from earlier data would go on dimming the new row.
    stopFade();
    removeChildren(true);
    setAlpha(1);

    const auto background = add<Canvas>();
    background->setStyle("Canvas21");
    double left = firstLeft, allWidths = 0, lastHeight = 0;
    for (const Piece& piece : data.get<Data>()) {
        add<TextField>(piece.width, piece.height, piece.text, gameFontName, piece.size, piece.color)->setX(left);
        // Pieces overlap by 3: widths 100 and 80 start at 60 and 157, on a background 280 wide.
        left += piece.width - overlap;
        allWidths += piece.width;
        lastHeight = piece.height;
    }
    background->setSize(allWidths + margins, lastHeight);

    fade = share(&Tween::to(this, fadeSeconds).fadeTo(fadedAlpha));
    fade->onComplete = {this, &TextTip::onFaded};
}

void TextTip::dispose() {
    stopFade();
    Sprite::dispose();
}

void TextTip::stopFade() {
    if (fade)
        fade->stop();
}

void TextTip::onFaded() {
    // Off the stage, the hide could hit another tip.
    if (stage())
        TipsManager::hide();
}
