/*
 * Draws a slot by its phase at that moment: the row's style marks a running one, the text colour
 * one that is over.
 */
#include "welfare/activities/DailyActivityItem.h"

#include "core/color/Color.h"
#include "core/time/TimeMgr.h"

void DailyActivityItem::showItem(const DailyItemVo& slot) {
    using timetableRules::Phase;
    constexpr std::uint32_t grey = 0x999999;
    const Phase phase = timetableRules::phaseOf(slot, TimeMgr::getInstance().serverTimeSec());
    name = "slot" + timetableRules::spanText(slot);
    c("_row")->setStyle(phase == Phase::running ? "Canvas109" : "Row");
    setText("_N_label_time", timetableRules::spanText(slot));
    setText("_N_label_content", timetableRules::titlesText(slot));
    // White is set again for the other phases, since a cell may have shown a finished slot before.
    for (const char* label : {"_N_label_time", "_N_label_content"})
        t(label)->setColor(phase == Phase::over ? grey : Color::COLOR_WHITE);
}
