// What the cells of items and of heroes share: a picture in a frame of its grade, and a badge in the corner.
// Its list or its screen holds it.
#pragma once

#include "ui/view/ModuleBaseView.h"

class EquipCard : public ModuleBaseView {
protected:
    static constexpr int plainGrade = 1;

    // An empty path shows the frame alone. A picture that comes late shows only if it is still the one wanted.
    void showPicture(const std::string& path, int grade);

    // The badge keeps its right edge.
    void showBadge(std::string_view text, double badgeWidth);
    void showLevel(int level);
    void hideBadge();

private:
    std::string wantedPicture;
};
