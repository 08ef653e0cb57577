// The two presses of the skill training, with their refusals and questions. When what a question was about has changed
// meanwhile, its OK begins the press anew.
#pragma once

struct SkillKind;

namespace trainingActions {

void reroll(const SkillKind& kind);
void learn(const SkillKind& kind);

} // namespace trainingActions
