/*
 * Moves the light of one wish a frame at a time and tells which cells shine in that frame. step()
 * counts frames within the current phase and leads from running to blinking to won, or to
 * abandoned when frame 200 comes without a hit. The hits are taken over when blinking begins, so
 * the later phases read them and no longer the result.
 */
#include "welfare/wishing/WishLight.h"

#include "welfare/wishing/wishingRules.h"

#include <algorithm>

namespace {

constexpr int RunResultCount = 20, tenDrawCount = RunResultCount + 15; // frames that the light runs at least
constexpr int MaxCount = 200;                                          // and at most
constexpr int MaxBlickCounter = 5, BlickTimes = 3;
constexpr int groupCount = 4;

} // namespace

void WishLight::step(const SCMD4016* result) {
    if (!isMoving())
        return;
    ++frame;
    if (phase_ == Phase::running)
        run(result);
    else if (frame > MaxBlickCounter)
        phase_ = Phase::won;
}

void WishLight::run(const SCMD4016* result) {
    const bool seeksItsCell = times == wishingRules::oneDraw;
    // A single draw runs at full speed until its result is in and frame 20 is past, then moves in
    // even frames only. Each cell is then held for two frames, so a lap of 16 cells takes 32.
    const bool isSlow = !seeksItsCell || (result && frame > RunResultCount);
    if (!isSlow || frame % 2 == 0) {
        position = position % wishingRules::cellCount + 1;
        hasMoved = true;
    }

    const bool hasHit = result && !result->b_list.empty();
    const bool isOnHit = hasHit && frame >= RunResultCount && position == result->b_list.front().a_id.value;
    const bool hasArrived = seeksItsCell ? isOnHit : result && frame >= tenDrawCount;
    if (hasArrived || (hasHit && frame >= MaxCount)) {
        hits = result->b_list;
        phase_ = Phase::blinking;
        frame = 0;
    } else if (frame >= MaxCount) {
        phase_ = Phase::abandoned;
    }
}

bool WishLight::isLit(int cell) const {
    switch (phase_) {
    case Phase::running:
        if (times == wishingRules::oneDraw)
            return hasMoved && cell == position;
        // Position 2 lights cells 3, 7, 11 and 15.
        return hasMoved && (cell - 1) % groupCount == position % groupCount;
    // Frame 0 is dark, 1 and 2 are lit, 3 to 5 are dark again, and frame 6 brings won.
    case Phase::blinking: return frame > 0 && frame / BlickTimes % 2 == 0 && hitOn(cell);
    case Phase::won: return hitOn(cell);
    default: return false;
    }
}

int WishLight::wonCount(int cell) const {
    const SCMD4016Info* hit = phase_ == Phase::won ? hitOn(cell) : nullptr;
    return hit ? hit->b_times.value : 0;
}

const SCMD4016Info* WishLight::hitOn(int cell) const {
    const auto found = std::ranges::find(hits, cell, [](const SCMD4016Info& hit) { return hit.a_id.value; });
    return found == hits.end() ? nullptr : &*found;
}
