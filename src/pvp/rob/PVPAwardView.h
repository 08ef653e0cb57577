// The rob page's weekly tab: my trophy rank with its reward, and the next rank that has a better one.
#pragma once

#include "net/records/items.h"
#include "ui/view/ModuleBaseView.h"

class PVPAwardView : public ModuleBaseView {
public:
    void updateView();

protected:
    void init() override;
    void onInitView() override;

private:
    void showRewards(const std::string& cellPrefix, const std::vector<SCMD1299Info>& rewards);
};
