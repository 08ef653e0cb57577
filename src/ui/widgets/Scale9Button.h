// A button of any size on a nine-slice background, with a caption and three looks: up, pressed and selected.
// It shares its textures. `CreatePanel::getBtn` makes one from a style.
#pragma once

#include "engine/display/Scale9Textures.h"
#include "ui/widgets/CaptionButton.h"

class Scale9Image;
struct Style;

class Scale9Button : public CaptionButton {
public:
    explicit Scale9Button(Scale9Textures upState, std::string_view text = {},
                          std::optional<Scale9Textures> downState = {});
    explicit Scale9Button(Ref<const Style> style);

    bool isFilter = false;                       // its owner's mark; the button does nothing with it
    std::optional<Scale9Textures> selectedState; // shown from the next selection on

    const Scale9Textures& upState() const { return upState_; }
    const Scale9Textures& downState() const { return downState_; }
    void setUpState(const Scale9Textures& value);
    void setDownState(const Scale9Textures& value);
    void setStyle(std::string_view styleName); // all its looks; an unknown name changes nothing
    bool greyedOut() const { return greyedOut_; }
    void setGreyedOut(bool value); // a look alone: the style's disabled one, or its own in grey

    // Ignored without a selected look. Selecting sends "triggered", and so does every release on a selected button.
    bool selected() const { return selected_; }
    void setSelected(bool value);

    // These size the background and the caption's box, and return to the up look.
    void setWidth(double value) override;
    void setHeight(double value) override;

    void destory();

protected:
    void init() override;
    void showLook() override;
    Point backgroundSize() const override;
    void follow(const Touch& touch) override;

private:
    bool hasDisabledSkin() const;

    Scale9Textures upState_, downState_;
    Ref<const Style> style;
    Ref<Scale9Image> background;
    std::string firstText;
    bool selected_ = false, greyedOut_ = false;
};
