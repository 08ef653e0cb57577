// The pop-up about one item of the talents, with a button that closes it and acts; and its two uses.
// `TalentController` keeps each from its first use on.
#pragma once

#include "items/cards/CardFrame.h"
#include "ui/windows/PopWindow.h"

class TalentItemView : public PopWindow {
protected:
    TalentItemView(std::string_view layoutPath, int itemId) : layoutPath(layoutPath), itemId(itemId) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;
    int owned() const;

private:
    virtual std::string describe(const ItemCfg& item) const = 0;
    virtual void act() = 0;

    std::string layoutPath;
    int itemId;
    CardFrame card;
};

// Spends an hourglass on a hero's training.
class TalentShowSpeedUpView : public TalentItemView {
public:
    TalentShowSpeedUpView();

    void showInfo(int forMercId);

private:
    std::string describe(const ItemCfg& item) const override;
    void act() override;

    int mercId = 0;
};

// Leads to the shop that sells the talent scroll.
class TalentPropShowView : public TalentItemView {
public:
    TalentPropShowView();

private:
    std::string describe(const ItemCfg& item) const override;
    void act() override;
};
