// The fairy hunt: the board, the price of a hunt, and the catches, which come one by one. `FairyCtrl` holds it.
#pragma once

#include "net/records/fairies.h"
#include "pages/ContentView.h"
#include "treasures/fairies/CatchStrip.h"
#include "treasures/fairies/HuntMarkers.h"

class FairyGetView : public ContentView {
public:
    static constexpr int ACTIVITY_DOUBLE_FAIRY = 59;

    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void chooseMode(int value);
    void showPrice(int position);
    void showPoints();
    void showDoubleMark();
    void showEndPosition();

    void hunt(int times);
    void showNextResult();
    void preview(const ItemCfg& caught);

    CatchStrip strip;
    HuntMarkers markers;
    Timer nextResult; // runs while results are being shown
    int mode = CCMD4501::GOLD;
    int price = 0; // of one hunt, as shown
    bool isAtPreview = false;
};
