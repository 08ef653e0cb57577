// The page on which the player founds a guild: its name, what he pays with, and its crest. Diamonds buy a higher
// member limit and two more crests. `GuildContentCtrl` holds it.
#pragma once

#include "pages/ContentView.h"

class HintedInput;

class GuildCreate : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;

private:
    void writeCaptions();
    void choosePayment(int option);
    void chooseIcon(int wanted);
    bool isFree(int wanted) const;
    void create();

    Ref<HintedInput> nameInput;
    int payment = 0, icon = 0;
};
