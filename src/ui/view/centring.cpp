/*
 * Places an object by its current width and height, so its size must be final.
 */
#include "ui/view/centring.h"

#include "core/stage/StageProxy.h"
#include "engine/display/DisplayObject.h"

void centreOnStage(DisplayObject& object) {
    object.setPosition(centredIn(StageProxy::UI_WIDTH, object.width()),
                       centredIn(StageProxy::UI_HEIGHT, object.height()));
}
