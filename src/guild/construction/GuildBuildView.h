// The guild's construction: its level and total, the three kinds of donation and the latest donors.
// `GuildContentCtrl` holds it.
#pragma once

#include "guild/construction/DonationLine.h"
#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

struct GuildBuildCostVo;

class GuildBuildView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using GuildNoticList = QVList<SCMD1155Info, DonationLine>;

    void offerDonation(std::size_t index, const GuildBuildCostVo& kind);
    void showWhetherDonated();
    void showProgress();
    void showDonations();

    Ref<GuildNoticList> donations;
    double fullBarWidth = 0;
};
