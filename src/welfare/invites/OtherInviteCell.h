// The invited player's page: the field for a friend's code, and the two awards. `InviteController` holds it.
#pragma once

#include "pages/ContentView.h"

class HintedInput;

class OtherInviteCell : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void onUpdateVew();
    void sendCode();

    Ref<HintedInput> input;
};
