// A button of two pictures that it finds by name and keeps, like a `BitmapEx`. No caption.
// Made without a picture it is a disabled shell that hears no touches: its owner fills it, enables it and hands it
// touches through `onTouch`.
#pragma once

#include "engine/texture/Texture.h"
#include "ui/widgets/KeptAsset.h"
#include "ui/widgets/PushButton.h"

class Image;

class CustomButton : public PushButton {
public:
    // Without a down texture it shows the up one, at 0.8 of its size.
    explicit CustomButton(Ref<Texture> upState = nullptr, Ref<Texture> downState = nullptr);

    // Kept for its owner; the button does nothing with them.
    Point upTextureXY, downTextureXY;
    bool autoSize = false;

    // Null is ignored. The button keeps the size of its first up texture.
    const Ref<Texture>& upState() const { return upState_; }
    const Ref<Texture>& downState() const { return downState_; }
    void setUpState(Ref<Texture> value);
    void setDownState(Ref<Texture> value);

    // Does nothing unless both names are given. A picture that is nowhere leaves that look as it is.
    void autoSearchTexture(std::string_view upName, std::string_view downName, std::string_view atlasName = {});
    void refill();

    void dispose() override;

protected:
    void init() override;
    void showLook() override;
    Point backgroundSize() const override;

private:
    struct Search {
        std::string upName, downName, atlasName;
    };

    void showSearched();

    KeptAsset kept{*this};
    Ref<Texture> upState_, downState_;
    Ref<Image> background;
    Search lastSearch;
};
