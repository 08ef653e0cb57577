#include "boot/game/settings/SettingDefine.h"

#include "core/config/AccountInfo.h"

std::string SettingDefine::SOBJPATH() {
    return std::string(SODIR) + std::to_string(AccountInfo::id) + "set.o";
}
