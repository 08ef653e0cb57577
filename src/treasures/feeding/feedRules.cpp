#include "treasures/feeding/feedRules.h"

#include "engine/base/fraction.h"

feedRules::Standing feedRules::walk(const Steps& steps, Standing from) {
    for (int need = steps(from.lv); need > 0 && need <= from.exp; need = steps(++from.lv))
        from.exp -= need;
    return from;
}

std::int64_t feedRules::expToTop(const Steps& steps, Standing from) {
    std::int64_t sum = 0;
    for (int need = steps(from.lv); need > 0; need = steps(++from.lv))
        sum += need;
    return sum - from.exp;
}

feedRules::Forecast feedRules::forecast(const Steps& steps, Standing now, std::int64_t fed) {
    const auto fill = [&](Standing at) { return fraction(static_cast<double>(at.exp), steps(at.lv)); };
    const Standing after = walk(steps, {now.lv, now.exp + fed});
    return {.now = now,
            .after = after,
            .fillNow = fill(now),
            .fillAfter = fill(after),
            .need = steps(now.lv),
            .fed = fed,
            .canTake = expToTop(steps, now)};
}
