// The guild battle's link to the server, and the way to its pages and its end view. It also hands on the scenes that
// the server pushes for the hero hall and the team battles. It lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class FairyChangeView;
class GuildBattleEndView;
class GuildBattleEnterView;
class GuildBattleInfoView;

class GuildBattleCtrl : public Controller<GuildBattleCtrl> {
public:
    GuildBattleCtrl();

    void send_state(int type) { send(1140, Int8(type)); } // a `HallState`
    void send_leave_battle() { send(1141); }              // his fight is over for the player
    void request_rank();
    void request_info();

    void disposeViewResource() override;

private:
    void toggleEndView();
    void onEndedUnseen(Event& event);

    PageSlot<GuildBattleEnterView> rules;
    PageSlot<GuildBattleInfoView> hall;
    PageSlot<FairyChangeView> shop;
    WindowSlot<GuildBattleEndView> endView;
    Timer endViewWait;
};
