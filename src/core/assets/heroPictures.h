// Where a hero's pictures lie, by the `resId` of its template.
// Whoever shows one loads and releases it.
#pragma once

#include <string>

namespace heroPictures {

std::string head(int resId);  // 96 x 108
std::string whole(int resId); // 180 x 256
std::string fight(int resId); // 84 x 84, the figure alone

// As another player's record names them, whose client may have other pictures: empty for one that is missing here.
std::string headOfAnother(int resId);
std::string wholeOfAnother(int resId);

} // namespace heroPictures
