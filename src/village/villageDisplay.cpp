/*
 * Holds the drawing that several village screens share: counts, prices, buttons and the tools that
 * are running. The functions keep no state of their own; they write into controls that the caller
 * hands over or that they find by name in its view. Figures come from the arguments, or from the
 * village model and the server's clock.
 */
#include "village/villageDisplay.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "ui/widgets/usable.h"
#include "village/VillageMgr.h"

namespace villageDisplay {

std::string pathOf(Backdrop backdrop) {
    // The enum's number is the picture's file name: meadow gives 22.png.
    return "Assets/singleTexture/contentbg/" + std::to_string(static_cast<int>(backdrop)) + ".png";
}

std::uint32_t verdictColor(bool good) {
    return good ? Color::COLOR_GREEN : Color::COLOR_RED;
}

std::string_view rowStyle(bool marked) {
    return marked ? "Canvas109" : "Canvas9";
}

std::string countText(int count, int limit) {
    return std::to_string(count) + "/" + std::to_string(limit);
}

void showCount(TextField& label, int count, int limit) {
    label.setText(countText(count, limit));
    // Reaching the limit counts as full: 4 of 5 is green, 5 of 5 is red.
    label.setColor(verdictColor(count < limit));
}

void showBuildingCount(TextField& label) {
    const VillageMgr& model = VillageMgr::getInstance();
    showCount(label, static_cast<int>(model.getBuildings().size()), model.getLand());
}

void showSpeedPrice(BaseView& view, std::optional<int> diamonds) {
    view.setText("_N_speed_des", diamonds ? LanguageConfig::phrase("加速花费:") : "");
    view.setText("_N_speed_diamond", diamonds ? LanguageConfig::phrase("{0}钻石", *diamonds) : "");
}

void showButton(Scale9Button& button, std::string_view caption, bool usable) {
    button.setText(LanguageConfig::phrase(caption));
    // The button's touchable stands for the state set last, so a repeated call with the same wish
    // changes only the caption.
    if (button.touchable != usable)
        setUsable(button, usable);
}

bool showToolEffects(BaseView& view, const std::string& timeLabel) {
    // The suffix picks the pair of labels: with "2" the name goes into "_N_label_name2". An effect
    // whose end has come empties both of its labels.
    const auto showEffect = [&](const std::string& suffix, const std::string& name, int end) {
        const bool runs = end > TimeMgr::getInstance().serverTimeSec();
        view.setText("_N_label_name" + suffix, runs ? name : "");
        view.setText(timeLabel + suffix, runs ? LanguageConfig::phrase("剩余:{0}", TimeUtil::getTimeStr(end)) : "");
        return runs;
    };
    const VillageMgr& model = VillageMgr::getInstance();
    // Both effects are drawn before their results are joined. Within one || expression, a running
    // boost would skip the second call and leave its labels as they were.
    const bool boosts =
        showEffect("", LanguageConfig::phrase("地下城木材增产{0}%", model._tool_add_rate), model._tool_add_time);
    const bool collects = showEffect("2", LanguageConfig::phrase("地下城自动收木材"), model._tool_auto_time);
    view.setShown("noEffect", !boosts && !collects);
    return boosts || collects;
}

void keepTouches(DisplayObject& control) {
    // The control may still have a touch of its own bound, as the speed button of
    // VillageBuildingItem does.
    control.addTouchListener({nullptr, [](TouchEvent& event) { event.stopPropagation(); }});
}

} // namespace villageDisplay
