/*
 * Lays a veil and three panels over the page and picks the panel to show from the state in
 * `GemCopyMgr`. `open` works the choice out anew at each call, and `onFrame` repeats it while a
 * run is shown, so the display follows the model by looking. The holder must call `listen` once
 * the panels exist.
 */
#include "towers/explore/ExplorePanels.h"

#include "core/notify/notifications.h"
#include "engine/display/Image.h"
#include "towers/explore/ExploreReport.h"
#include "towers/explore/GemCopyAutoBegin.h"
#include "towers/gem/GemCopyMgr.h"
#include "ui/view/Listening.h"
#include "ui/view/veil.h"

namespace {

constexpr int framesBetweenLooks = 10;
constexpr Rect insideOfFrame{16, 8, 608, 580};

} // namespace

void ExplorePanels::init() {
    Sprite::init();
    const Ref<Image> veil = makeVeil(Veil::dusk);
    veil->setPosition(insideOfFrame.x, insideOfFrame.y);
    veil->setSize(insideOfFrame.width, insideOfFrame.height);
    addChild(veil);
    offer = add<GemCopyAutoBegin>();
    running = add<GemCopyAutoIn>();
    over = add<GemCopyAutoOver>();
    // Must follow the adding of the panels, as `close` uses `running`.
    close();
}

void ExplorePanels::listen(Listening& on) {
    on.notification(XMLEventDefine::AUTO_BATTLE_CLOSE, {this, &ExplorePanels::close});
    on.frame({this, &ExplorePanels::onFrame});
}

void ExplorePanels::open() {
    const GemCopyMgr& model = GemCopyMgr::getInstance();
    setVisible(true);
    offer->setVisible(!model.AutoMode());
    over->setVisible(model.isAutoOver());
    // Set last, since it depends on what the other two have just become.
    running->setVisible(!offer->visible() && !over->visible());
    running->updateInfo();
    over->updateInfo();
    if (running->visible())
        running->PlayEffect();
    else
        running->OnCircleEffEnd();
}

void ExplorePanels::close() {
    setVisible(false);
    running->OnCircleEffEnd();
}

void ExplorePanels::onFrame() {
    // Counts 1 to 9 and back to 0, so the model is looked at on every tenth frame. An open offer
    // is passed over: it shows outside auto mode, and the look would close it at once.
    frames = (frames + 1) % framesBetweenLooks;
    if (frames == 0 && visible() && !offer->visible())
        GemCopyMgr::getInstance().AutoMode() ? open() : close(); // its award may be paid late
}
