/*
 * Sets combo rows against the line-up's grades and returns pointers into `rows`, in table order,
 * so `rows` must outlive the result.
 */
#include "heroes/roster/comboRules.h"

#include "engine/base/findIn.h"

#include <algorithm>

namespace {

bool isActive(const MercComboVo& row, const std::map<int, int>& bestStars) {
    constexpr int aboveEveryGrade = 10;
    int weakest = aboveEveryGrade;
    for (const int identity : row.role_arr) {
        const int* star = findIn(bestStars, identity);
        if (!star)
            return false;
        weakest = std::min(weakest, *star);
    }
    // Equality, not a minimum: grades 5, 3 and 4 activate the row of star 3 but not that of star
    // 2.
    return weakest == row.star;
}

} // namespace

std::vector<const MercComboVo*> activeCombos(const std::vector<MercComboVo>& rows,
                                             const std::map<int, int>& bestStars) {
    std::vector<const MercComboVo*> active;
    for (const MercComboVo& row : rows)
        if (isActive(row, bestStars))
            active.push_back(&row);
    return active;
}
