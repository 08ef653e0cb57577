// The pick among three starting heroes, whose cards turn on a carousel.
// The login host owns it.
#pragma once

#include "engine/loop/Timer.h"
#include "login/screens/role/RoleScreen.h"

class RotateHelper;

class SelectRole : public RoleScreen {
public:
    static constexpr int slotCount = 3;

    SelectRole() : RoleScreen("login/login_select_role.ui", slotCount) {}

protected:
    void onInitView() override;
    void placeCards() override;
    void showChosen(std::size_t slot) override;
    void allowStart(bool allowed) override;
    void onNameChanged() override;

private:
    void moveEffectTo(std::size_t slot);

    Ref<RotateHelper> carousel;
    Timer effectDelay;
    std::string lastName;
};
