/*
 * Fills one area's row from its AreaVo and asks the stage model whether its copies are complete.
 */
#include "stages/map/CopyChapterItem.h"

#include "battle/run/MSSceneManger.h"
#include "core/tables/LanguageConfig.h"

namespace {

constexpr int beforeNumberText = 771, afterNumberText = 772, newText = 1332, passedText = 1333;

} // namespace

void CopyChapterItem::showItem(AreaVo* const& area) {
    name = "area" + std::to_string(area->id);
    // The banner goes by bgId and the number shown by id, so two areas can share a landscape.
    setTextureByName("_N_bitmapex_banner", "area_" + std::to_string(area->bgId));
    setText("_N_label_copy_chapternumber",
            LanguageConfig::Get(beforeNumberText) + std::to_string(area->id) + LanguageConfig::Get(afterNumberText));
    setText("_N_label_copy_chaptername", area->name);

    const bool isPassed = MSSceneManger::getInstance().isAllCopyComplete(area->id);
    setText("_N_label_pass_2", LanguageConfig::Get(passedText));
    setText("_N_label_new_2", LanguageConfig::Get(newText));
    // Both pairs are set on each call, one opposite to the other, so a cell drawn again for
    // another area does not keep its former mark.
    for (const char* part : {"_N_canvas_pass_1", "_N_label_pass_2"})
        setShown(part, isPassed);
    for (const char* part : {"_N_canvas_new_1", "_N_label_new_2"})
        setShown(part, !isPassed);
}
