// Opens the gem pages, and moves gems between the bag and a hero: here first, then on the server.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class GemCpView;
class GemPopupView;
class GemView;

class GemCtrl : public Controller<GemCtrl> {
public:
    GemCtrl();

    // By the hero's id and the gem's table id. Nothing happens for a gem that is not where it would come from;
    // holes and kinds are the caller's to check. One that is taken out comes back with the server's push of the bag.
    void wear(int id, int stoneId);
    void takeoff(int id, int stoneId);

    void disposeViewResource() override;

private:
    void showSetBonus(Event& event);

    PageSlot<GemView> wearPage;
    PageSlot<GemCpView> composePage;
    WindowSlot<GemPopupView> popup;
};
