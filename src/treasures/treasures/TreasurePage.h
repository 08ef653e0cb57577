// What the strengthening and the wash share: a hero's four treasures, and the ring and the word for the outcome.
#pragma once

#include "treasures/WornItemsPage.h"
#include "treasures/treasures/treasureCells.h"

class TreasurePage : public WornItemsPage {
protected:
    struct Work {
        std::string_view layout;
        int noTreasureText, successText;
        double wordSeconds;
        ShownHealth health = ShownHealth::present;
    };

    explicit TreasurePage(const Work& work);

    void onInitView() override;
    void listen(Listening& on) override;

private:
    void showSlot(int number, ItemRef item) override;
    void chooseSlot(int number, int worldId) override;
    void showOutcome(bool success);

    Work work;
    std::vector<Ref<TreasureSlot>> slots;
};
