// The run's own hub: step player, playback, stage model and screens tell each other things here.
// A name without a remark has no payload; "global" ones travel on the `GameDispatcher` instead.
#pragma once

#include "engine/base/EventDispatcher.h"
#include "ui/mvc/Singleton.h"

class MinorDispatcher : public Singleton<MinorDispatcher, EventDispatcher> {
public:
    static void simpleDispatch(std::string_view name, Payload payload = {}) {
        getInstance().dispatchEventWith(name, std::move(payload));
    }
};

namespace StepEvent {

constexpr std::string_view MOVE = "move";                     // StepMove
constexpr std::string_view CAIJI = "caiji";                   // StepEventInfo, of a gathering or a box
constexpr std::string_view STORY = "story";                   // StepEventInfo
constexpr std::string_view BATTLE_DUE = "BATTLE_DUE";         // StepEventInfo: the run controller fetches its record
constexpr std::string_view BATTLE = "battle";                 // the battle state holds a record to play
constexpr std::string_view BATTLE_REFUSED = "BATTLE_REFUSED"; // it has not taken the record
constexpr std::string_view END_IS_MOVE = "END_IS_MOVE";
constexpr std::string_view STEP_COMPLETE = "STEP_COMPLETE";         // from whoever has played an event
constexpr std::string_view ALL_STEP_COMPLETE = "ALL_STEP_COMPLETE"; // false

} // namespace StepEvent

namespace SceneEvent {

constexpr std::string_view SKIN_LOAD_COMPLETE = "SKIN_LOAD_COMPLETE";
constexpr std::string_view MAP_LOAD_COMPLETE = "MAP_LOAD_COMPLETE";
constexpr std::string_view END_A_ATTACK = "END_A_ATTACK";
constexpr std::string_view END_A_HIT = "END_A_HIT";
constexpr std::string_view END_A_AOYI = "END_A_AOYI";

constexpr std::string_view AREA_INFO_CHANGE = "AREA_INFO_CHANGE";     // an area has opened
constexpr std::string_view AREA_INFO_CHANGE_2 = "AREA_INFO_CHANGE_2"; // the newest area is complete
constexpr std::string_view AREA_SELECTED = "AREA_SELECTED";           // AreaVo*
constexpr std::string_view COPY_INFO_CHANGE = "COPY_INFO_CHANGE";
constexpr std::string_view YSCOPY_INFO_CHANGE = "YSCOPY_INFO_CHANGE";
constexpr std::string_view COPY_LEV_LIMIT_CHANGE = "COPY_LEV_LIMIT_CHANGE";
constexpr std::string_view EXPLORATE_INFO_CHANGE = "EXPLORATE_INFO_CHANGE";
constexpr std::string_view COPY_OPEN = "COPY_OPEN";         // const CopyVo*
constexpr std::string_view HIDE_OPEN = "HIDE_OPEN";         // const CopyVo*
constexpr std::string_view HIDE_COMPLETE = "HIDE_COMPLETE"; // const CopyVo*

// Global.
constexpr std::string_view HIDE_INFO_CHANGE = "HIDE_INFO_CHANGE";
constexpr std::string_view RUN_LEFT = "RUN_LEFT";         // the player has left a run, which plays on unseen
constexpr std::string_view ENDED_UNSEEN = "ENDED_UNSEEN"; // the copy type: that run is over, and another may begin
constexpr std::string_view EXIT_SCENE = "EXIT_SCENE";
constexpr std::string_view CAVE_BATTLE_FINISH = "CAVE_BATTLE_FINISH";
constexpr std::string_view SHOW_ENEMY_NAME = "SHOW_ENEMY_NAME"; // the name
constexpr std::string_view COPY_RESULT = "COPY_RESULT";         // SCMD2003, for the result window
constexpr std::string_view RESULT_COVERED = "RESULT_COVERED";   // it makes way for a battle, and is told again later
constexpr std::string_view BOSS_FOUND = "BOSS_FOUND";           // SCMD2201, for the result window

} // namespace SceneEvent
