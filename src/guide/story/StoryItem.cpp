/*
 * Fills a bubble from its story line. The line's position picks a Side, whose suffix completes the
 * control names, so one code serves both layouts.
 */
#include "guide/story/StoryItem.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "guide/story/StoryMgr.h"
#include "guide/story/storyRules.h"

// Any position other than LEFT means the right side. The line is held by reference and must
// outlive the bubble.
StoryItem::StoryItem(const StoryChat& line) : line(line), side(line.pos == StoryChat::LEFT ? left : right) {}

void StoryItem::init() {
    ModuleBaseView::init();
    name = "bubble" + std::to_string(line.id);
    setUiRPath(side.layout);
}

void StoryItem::onInitView() {
    const StorySrc* speaker = StoryMgr::getInstance().getSrc(line.src_id);
    // A missing speaker doesn't stop the story: the line's id stands in for the name, and a note
    // with the speaker's id follows the text.
    const std::string complaint =
        speaker ? "" : LanguageConfig::Get(side.noSpeakerText) + std::to_string(line.src_id) + "#24xff0000#";
    write("_N_Label_ylmc", "speaker", speaker ? speaker->name : std::to_string(line.id));
    write("_N_Label_dhnr", "storyLine", line.content + complaint);

    const auto portrait = speaker ? storyRules::portraitOf(*speaker) : std::nullopt;
    setShown(onThisSide("_N_Canvas_image"), portrait.has_value());
    if (portrait) {
        c(onThisSide("_N_Canvas_image"))->setStyle(Color::StarHeadTab(portrait->grade));
        bitmap(onThisSide("_N_BitmapEx_image"))->loadFitted(portrait->path);
    }
}

void StoryItem::write(const char* label, const char* blockName, std::string_view markup) {
    const ColorMarkup read = storyRules::withPlayerName(markup, AccountInfo::nickName);
    const auto block = make<ColorTxt>(t(onThisSide(label)).get());
    block->name = blockName;
    // Markup without a size or colour leaves the block's own in place.
    block->size = read.size.value_or(block->size);
    block->defColor = read.color.value_or(block->defColor);
    block->setTxtArr(read.segments);
}
