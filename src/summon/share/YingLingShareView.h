// The pop-up that presents a new hero, over whatever is on the screen. Closing it brings the next that waits.
// `YingLingShareController` holds it.
#pragma once

#include "summon/share/YingLingCombo.h"
#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"

class YLSMercView;

using YingLingComboList = SimpleList<ComboLine, YingLingCombo>;

class YingLingShareView : public PopWindow {
public:
    void fadeIn();

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    void onFrame(double seconds);
    void onCloseTapped();

    Ref<YLSMercView> card;
    Ref<YingLingComboList> combos;
    int framesShown = 0;
};
