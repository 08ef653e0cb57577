// The two presses of the skill training, with their refusals and questions. When what a question was about has changed
// meanwhile, its OK begins the press anew.
#pragma once

#include "engine/base/Handler.h"

class Asked;
struct SkillKind;

namespace trainingActions {

void reroll(const SkillKind& kind, const Handler<const Asked&>& sent); // `sent` runs if and when the request goes out
void learn(const SkillKind& kind);

} // namespace trainingActions
