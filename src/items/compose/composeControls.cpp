/*
 * Builds a card frame from four fixed control names inside the named container, which must exist.
 */
#include "items/compose/composeControls.h"

CardFrame goodsFrame(BaseView& view, std::string_view containerName) {
    return {view,
            {"_L_canvas_mcbg_1", "_L_bitmapex_goodicon", "_L_canvas_numbg", "_L_label_numtext"},
            &*view.q(containerName)};
}
