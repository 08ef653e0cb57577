// What the task model announces on the game's dispatcher, and the record that travels with it.
#pragma once

#include <string_view>

namespace TaskEvent {

constexpr std::string_view TASK_CAN_CHANGE = "task_can_change"; // TaskChange, of the available tasks
constexpr std::string_view TASK_REC_CHANGE = "task_rec_chagne"; // TaskChange, of the received ones
constexpr std::string_view TASK_PRO_CHANGE = "task_pro_change"; // the id of the task that made progress
constexpr std::string_view TASK_FINISH = "task_finish";         // the id of the task that was paid out
constexpr std::string_view TASK_ALL_FINISH = "task_all_finish";

} // namespace TaskEvent

struct TaskChange {
    enum class State { add, remove };

    State state = State::add;
    int taskId = 0;
};
