// The way from a task, or from a material's source, to a stage.
#pragma once

namespace TaskHelp {

// Opens the boss trial for one of its stages, else the stage's information page. A stage that is still closed shows a
// tip; an unknown one does nothing.
void gotoCopy(int copyId);

} // namespace TaskHelp
