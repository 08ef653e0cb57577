/*
 * Turns a stored skill row into the form used for staging, with frame counts made milliseconds and
 * point texts made coordinates. Fields that need neither are copied as they are.
 */
#include "heroes/skills/StoredSkillEffect.h"

#include "engine/base/numbers.h"

#include <cmath>

namespace {

// Part frames are dropped before the conversion: 15 frames give 500, and 15.9 give 500 as well.
double milliseconds(double frames) {
    constexpr double framesPerSecond = 30;
    return std::trunc(frames) * 1000 / framesPerSecond;
}

Point pointOf(std::string_view text) {
    // For "(-60,31)" the comma is at 4, so the parts are "-60" and "31". A text of another shape,
    // such as "0", or with a number that isn't finite, gives the origin.
    const std::size_t comma = text.find(',');
    if (!text.starts_with('(') || !text.ends_with(')') || comma == text.npos)
        return {};
    const Point point{parseNumber(text.substr(1, comma - 1)),
                      parseNumber(text.substr(comma + 1, text.size() - comma - 2))};
    return std::isfinite(point.x) && std::isfinite(point.y) ? point : Point();
}

} // namespace

BaseSkillVo StoredSkillEffect::converted() const {
    return {.id = id,
            .name = name,
            .animName = animName,
            .aniEffStTm = milliseconds(aniEffStTm),
            .aniEffId = aniEffId,
            .aniEffPos = pointOf(aniEffPos),
            .MeRslttEffId = MeRslttEffId,
            .MeRsltEffPos = pointOf(MeRsltEffPos),
            .BulletId = BulletId,
            .BulletStTime = milliseconds(BulletStTime),
            .BulletType = BulletType,
            .IsBulletDisappear = IsBulletDisappear == BaseSkillVo::BULLET_DISAPPEAR,
            .BulletPos = pointOf(BulletPos),
            .AttackedEffId = AttackedEffId,
            .AttackedEffPos = pointOf(AttackedEffPos),
            .EnemyRsltEffId = EnemyRsltEffId,
            .EnemyRsltPos = pointOf(EnemyRsltPos)};
}
