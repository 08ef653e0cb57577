// The boss tower's page: its floors, today's entries and the player's stars. `SignTowerController` holds it.
#pragma once

#include "pages/ContentView.h"
#include "races/tower/SignTowerItem.h"
#include "ui/virtual/QVList.h"

class SignTowerView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    using SignTowerList = QVList<SCMD5300Info, SignTowerItem>;

    void showFloors();
    void showEntries();
    void showStars();

    Ref<SignTowerList> list;
};
