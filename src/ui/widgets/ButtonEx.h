// A button of whole pictures, with a caption. Writing its width or height scales it. It shares its textures.
#pragma once

#include "engine/texture/Texture.h"
#include "ui/widgets/CaptionButton.h"

class Image;

class ButtonEx : public CaptionButton {
public:
    // A null up texture is an error. Without a down texture it shows the up one, at 0.9 of its size.
    explicit ButtonEx(Ref<Texture> upState, std::string_view text = {}, Ref<Texture> downState = nullptr);

    const Ref<Texture>& upState() const { return upState_; }
    const Ref<Texture>& downState() const { return downState_; }
    void setUpState(Ref<Texture> value);
    void setDownState(Ref<Texture> value);

protected:
    void init() override;
    void showLook() override;
    Point backgroundSize() const override;

private:
    Ref<Texture> upState_, downState_;
    Ref<Image> background;
    std::string firstText;
};
