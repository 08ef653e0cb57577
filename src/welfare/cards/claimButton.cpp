#include "welfare/cards/claimButton.h"

#include "ui/widgets/Scale9Button.h"
#include "ui/widgets/usable.h"

void setClaimable(Scale9Button& button, bool claimable, std::uint32_t captionColor) {
    button.setStyle(captionColor == Color::COLOR_GREEN ? "ButtonWell" : "Button1"); // green is hard to read on gold
    setUsable(button, claimable, captionColor);
}
