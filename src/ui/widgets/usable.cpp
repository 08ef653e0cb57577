#include "ui/widgets/usable.h"

#include "core/color/Color.h"
#include "ui/widgets/CaptionButton.h"

void setUsable(CaptionButton& button, bool usable) {
    constexpr std::uint32_t unusableCaption = 0x999999;
    button.touchable = usable;
    button.setGrey(!usable);
    button.setFontColor(usable ? Color::COLOR_WHITE : unusableCaption);
}
