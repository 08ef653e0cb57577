// The list of rewards, on the tips layer. One shows what the player asks to see, such as what a pack holds; what he has
// received is news, and never mixes with that. All live for the whole run.
#pragma once

#include "net/records/items.h"
#include "ui/windows/PopWindow.h"

class AwardList;

class AwardTip3 : public PopWindow {
public:
    static AwardTip3& getInstance();

    void showTip(const std::vector<SCMD1299Info>& entries, std::string_view title); // in the place of what it showed
    void closeAwardTip3() { close(); }

    // Received rewards, in a list for each title. It gathers whatever else arrives until the player has read it.
    static void tellReceived(const std::vector<SCMD1299Info>& entries, std::string_view title);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;
    void onClose() override;
    void onLogout() override { onClose(); }

private:
    void tell(const std::vector<SCMD1299Info>& entries);

    std::vector<SCMD1299Info> held;
    std::string heldTitle;
    Ref<AwardList> list;
};
