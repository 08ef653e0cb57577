// The window of the rebates, with a row for each invited player who has left one. `InviteController` holds it.
#pragma once

#include "net/records/invites.h"
#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"

class LingQuCell : public ItemCell<SCMDAwardVo> {
public:
    static constexpr std::string_view LAYOUT = "invite/LingQuCell.ui";

    LingQuCell() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMDAwardVo& rebate) override;
};

class LingQuView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    using LingQuList = QVList<SCMDAwardVo, LingQuCell>;

    Ref<LingQuList> list;
};
