// The base of the pages that list equipment under its two filters, which last while the page lies in the pool.
#pragma once

#include "items/cards/GearFilters.h"
#include "pages/ContentView.h"

class GearListPage : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    explicit GearListPage(std::string_view rowLayout) : rowLayout(rowLayout) {}

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    virtual void updateList() = 0;

    GearFilters filters;

private:
    std::string_view rowLayout;
};
