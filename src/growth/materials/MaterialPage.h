// The base of the four material screens: one list, filled when the page shows and whenever items or heroes change.
#pragma once

#include "pages/ContentView.h"
#include "ui/virtual/QVLayout.h"
#include "ui/widgets/FloatingMenu.h"

class MaterialPage : public ContentView {
protected:
    static constexpr std::string_view PLAIN_LAYOUT = "yingling/yingling_cailiao.ui";
    static constexpr std::string_view FILTERED_LAYOUT = "yingling/yingling_cailiao_2.ui";

    static constexpr QVLayout WIDE_ROWS{.ItemWidth = 595, .ItemHeight = 124, .PageSize = 4, .RowSpace = 7};

    // A menu of the filtered layout. Its label is a text and the entry's word.
    struct FilterMenu {
        std::string_view name;
        int entries, firstText, chosenText;
    };

    MaterialPage(std::string_view layout, std::string_view cellLayout) : layout(layout), cellLayout(cellLayout) {}

    void init() override;
    void listen(Listening& on) override;
    void onActive() override;
    virtual void fill() = 0;

    void offerFilters(const FilterMenu& wanted);
    int filter = 1; // the entry chosen, from 1

private:
    void chooseFilter(int entry, int leadText, const std::string& word);

    std::string_view layout, cellLayout;
    FloatingMenu menu;
};
