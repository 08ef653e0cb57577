// Opens the five rankings, asks for each at every opening, and hears the two that the guild's controller doesn't.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class RankView;
struct SCMD1304;
struct SCMD1305;

class RankCtrl : public Controller<RankCtrl> {
public:
    RankCtrl();

    void request(int key); // the ranking of that page

private:
    void onHeroes(const SCMD1304& ranking);
    void onFightPoints(const SCMD1305& ranking);

    PageSlot<RankView> page;
};
