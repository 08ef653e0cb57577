// Draws into controls of a layout: a picture in the frame of its grade, and a badge in the corner.
// A member of the view that has the controls.
#pragma once

#include "ui/view/BaseView.h"

class GradeFrame {
public:
    static constexpr int plainGrade = 1;

    // Of the controls. A card without a badge leaves the last two out.
    struct Names {
        std::string_view frame, picture, badge{}, badgeText{};
    };

    GradeFrame() = default; // throws when used
    GradeFrame(BaseView& view, const Names& names, AnyControl parent = {});

    // The empty path shows the frame alone.
    void showPicture(const std::string& path, int grade);

    // The badge keeps its right edge. Without a width it is as wide as its text.
    void showBadge(std::string_view text, std::optional<double> badgeWidth = {});
    void showLevel(int level);
    void hideBadge();

private:
    Control<Canvas> frame;
    Control<DisplayObject> badge;
    Control<TextField> badgeText;
    Control<BitmapEx> picture;
};
