// The shop in which six features spend their points. Its key tells which points it takes, so a feature's controller
// needs only a member: `PageSlot<FairyChangeView> shop{PopKey::PVP_EXCHANGE};`.
#pragma once

#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

struct ItemChangeVo;
class FairyChangeItem;

class FairyChangeView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using FairyChangeList = QVList<ItemChangeVo, FairyChangeItem>;

    void fill(); // every count is 1 again once the points have changed

    Ref<FairyChangeList> list;
    std::optional<std::int64_t> shownPoints;
};
