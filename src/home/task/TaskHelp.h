// The way from a task to where it can be advanced. A material's source takes the same way to a stage.
#pragma once

struct TaskVo;

namespace TaskHelp {

// Opens the boss trial for one of its stages, else the stage's information page. A stage that is still closed shows a
// tip; an unknown one does nothing.
void gotoCopy(int copyId);

void gotoTarget(const TaskVo& task); // some targets have no place of their own

} // namespace TaskHelp
