#include "items/compose/composeControls.h"

#include "core/color/Color.h"

namespace {

constexpr std::uint32_t unusableFace = 0x999999;

} // namespace

CardFrame goodsFrame(BaseView& view, std::string_view containerName) {
    return {view,
            {"_L_canvas_mcbg_1", "_L_bitmapex_goodicon", "_L_canvas_numbg", "_L_label_numtext"},
            &*view.q(containerName)};
}

void setUsable(CaptionButton& button, bool usable) {
    button.touchable = usable;
    button.setGrey(!usable);
    button.setFontColor(usable ? Color::COLOR_WHITE : unusableFace);
}
