// The cave's entry page: how far the player is and has ever been, the way in and the reset. `CaveCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class CaveEnterView : public ContentView {
public:
    void onActive() override { showProgress(); }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void showProgress();
};
