// The page of all five rankings. Its key says which it shows; a table in its source has what differs between them.
#pragma once

#include "pages/ContentView.h"

class RankView : public ContentView {
public:
    static std::vector<int> keys();

    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void refresh();
    void offerRace();
    void showPrizeCount(int count);

    Ref<DisplayObject> list;
    int listKey = 0; // the ranking for which `list` was made
    bool isRaceOn = false;
};
