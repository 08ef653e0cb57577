#include "core/log/LogView.h"

#include "engine/display/Stage.h"
#include "engine/loop/EventLoop.h"
#include "engine/system/console.h"
#include "engine/text/TextField.h"

#include <ctime>

namespace {

constexpr std::size_t mostLines = 36;
constexpr double panelWidth = 960;

std::string timeOfDay() {
    const std::time_t now = EventLoop::getInstance().wallTime() / 1000;
    const std::tm* local = std::localtime(&now);
    char text[64];
    return {text, local ? std::strftime(text, sizeof text, "%X", local) : 0};
}

} // namespace

void LogView::init() {
    Sprite::init();
    touchable = false;
    field = add<TextField>(600, 200, "Log Init [done]\n",
                           TextFormat{.size = 14, .color = 0xFFFF00, .hAlign = HAlign::left});
    field->touchable = false;
}

void LogView::AppendLog(std::string_view strLog) {
    if (lines.size() == mostLines)
        lines.pop_front();
    lines.push_back(timeOfDay().append("  ").append(strLog));
    console::write(lines.back());
    invalidate();
}

void LogView::Relayout() {
    if (const Stage* shownOn = stage())
        field->setSize(panelWidth, shownOn->stageHeight());
}

void LogView::validate() {
    std::string text;
    for (const std::string& line : lines)
        text.append(line).append("\n");
    if (!text.empty())
        field->setText(text);
}
