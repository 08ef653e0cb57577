// The gem tower's fight page: the floor's boss and terms, and the row in which the player chooses who goes.
// `GemcopyCtrl` holds it; it comes on show when the state has come.
#pragma once

#include "pages/ContentView.h"
#include "towers/gem/GCMercCell.h"
#include "ui/lists/SimpleList.h"

class ColorTxt;

using GCMercList = SimpleList<MercBaseInfo, GCMercCell>;

class GemCopyView : public ContentView {
public:
    void extendUdate(); // a state has come
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void updateView();
    void showBoss(int monsterId);
    void toggle(const MercBaseInfo& hero);

    Ref<ColorTxt> prizes;
    Ref<GCMercList> heroes;
};
