// What expeditions have brought, above all windows. Results join its rows until the player closes it.
// The village's controller holds it.
#pragma once

#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"
#include "village/expeditions/VillageDunAwardItem.h"

class VillageDunAwardView : public PopWindow {
public:
    void showTip(const std::vector<SCMD5006Info>& arrived, std::string_view firstCaption);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;
    void onClose() override;
    void onLogout() override { onClose(); }

private:
    using VillageDunAwardList = SimpleList<SCMD5006Info, VillageDunAwardItem>;

    Ref<VillageDunAwardList> list;
    std::vector<SCMD5006Info> rows;
    std::string caption;
};
