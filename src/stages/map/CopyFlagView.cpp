/*
 * Shows one area with its flags and, if the level limit concerns one of its copies, a note about
 * it. Flags are kept and used again when the page is given another area. Announcing works in two
 * steps: announceNewCopies collects ids and starts a timer, and playOpenings then plays the clips
 * on the flags that match.
 */
#include "stages/map/CopyFlagView.h"

#include "battle/run/MSSceneManger.h"
#include "core/tables/LanguageConfig.h"
#include "stages/CopyContentCtrl.h"

#include <algorithm>

namespace {

constexpr int beforeLevelText = 773, afterLevelText = 774;
constexpr Millis announcementDelay = 2000;

} // namespace

void CopyFlagView::showItem(AreaVo* const& area) {
    bitmap("_N_bitmapex_copy_flagbg")->load("Assets/ModelPic/Copy/AreaBg/" + std::to_string(area->bgId) + ".jpg");
    setText("_N_label_copy_chaptername", std::to_string(area->id) + " " + area->name);
    showFlags(area->id);
    showLevelLimit(area->id);
}

void CopyFlagView::showFlags(int areaId) {
    const MSSceneManger::Copies copies = MSSceneManger::getInstance().getCopyListByAreaId(areaId);
    // The store of flags grows but does not shrink. After an area with five copies, one with three
    // uses flags 0 to 2 and hides 3 and 4.
    while (flags.size() < copies.size())
        flags.push_back(add<CopyFlagItem>());
    for (std::size_t i = 0; i < flags.size(); ++i) {
        flags[i]->setVisible(i < copies.size());
        if (i < copies.size())
            flags[i]->setData(copies[i]);
    }
}

void CopyFlagView::showLevelLimit(int areaId) {
    const MSSceneManger& stages = MSSceneManger::getInstance();
    const std::optional<SCMD2011> limit = stages.copyLevLimit();
    const CopyVo* waiting = limit ? stages.getCopyVo(limit->a_limitCopyId) : nullptr;
    // The limit names one copy, so the note appears on the page of that copy's area and on no
    // other.
    const bool isHere = waiting && waiting->areaId == areaId;
    setShown("_N_canvas_lev_limit", isHere);
    setText("_N_label_copy_lev_limit", isHere ? LanguageConfig::Get(beforeLevelText) +
                                                    std::to_string(limit->b_limitLev.value) +
                                                    LanguageConfig::Get(afterLevelText)
                                              : "");
}

void CopyFlagView::announceNewCopies() {
    for (const CopyVo* copy : MSSceneManger::getInstance().getCopyListByAreaId((*data())->id)) {
        // The rate is tested first, so takeNewsOf is not called for a copy that has already been
        // searched.
        if (stageModel().progressOf(copy->id).searchRate == 0 && CopyContentCtrl::getInstance().takeNewsOf(copy->id)) {
            toAnnounce.push_back(copy->id);
            // Ids gather in toAnnounce meanwhile, so several new copies open together.
            announcement.start(announcementDelay, {this, &CopyFlagView::playOpenings});
        }
    }
}

void CopyFlagView::playOpenings() {
    for (const Ref<CopyFlagItem>& flag : flags)
        if (flag->visible() && std::ranges::count(toAnnounce, (*flag->data())->id) > 0)
            flag->playOpening();
    // Emptied even if an id found no flag, so that it cannot play at a later announcement.
    toAnnounce.clear();
}
