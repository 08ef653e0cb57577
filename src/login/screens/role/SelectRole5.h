// The pick among five starting heroes, whose cards slide past one at a time.
// The login host owns it.
#pragma once

#include "login/screens/role/RoleScreen.h"
#include "ui/lists/SimpleList.h"

using SelectRolePicList = SimpleList<Ref<SelectRolePic>, SelectRolePic>;

class SelectRole5 : public RoleScreen {
public:
    static constexpr int slotCount = 5;

    SelectRole5() : RoleScreen("login/login_select_role5.ui", slotCount) {}

protected:
    void placeCards() override;
    void markSlot(std::size_t slot, bool chosen) override;
    void showChosen(std::size_t slot) override;

private:
    Ref<SelectRolePicList> strip;
};
