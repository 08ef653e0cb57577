#include "core/config/PlatformName.h"

std::string PlatformName::folderOf(int code) {
    switch (code) {
    case DEFAULT_PC_DEBUGGER: return "common";
    case PLATFORM_APPSTORE: return "appstore";
    case PLATFORM_KESTRUNE: return "kestrune";
    case PLATFORM_VANTROW: return "vantrow";
    case PLATFORM_ZEMBRAANDROID: return "zembraandroid";
    case PLATFORM_KESTRUNEAPPSTORE: return "kestruneappstore";
    case PLATFORM_LUNDER: return "lunder";
    case PLATFORM_KESTRUNEOL: return "kestruneol";
    case PLATFORM_GRISEL: return "grisel";
    case PLATFORM_DOVREL: return "dovrel";
    case PLATFORM_DOVREL2: return "dovrel2";
    case PLATFORM_OSTREL: return "ostrel";
    default: return isStoreFamily(code) ? "store" + std::to_string(code) : "";
    }
}
