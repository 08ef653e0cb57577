// A line of coloured pieces that fades out by itself. The tips manager owns it:
// `TipsManager::show("TextTip", TextTip::Data{...}, false, x, y)`.
#pragma once

#include "engine/display/Sprite.h"

class Tween;

class TextTip : public Sprite {
public:
    struct Piece {
        double width = 0, height = 0;
        std::string text;
        double size = 0;
        std::uint32_t color = 0;
    };
    using Data = std::vector<Piece>;

    void setData(const Payload& data);
    void dispose() override; // stops the fade, which would close the tip that follows

private:
    void stopFade();
    void onFaded();

    Ref<Tween> fade;
};
