/*
 * Reads the tutorial's table in two steps. The parser fills Columns with plain numbers and
 * strings, and guideOf turns each into a GuideConfigVo, splitting lists at "|" and making flags of
 * numbers. Malformed boxes and hands are passed over, so the defaults of GuideConfigVo stand.
 */
#include "guide/tutorial/GuideConfigVo.h"

#include "core/fields/record.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"

#include <algorithm>

namespace {

// A new column must be added here, in the description below and in guideOf; the description
// exposes only the members it lists.
struct Columns {
    int id = 0, type = 0, isValid = 0, birthTriggerV = 0, lastId = 0, IsForce = 0;
    double MaskAlpha = 0;
    std::string birthTrigger, dieTrigger, dieTriggerV, HandDirPos, TargetPos, Reserved1, InvalidWho, ValidWho,
        CursorName;
};
BOOST_DESCRIBE_STRUCT(Columns, (),
                      (id, type, isValid, birthTriggerV, lastId, IsForce, MaskAlpha, birthTrigger, dieTrigger,
                       dieTriggerV, HandDirPos, TargetPos, Reserved1, InvalidWho, ValidWho, CursorName))

GuideConfigVo guideOf(const Columns& read) {
    GuideConfigVo row{.id = read.id,
                      .type = read.type,
                      .isValid = read.isValid != 0,
                      .birthTrigger = read.birthTrigger,
                      .birthTriggerV = read.birthTriggerV,
                      .lastId = read.lastId,
                      .dieTrigger = read.dieTrigger,
                      .dieTriggerV = read.dieTriggerV,
                      .MaskAlpha = read.MaskAlpha,
                      .Reserved1 = read.Reserved1,
                      .InvalidWho = idList(read.InvalidWho, '|'),
                      .ValidWho = idList(read.ValidWho, '|'),
                      .CursorName = read.CursorName,
                      .ForceType = read.IsForce};
    // Anything but four numbers keeps the default box of 1 by 1, which hasTarget takes for no
    // target.
    if (const std::vector<int> box = idList(read.TargetPos, '|'); box.size() == 4)
        row.TargetRect = {double(box[0]), double(box[1]), double(box[2]), double(box[3])};
    // The direction may stand alone: "4" becomes 4, 0, 0. With two numbers, or more than three,
    // the defaults 6, 0, 0 stay.
    if (std::vector<int> hand = idList(read.HandDirPos, '|'); hand.size() == 1 || hand.size() == 3) {
        hand.resize(3);
        row.HandDir = hand[0];
        row.HandX = hand[1];
        row.HandY = hand[2];
    }
    return row;
}

} // namespace

std::vector<GuideConfigVo> GuideConfigVo::readAll() {
    std::vector<GuideConfigVo> rows;
    std::ranges::transform(XMLParser::parseItemToArray<Columns>(table), std::back_inserter(rows), guideOf);
    // Stable, so rows that share an id keep the order of the file.
    std::ranges::stable_sort(rows, {}, &GuideConfigVo::id);
    return rows;
}
