// The base of the hero bag's three pages: a grid of cells, and below it the description of the one tapped last.
// `YLBagMainView` holds them.
#pragma once

#include "growth/bag/BagCell.h"
#include "ui/view/ModuleBaseView.h"
#include "ui/virtual/QVList.h"

class BagPage : public ModuleBaseView {
public:
    void updateInfo(); // nothing before the layout stands

protected:
    struct Description {
        BagEntry entry;
        std::string name;
        std::uint32_t nameColor = Color::COLOR_WHITE;
        std::string first{}, second{};
    };

    BagPage(std::string_view layout, int cellHeight) : layout(layout), cellHeight(cellHeight) {}

    void init() override;
    void initView() override;

    void bindToDescribed(std::string_view button, const TouchHandler& onTap); // off while nothing is described

    virtual std::vector<BagEntry> listEntries() = 0; // replaces the described one if that is not among them
    virtual std::optional<Description> describe() const = 0;
    virtual void choose(int id) = 0;

private:
    void showDescription(const std::optional<Description>& shown);

    std::string_view layout;
    int cellHeight;
    std::vector<std::string_view> describedButtons;
    Ref<QVList<BagEntry, BagCell>> list;
    Ref<BagCell> bigCell;
};
