#include "welfare/cards/claimButton.h"

#include "ui/widgets/Scale9Button.h"

void setClaimable(Scale9Button& button, bool claimable, std::uint32_t captionColor) {
    constexpr std::uint32_t grey = 0x999999;
    button.touchable = claimable;
    button.setStyle(claimable ? "Button1" : "ButtonRow");
    button.setFontColor(claimable ? captionColor : grey);
}
