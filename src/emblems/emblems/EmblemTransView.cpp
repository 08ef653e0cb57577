/*
 * Loads the layouts and sets an empty emblem frame at each of the two add buttons, at a fixed
 * offset from the button.
 */
#include "emblems/emblems/EmblemTransView.h"

#include "emblems/cards/EmblemItem.h"

namespace {

constexpr Point frameFromButton{-70, 10};

} // namespace

void EmblemTransView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({"emblem/emblem_mer3.ui", EmblemItem::LAYOUT},
              {this, [this] { setUiRPath("emblem/emblem_deliver.ui"); }});
}

void EmblemTransView::onInitView() {
    for (const char* buttonName : {"_N_btn_add_1", "_N_btn_add_2"}) {
        const auto button = q(buttonName);
        Sprite& side = *button->parent();
        side.add<EmblemItem>()->setPosition(button->x() + frameFromButton.x, button->y() + frameFromButton.y);
        // Adding the button again moves it to the end of its parent's children, and so above the
        // new frame.
        side.addChild(button);
    }
}
