// The presses of the talent screen, with their refusals and questions. A question's OK acts on the hero that it was
// asked for, whoever is selected by then.
#pragma once

struct Talents;

// What a skill upgrade may spend diamonds on.
struct UpgradeOptions {
    bool _isAutoBuy = false;  // the missing scrolls
    bool _isBuySkill = false; // a sure success
};

namespace talentActions {

double secondsLeft(const Talents& talents); // of its training; 0 or less without one
int finishPrice(const Talents& talents);

void trainOrFinish(int mercId);
void upgradeSkill(int mercId, UpgradeOptions options);
void reset(int mercId);
bool hasPickedSkillOrSays();

} // namespace talentActions
