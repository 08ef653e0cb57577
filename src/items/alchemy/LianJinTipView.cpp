#include "items/alchemy/LianJinTipView.h"

#include "core/assets/ColorImageMgr.h"
#include "core/display/LayerMgr.h"
#include "core/stage/StageProxy.h"
#include "engine/display/Stage.h"

void LianJinTipView::init() {
    BaseView::init();
    setUiRPath("goldmake/goldmake_tips.ui");
}

void LianJinTipView::onInitView() {
    constexpr std::uint32_t veilColor = 0xB9000000;
    const Stage& whole = StageProxy::GStage();
    addChildAt(ColorImageMgr::getColorImage(whole.stageWidth(), whole.stageHeight(), veilColor), 0);
    bindTouchEvent("_close", {this, [this] { removeFromParent(); }});
}

void LianJinTipView::open() {
    LayerMgr::getInstance().TipsLayer->addChild(share(this));
}
