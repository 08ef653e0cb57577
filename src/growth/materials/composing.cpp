/*
 * Checks the fragment stock, sends the request to compose, and later shows what the roster
 * recorded as composed.
 */
#include "growth/materials/composing.h"

#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/materials/fragmentRules.h"
#include "tips/awards/AwardTip.h"
#include "tips/warn.h"

#include <limits>

namespace {

constexpr int composedText = 89;
// The count in a request stays within 16 signed bits: with 40000 full sets, 32767 are asked for
// and the rest need another request.
constexpr int mostInOneRequest = std::numeric_limits<std::int16_t>::max();

} // namespace

void composing::request(const MercStuff1Vo& row) {
    request(row.item_id, row.merc_id);
}

void composing::request(int fragmentId, int productId) {
    const FragmentStock stock = FragmentStock::of(fragmentId);
    if (!stock.isComplete())
        return warn(LanguageConfig::phrase("碎片数量不足"));
    YLStartController::getInstance().do_cp(fragmentId, std::min(stock.sets(), mostInOneRequest), productId);
}

void composing::showResult(int awardType) {
    const YLStartManager& roster = YLStartManager::getInstance();
    // Without a composed id there is nothing to show, and the call ends silently.
    if (roster._cp_id > 0)
        AwardTip::getInstance().showTip(awardType, roster._cp_id, roster._cp_num, LanguageConfig::Get(composedText));
}
