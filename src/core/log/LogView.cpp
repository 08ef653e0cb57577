/*
 * Keeps the last 36 log lines, each with its time, and shows them on a dark translucent ground.
 * `AppendLog` stores lines, echoes them to the console and marks the view as out of date;
 * `validate` later joins them into the text field.
 */
#include "core/log/LogView.h"

#include "engine/display/Quad.h"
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
    std::tm local{};
    localtime_r(&now, &local); // the standard function looks for another time zone in the file system every time
    char text[64];
    // The pair is the buffer and the length that the formatting reports, not two strings.
    return {text, std::strftime(text, sizeof text, "%X", &local)};
}

} // namespace

void LogView::init() {
    Sprite::init();
    touchable = false;
    ground = add<Quad>(1, 1, 0x000000);
    ground->setAlpha(0.6);
    field = add<TextField>(600, 200, "Log Init [done]\n",
                           TextFormat{.size = 14, .color = 0xFFFF00, .hAlign = HAlign::left});
    field->touchable = false;
}

void LogView::AppendLog(std::string_view strLog) {
    const std::string time = timeOfDay() + "  ";
    // Each part of a text with line feeds becomes a line of its own under the same time. "a\nb"
    // gives two lines, "a\n" gives "a" and an empty one, and an empty text still gives one.
    for (std::size_t start = 0, end = 0; end != strLog.npos; start = end + 1) {
        end = strLog.find('\n', start);
        if (lines.size() == mostLines)
            lines.pop_front();
        lines.push_back(time + std::string(strLog.substr(start, end - start)));
        console::write(lines.back());
    }
    invalidate();
}

void LogView::Relayout() {
    // Without a stage there is no height to take, so the sizes stay as they are until a later
    // call.
    const Stage* shownOn = stage();
    if (!shownOn)
        return;
    ground->setSize(panelWidth, shownOn->stageHeight());
    field->setSize(panelWidth, shownOn->stageHeight());
}

void LogView::validate() {
    std::string text;
    for (const std::string& line : lines)
        text.append(line).append("\n");
    // Until the first line arrives, the opening text from `init` stays.
    if (!text.empty())
        field->setText(text);
}
