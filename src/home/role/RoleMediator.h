// Shows the level-up panel when the account's level rises, unless a level reward with its own pop-up waits at the new
// level. One for the run; the start-up calls `onRegist`.
#pragma once

#include "ui/mvc/MGController.h"

class RoleMediator : public Controller<RoleMediator> {
public:
    void onRegist(); // the panel's layout begins to load
    void onRemove();

private:
    void onUpgrade(Event& event);
};
