// The settings page: the player's head and three buttons, above the switches, the head chooser or the rename panel.
// SettingViewCtrl holds it. It comes back from the pool as it was left.
#pragma once

#include "home/settings/LogGesture.h"
#include "pages/ContentView.h"

class ChangeNamePanel;
class HeadSelectPanel;
class OtherSetPanel;

class SettingMainView : public ContentView {
public:
    void onActive() override;
    void OnGetFromPool() override;
    void OnPutIntoPool() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    enum class Mode { switches, heads, rename };

    void enter(Mode mode);
    void returnToSwitches();
    void onHeadButton();
    void showHead();

    Ref<OtherSetPanel> switches; // each panel is made when it is first needed
    Ref<HeadSelectPanel> heads;
    Ref<ChangeNamePanel> rename;
    bool headButtonReverts = false;
    LogGesture logGesture;
};
