// One head of the head chooser's grid, which holds and reuses it.
// Its class layout must have been loaded before it is made.
#pragma once

#include "ui/view/ModuleBaseView.h"

class HeadIcon : public ModuleBaseView {
public:
    static constexpr std::string_view layoutFile = "common/commonheadicon.ui";

    static std::string nameOf(int headId) { return "head" + std::to_string(headId); }

    void setInfo(int headId); // the cell takes that head's name
    void setInfo(std::string_view picturePath);

protected:
    void init() override;
};
