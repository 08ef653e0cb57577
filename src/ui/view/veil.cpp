/*
 * Asks ColorImageMgr for an image of the full UI stage size.
 */
#include "ui/view/veil.h"

#include "core/assets/ColorImageMgr.h"
#include "core/stage/StageProxy.h"

Ref<Image> makeVeil(std::uint32_t argb) {
    return ColorImageMgr::getColorImage(StageProxy::UI_WIDTH, StageProxy::UI_HEIGHT, argb);
}
