#include "welfare/cards/claimButton.h"

#include "ui/widgets/Scale9Button.h"

void setClaimable(Scale9Button& button, bool claimable, std::uint32_t captionColor) {
    constexpr std::uint32_t grey = 0x999999;
    const char* face = captionColor == Color::COLOR_GREEN ? "ButtonSea" : "Button1"; // green is hard to read on gold
    button.touchable = claimable;
    button.setStyle(claimable ? face : "ButtonRow");
    button.setFontColor(claimable ? captionColor : grey);
}
