// A `Scroller` in rows and columns that tells a drag from a tap and springs back into range. It is a layout's
// "GridList", which screens mostly use as the placeholder of a `SimpleList`. Its parent holds it.
#pragma once

#include "ui/lists/Scroller.h"

class GridList : public Scroller {
public:
    static constexpr std::string_view NONE = "none", VERTICAL = "vertical", HORIZON = "horizon";

    int horizonGap = 0;                // between rows
    int verticalGap = 0;               // between columns
    int dataCount = 0, scrollSize = 0; // only kept

    // The way it scrolls. Placing the bar reads the clip rectangle, so set that first.
    const std::string& scrollBarPolicy() const { return policy; }
    void setScrollBarPolicy(std::string_view value);

    // Plain numbers: they neither scale nor clip.
    double width() const override { return width_; }
    double height() const override { return height_; }
    void setWidth(double value) override { width_ = value; }
    void setHeight(double value) override { height_ = value; }

protected:
    void onTouch(const Touch& touch) override;
    void beforeBuild() override;
    void layout() override;

private:
    int columns() const;
    void follow(const Touch& touch);
    void springBack();

    std::string policy;
    double width_ = 0, height_ = 0;
};
