/*
 * Covers the stage with up to four shaded images around a target: full-width bands above and below
 * it, and a piece on each side in its height. The hole is simply where no image lies.
 */
#include "guide/tutorial/MaskWithHole.h"

#include "core/assets/ColorImageMgr.h"
#include "engine/base/numbers.h"

MaskWithHole::MaskWithHole(const Rect& target, double stageWidth, double stageHeight, double maskAlpha) {
    constexpr double tileSize = 10;
    // The alpha goes into the top byte over black: 1 gives 255 and so 0xFF000000.
    const std::uint32_t shade = toUint32(255 * maskAlpha) << 24;
    const Rect places[] = {
        {0, 0, stageWidth, target.y},
        {0, target.y, target.x, target.height},
        {target.right(), target.y, stageWidth - target.right(), target.height},
        {0, target.bottom(), stageWidth, stageHeight - target.bottom()},
    };
    for (const Rect& place : places) {
        if (place.empty())
            continue;
        const Ref<Image> piece = ColorImageMgr::getColorImage(tileSize, tileSize, shade);
        piece->setPosition(place.x, place.y);
        piece->setSize(place.width, place.height);
        addChild(piece);
    }
}
