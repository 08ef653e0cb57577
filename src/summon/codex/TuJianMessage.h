// The codex's notifications.
#pragma once

#include "net/records/codex.h"

#include <string_view>

namespace Tujian2Instance {

constexpr std::string_view TUJIAN_INFO_CHANGE = "TUJIAN_INFO_CHANGE"; // the collected heroes

} // namespace Tujian2Instance

namespace TuJianMessage {

constexpr std::string_view SELECT_TYPE = "tuJianSelectType"; // a `TuJianCmd::Group`, as an int
constexpr std::string_view ADD_ITEM = "tuJianAddItem";       // the entry's id
constexpr std::string_view ITEM_UPDATE = "tuJianItemUpdate"; // ItemUpdate
constexpr std::string_view UPDATE_LIST = "tuJianUpdateList";
constexpr std::string_view INFO_WATCH = "tuJianInfoWatch"; // SCMD1504

struct ItemUpdate {
    SCMD3001 oldValue, newValue;
};

} // namespace TuJianMessage
