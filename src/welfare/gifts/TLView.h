// The stamina gift: when it is served, and how much each VIP level gets. It asks for its state whenever it comes on
// show. `WelfareCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"
#include "welfare/gifts/TLItem.h"

class TLView : public ContentView {
public:
    void onActive() override;

private:
    using TLList = QVList<TLCfg, TLItem>;

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;
    void updateView();

    Ref<TLList> list;
};
