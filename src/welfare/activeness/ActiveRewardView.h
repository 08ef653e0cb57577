// The page of the daily activeness: the points earned today, four bags, and the missions. `ActiveRewardCtr` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"
#include "welfare/activeness/ActiveRewardItem.h"

struct SCMD602Info;

class ActiveRewardView : public ContentView {
public:
    static constexpr int BAG_NUM = 4;

    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using ActiveRewardItemList = QVList<ActiveRewardContentCfg, ActiveRewardItem>;

    void refresh();
    void bindSlot(int index);
    void fillSlot(int index);
    Control<Sprite> slotAt(int index) const { return container("item_good_" + std::to_string(index + 1)); }

    Ref<ActiveRewardItemList> missions;
};
