/*
 * Changes touch, grey look and caption colour together, so they cannot disagree.
 */
#include "ui/widgets/usable.h"

#include "ui/widgets/Scale9Button.h"

void setUsable(Scale9Button& button, bool usable, std::uint32_t captionColor) {
    constexpr std::uint32_t grey = 0x999999;
    button.touchable = usable;
    button.setGreyedOut(!usable);
    button.setFontColor(usable ? captionColor : grey);
}
