// The charge awards, in their order of arrival. `WelfareCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class JLList;

class JLView : public ContentView {
public:
    void onActive() override { updateView(); }

private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void updateView();

    Ref<JLList> list;
};
