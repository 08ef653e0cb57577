// The boss room of a treasure hunt: the guardian, the places of those who fight it, and the player's cool-down.
// `MysCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/widgets/Countdown.h"

struct SCMD5400;
struct SCMD5400Member;

class MysView : public ContentView {
public:
    void onActive() override { showHunt(); }

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void showHunt();
    void showGuardian(const SCMD5400& hunt);
    void showTimes(const SCMD5400& hunt);
    void showPlace(const Ref<Sprite>& place, const SCMD5400Member* member);

    Control<DisplayObject> healthBar;
    Countdown flight, coolDown;
};
