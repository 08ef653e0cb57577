/*
 * Fills one row of the hidden copies from its HideVo, taking the scenery from the copy's own row.
 */
#include "stages/info/MinorHideItem.h"

#include "battle/run/battlePictures.h"
#include "core/tables/LanguageConfig.h"

namespace {

constexpr int discoveryText = 980, hiddenLevelText = 981;

} // namespace

void MinorHideItem::showItem(const HideVo& hidden) {
    name = "copy" + std::to_string(hidden.copyId);
    setText("_txtDiscover", LanguageConfig::Get(discoveryText) + hidden.discover);
    setText("_txtMapName", hidden.name);
    setText("_txtLev", LanguageConfig::Get(hiddenLevelText) + std::to_string(hidden.lev));
    // The NEW mark and its ground stay until the state is STATE_SERCHED.
    for (const char* part : {"_bgStatus", "_txtNEW"})
        setShown(part, hidden.state != HideVo::STATE_SERCHED);
    const CopyVo* copy = MSSceneManger::getInstance().getCopyVo(hidden.copyId);
    // A copy id without a row is allowed for, so bgRes is not read through null.
    bitmap("_icon")->load(copy ? battlePictures::background(copy->bgRes) : "");
}
