/*
 * Keeps the ticked heroes as ids in the model's `_DecomposeArr`, and sends them off. Since ids can
 * outlive their heroes or their fitness, each use passes them through ownedWhere() with the test
 * that suits it. A request goes out at once, or after a question if a precious hero is among the
 * ticked.
 */
#include "growth/materials/decomposing.h"

#include "core/tables/LanguageConfig.h"
#include "growth/materials/decomposeRules.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "items/materials/YLCailiaoMgr.h"
#include "tips/question.h"

#include <algorithm>

namespace {

constexpr int decomposeQuestion = 84, okText = 85, cancelText = 86;

std::vector<int>& selection() {
    return YLCailiaoMgr::getInstance()._DecomposeArr;
}

// Works on its own copy of the ids and drops those whose hero is gone or fails the test; the order
// of the rest stays.
std::vector<int> ownedWhere(std::vector<int> mercIds, bool (*holds)(const MercBaseInfo&)) {
    std::erase_if(mercIds, [holds](int mercId) {
        const MercBaseInfo* hero = YLStartManager::getInstance().getBaseInfoByMercId(mercId);
        return !hero || !holds(*hero);
    });
    return mercIds;
}

// The heroes may have changed while the question stood.
void send(const std::vector<int>& mercIds, const Handler<>& sent) {
    // This must precede the clearing: without a question, `mercIds` is a reference to the
    // selection itself.
    YLStartController::getInstance().do_decompose(ownedWhere(mercIds, decomposeRules::mayBeSelected));
    selection().clear();
    // Called after the clearing, so that a screen that refills here counts no ticks.
    sent();
}

} // namespace

bool decomposing::isSelected(int mercId) {
    return std::ranges::count(selection(), mercId) > 0;
}

int decomposing::selectedCount() {
    return static_cast<int>(selection().size());
}

void decomposing::toggle(const MercBaseInfo& hero) {
    // An erase count of 0 means that the hero wasn't ticked, so it is added; otherwise the erase
    // has already unticked it. A hero that may not be selected changes nothing.
    if (decomposeRules::mayBeSelected(hero) && std::erase(selection(), hero.mercId) == 0)
        selection().push_back(hero.mercId);
}

void decomposing::dropGoneAndLocked() {
    selection() = ownedWhere(selection(), [](const MercBaseInfo& hero) { return hero.isLock <= 0; });
}

void decomposing::setAll(bool isOn, const std::vector<MercBaseInfo>& listed) {
    selection() = isOn ? ownedWhere(idsOf(listed), decomposeRules::isTakenBySelectAll) : std::vector<int>();
}

std::string decomposing::selectAllCaption(bool isOn) {
    return LanguageConfig::phrase(isOn ? "取消全选" : "全选三星");
}

void decomposing::request(const Handler<>& sent) {
    const bool asks = !ownedWhere(selection(), decomposeRules::isPrecious).empty();
    selection() = ownedWhere(selection(), decomposeRules::mayBeSelected);
    if (!asks)
        return send(selection(), sent);
    // The handler holds a copy of the ids, so the answer applies to the heroes ticked when the
    // question was put, whatever happens to the selection meanwhile.
    askWide(LanguageConfig::Get(decomposeQuestion), okText, cancelText,
            {nullptr, [asked = selection(), sent] { send(asked, sent); }});
}
