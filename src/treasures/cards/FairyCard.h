// What the item cells of the fairy, rune and shop pages have in common: 105 x 106, with a picture in the frame of its
// grade, a level, a tick, and a fairy's name. A cell says what it shows in `face`, and calls `draw` when that changes.
#pragma once

#include "items/cards/CardFrame.h"
#include "ui/view/ModuleBaseView.h"

class FairyCard : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "fairy/fairy_item.ui";
    static constexpr int WIDTH = 105, HEIGHT = 106;

protected:
    struct Face {
        const ItemCfg* row = nullptr; // null for an empty frame
        std::optional<int> level{};
        bool isTicked = false;
        std::string emptyPicture{};
        std::optional<int> count{}; // of a stack, in the level's place
        std::optional<int> grade{}; // of the frame, where that is not the quality
    };

    void init() override;
    void onInitView() override;

    virtual Face face() const = 0;
    void draw(); // at once, or as soon as the layout stands

private:
    CardFrame card;
};
