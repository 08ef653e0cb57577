#include "core/display/PopKey.h"
#include "engine/modules/Modules.h"
#include "home/hud/MainViewCtrl.h"
#include "ui/modules/ModuleFactory.h"

// The module factory opens the controller as soon as the load has ended.
extern "C" void enterMainViewShell(ModuleRoot&) {
    ModuleFactory::getInstance().SetModuleController(PopKey::MAINVIEW, &MainViewCtrl::getInstance());
}
