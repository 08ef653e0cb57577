// A background in a style of the style sheet, plain or nine-slice, below whatever else is put into it.
// Its picture belongs to the UI atlas.
#pragma once

#include "engine/display/Sprite.h"
#include "ui/style/Style.h"

class Canvas : public Sprite {
public:
    // A name that the sheet lacks gives the built-in style. The size stays, unless the change is one between plain
    // and nine-slice: the background then has its picture's size.
    void setStyle(std::string_view styleName);
    std::string_view styleName() const;

    // These size the background; the canvas itself is not scaled.
    void setWidth(double value) override;
    void setHeight(double value) override;

    void dispose() override;

protected:
    void init() override;
    virtual Ref<const Style> defaultStyle() const;
    virtual void onBackgroundChanged() {} // its style or its size

    const Ref<DisplayObject>& background() const { return background_; } // null once disposed

private:
    void drawBackground(Ref<const Style> wanted);

    Ref<const Style> style;
    Ref<DisplayObject> background_;
};
