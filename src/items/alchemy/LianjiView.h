// The gold alchemy's page: level, pool, prices and the last result. While it shows, it asks for the state every minute.
// `LianJiCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class EffectMovie;
struct SCMD2700;
struct SCMD2701;

class LianjiView : public ContentView {
public:
    void onActive() override { updateView(); }
    void updateView(); // the last result, if there is one, is brewed again

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void setUpButton(std::string_view buttonName, int tries, int kind);
    void showPrices(const SCMD2700& state);
    void showProgress(const SCMD2700& state);
    void fillResult(const SCMD2701& result);
    void setResultShown(bool shown);
    void playEffect();
    void onFrame(double seconds);

    Ref<EffectMovie> effect;
    double levelBarWidth = 0, progressLineWidth = 0; // when full
    double secondsSinceRequest = 0;
};
