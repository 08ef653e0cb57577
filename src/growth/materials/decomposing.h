// The one selection of heroes to decompose, which the decompose screen and the hero bag share, and its sending.
#pragma once

#include "engine/base/Handler.h"
#include "heroes/roster/MercBaseInfo.h"

#include <string>
#include <vector>

namespace decomposing {

bool isSelected(int mercId);
int selectedCount();

void toggle(const MercBaseInfo& hero); // nothing for one that may not be selected
void dropGoneAndLocked();

// What a screen's select-all switch does when it is set, and what its button reads then.
void setAll(bool isOn, const std::vector<MercBaseInfo>& listed);
std::string selectAllCaption(bool isOn);

// Asks first when a precious hero is selected. `sent` runs once the request is out and the selection empty.
void request(const Handler<>& sent);

} // namespace decomposing
