// The list of rewards, on the tips layer. While it is open it gathers whatever else arrives, under its first title.
// It lives for the whole run and counts in its own copies of the entries.
#pragma once

#include "net/records/items.h"
#include "ui/windows/PopWindow.h"

class AwardList;

class AwardTip3 : public PopWindow {
public:
    static AwardTip3& getInstance();

    void showTip(const std::vector<SCMD1299Info>& entries, std::string_view title);
    void closeAwardTip3() { close(); } // an open list closes and forgets its entries

protected:
    void init() override;
    void onInitView() override;
    void fill() override;
    void onClose() override;
    void onLogout() override { onClose(); }

private:
    std::vector<SCMD1299Info> held;
    std::string heldTitle;
    Ref<AwardList> list;
};
