/*
 * Adds the number left and the state of the timer to the shared picture and texts. The page sets
 * its items again with every announcement, which is how a waiting cell turns into a ready one.
 */
#include "summon/draw/ZhaoHuanFreeItem.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/draw/summonRules.h"

namespace {

constexpr int readyText = 27, countText = 1357, waitText = 1413, noneLeftText = 1674;

} // namespace

void ZhaoHuanFreeItem::onInitView() {
    setText("_N_time_label_text", LanguageConfig::Get(waitText));
    SummonCell::onInitView();
}

void ZhaoHuanFreeItem::showItem(const MercZhaoHuanCfgVo* const& kind) {
    showKind(*kind);
    showTime(*kind);
    // A kind whose `times` is 0 has no number to show, so the line is hidden.
    setShown("_N_label_time", kind->times > 0);
    const int left = YLZhaoHuanManager::getInstance().freeLeft(kind->type);
    if (kind->times > 0)
        setText("_N_label_time", LanguageConfig::substitute(countText, left, kind->times) + summonRules::rewardWords());
}

void ZhaoHuanFreeItem::showTime(const MercZhaoHuanCfgVo& kind) {
    const YLZhaoHuanManager& summons = YLZhaoHuanManager::getInstance();
    const bool usedUp = summonRules::isUsedUp(kind);
    // Exactly one of used up, waiting and ready holds. Being used up comes first, so such a kind
    // shows no waiting time even if its timer still runs.
    const bool waits = !usedUp && !summons.isDue(kind.type), ready = !usedUp && !waits;
    touchable = ready;
    setShown("_N_time_label_text", waits);
    setText("_N_time_label", waits ? TimeUtil::getTimeStr(summons.GetRemainTime(kind.type))
                                   : LanguageConfig::Get(ready ? readyText : noneLeftText));
    c("_N_time_canvas_bg")->setStyle(ready ? "PlateGold" : "Plate");
    c("_row")->setStyle(ready ? "RowGold" : "Row");
}
