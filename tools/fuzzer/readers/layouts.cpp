/*
 * Builds a panel from each layout and shows it for a frame. The seeds are inflated beforehand, so
 * changed bytes meet the layout reader and not the decompressor.
 */
#include "fuzzer.h"

#include "engine/data/compression.h"
#include "engine/display/Sprite.h"
#include "engine/loop/EventLoop.h"
#include "ui/layout/CreatePanel.h"
#include "ui/style/uiKit.h"

std::vector<Bytes> prepare() {
    bool ready = false;
    // Loading finishes through the callback, so the event loop is turned by hand until it has run.
    uiKit::load({nullptr, [&] { ready = true; }});
    while (!ready)
        EventLoop::getInstance().turn();

    std::vector<Bytes> layouts = packFiles(".ui");
    for (Bytes& layout : layouts)
        layout = compression::inflate(layout).value();
    return layouts;
}

void readInput(ByteView input) {
    showForAFrame(CreatePanel::getComponent2(Layout(input)));
}
