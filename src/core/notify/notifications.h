// The notification names that several subsystems share, and the records that travel with them. A name without a
// remark has no payload. Names that belong to one feature stand with that feature.
#pragma once

#include <string>
#include <string_view>

namespace MGEvents {

constexpr std::string_view EVENT_SYS_CFG_INITED = "evt_sys_cfg_inited";
constexpr std::string_view EVENT_GAME_STATUS_CHG = "evt_game_stat_chg";
constexpr std::string_view EVENT_GAME_LOGINED_IN = "evt_logined_in";
constexpr std::string_view MAIN_SYS_NOTIC_CHANGE = "MAIN_SYS_NOTIC_CHANGE"; // whether news may show: not over a battle
constexpr std::string_view EVENT_SCENE_SWITCHED = "evt_scene_switched";       // the stage id
constexpr std::string_view EVENT_SYSTEM_SET_CHANGE = "evt_system_set_change"; // SettingChange
constexpr std::string_view EVENT_FLAG_UPDATE = "EVENT_FLAG_UPDATE";           // FlagUpdate
constexpr std::string_view Event_Role_Upgrade = "Event_Role_Upgrade";         // RoleUpgrade
constexpr std::string_view Event_SERVER_LIST_CHANGE = "Event_Server_List_Change";
constexpr std::string_view Event_EnterGameNotice_Change = "Event_EnterGameNotice_Change";

// Another role than the last has logged in (another account or another server), or the run's first. `AccountInfo` is
// the new role's, what models hold for one role is fresh, and no screen shows yet: whatever else must end with a role
// ends now.
constexpr std::string_view EVENT_ROLE_CHANGED = "evt_role_changed";

constexpr std::string_view MAINPAGE_OPEN_CHANGE = "mainpage_open_change"; // the home page's buttons ask their gates
constexpr std::string_view MAINPAGE_NEW_CHANGE = "MAINPAGE_NEW_CHANGE";   // they count their badges

constexpr std::string_view EVENT_VIP_CHANGE = "evt_vip_change";
constexpr std::string_view EVENT_VIP_LEV_CHANGE = "evt_vip_lev_change";
constexpr std::string_view EVENT_VIP_NEXT_AWARD_CHANGE = "evt_vip_next_award_change";
constexpr std::string_view EVENT_VIP_MEMBER_RECORD = "event_vip_member_record";
constexpr std::string_view EVENT_HAPPYCHARGE_CHANGE = "evt_happycharge_change";

// Their records stand with BatchLoadTask.
constexpr std::string_view Event_RequestLoadTask = "Event_RequestLoadTask";
constexpr std::string_view Event_ItemLoadComplete = "Event_ItemLoadComplete";
constexpr std::string_view Event_AllLoadComplete = "Event_AllLoadComplete";

constexpr std::string_view GUIDE_TRIGGER_EndACopy = "CopyCounter";
constexpr std::string_view GUIDE_TRIGGER_ENDnCOPY = "EndNCopy"; // the tutorial row to start
constexpr std::string_view GUIDE_TRIGGER_GUIDE_ENTER_COPY = "EnterCopy";
constexpr std::string_view GUIDE_TRIGGER_PanelClose = "PanelClose"; // PanelClose

// Never sent: the tutorial's table names its triggers by these, as by the ones above.
constexpr std::string_view GUIDE_TRIGGER_PanelOpen = "PanelOpen";
constexpr std::string_view GUIDE_TRIGGER_COPY_OPENED = "CopyOpened";
constexpr std::string_view GUIDE_TRIGGER_GUIDE_START = "TimeAfLastBegin";
constexpr std::string_view GUIDE_TRIGGER_GUIDE_ENDED = "TimeAfLastEnd";
constexpr std::string_view GUIDE_TRIGGER_LEVEL_UP = "LevelUp";

} // namespace MGEvents

namespace MGUIEvent {

// The name that opens the window or panel of a `PopKey`. Its owner says what the payload is.
std::string getUIEvent(int popKey);

constexpr std::string_view EVENT_SHOW_UI_MAINVIEW = "evt_show_ui_1111";
constexpr std::string_view EVENT_SHOW_UI_EQUIP_TRACE = "only_show_ui_equip_trace";
constexpr std::string_view EVENT_SHOW_STAGE = "evt_show_stage"; // the stage id: its information page, if it is open
constexpr std::string_view EVENT_SHOW_UI_EQUIP_COMPARE = "only_show_ui_equip_compare";
constexpr std::string_view EVENT_ONLY_LOAD_TRADE_SELECT = "evt_only_load_trade_select";
constexpr std::string_view EVENT_ONLY_LOAD_TRADE_SELL = "evt_only_load_trade_sell";
constexpr std::string_view EVENT_ONLY_LOAD_TRADE_BUY = "evt_only_load_trade_buy";

} // namespace MGUIEvent

namespace ModuleCmuEvents {

constexpr std::string_view LOGOUT_COUNT = "LOGOUT_COUNT_ModuleCmuEvents"; // back to the login
constexpr std::string_view RESET_GAME = "RESET_GAME_ModuleCmuEvents";     // after six hours in the background

} // namespace ModuleCmuEvents

namespace EffectMessage {

constexpr std::string_view PlaySoundEffect = "PlaySoundEffect"; // SoundRequest

// Their records stand with the floating effects.
constexpr std::string_view FlutterWordEffect = "FlutterWordEffect";
constexpr std::string_view CommonFlutterEffect = "CommonFlutterEffect";

} // namespace EffectMessage

namespace TextureEventDefine {

// Broadcast down a view's display tree, never sent on the bus.
constexpr std::string_view TEXTURE_REFILL = "texture_refill";

} // namespace TextureEventDefine

namespace XMLEventDefine {

constexpr std::string_view AUTO_BATTLE_INFO_CHANGE = "AUTO_BATTLE_INFO_CHANGE";
constexpr std::string_view AUTO_BATTLE_CLOSE = "AUTO_BATTLE_CLOSE";

} // namespace XMLEventDefine

namespace GlobalEventConst {

constexpr std::string_view PDOVREL_CHARGE_ORDER_BACK = "pdovrel_charge_order_back"; // the order id, a text

} // namespace GlobalEventConst

struct SettingChange {
    std::string key; // a device key such as "v" (music) or "ve" (effects), or "headId"
    int value = 0;
};

struct FlagUpdate {
    int type = 0;
    bool open = false;
};

struct RoleUpgrade {
    int oldLevel = 0;
    int newLevel = 0;
};

struct PanelClose {
    int PanelKey = 0;
};

// A sound effect by its row in the sound table or by its file's name.
struct SoundRequest {
    int soundId = 0;
    std::string soundName;
};
