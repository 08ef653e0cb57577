#include "tips/tipDisplay.h"

#include "core/assets/ColorImageMgr.h"
#include "core/stage/StageProxy.h"
#include "ui/view/BaseView.h"
#include "ui/view/centring.h"

Ref<Image> makeVeil(std::uint32_t argb) {
    return ColorImageMgr::getColorImage(StageProxy::UI_WIDTH, StageProxy::UI_HEIGHT, argb);
}

void centreOnStage(DisplayObject& object) {
    object.setPosition(centredIn(StageProxy::UI_WIDTH, object.width()),
                       centredIn(StageProxy::UI_HEIGHT, object.height()));
}

void shrinkLongTexts(const BaseView& view) {
    for (const Ref<TextField>& label : view.getClassChildren<TextField>())
        label->setAutoScale(true);
}
