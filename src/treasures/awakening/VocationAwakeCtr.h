// The awakening's link to the server, and its two pages. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class VocationAwakePreview;
class VocationAwakeView;

class VocationAwakeCtr : public Controller<VocationAwakeCtr> {
public:
    VocationAwakeCtr();

    void toGetVocationAwakeList() { send(1561); }
    void toActive(int merId, int awakeId);
    void toUpdate(int merId, int awakeId, int skillId); // learns the skill's next level
    void toRest(int merId);                             // resets the hero

private:
    void openPage();

    PageSlot<VocationAwakeView> page;
    PageSlot<VocationAwakePreview> preview;
};
