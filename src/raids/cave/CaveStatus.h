// All that the maze screen shows around the cells: floor, hearts, keys and gold, the heroes and their anger, and what
// they hold. A member of that screen, made once its layout stands.
#pragma once

#include "battle/cards/AngerBar.h"
#include "battle/cards/UnitItem.h"

class CaveStatus : public Owner {
public:
    static constexpr int gearSlots = 2, toolSlots = 8;

    explicit CaveStatus(BaseView& screen);

    void update();

private:
    void showHeroes();
    void showHeldThings();

    BaseView& screen;
    AngerBar anger;
    std::vector<std::unique_ptr<UnitItem>> heroes;
};
