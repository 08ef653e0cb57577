/*
 * Sends each log line to the error handler, the file and the panel, each under its own condition.
 * `Init` reads the saved switch, connects the file and makes the panel; `Add` then does the
 * routing, and `dispose` drops the panel while the file goes on.
 */
#include "core/log/Log.h"

#include "core/files/GetPath.h"
#include "core/log/LogFile.h"
#include "core/log/LogView.h"
#include "engine/base/singleton.h"
#include "engine/files/files.h"

Handler<std::string_view> Log::errorLogged;
Handler<std::string_view> Log::writeLog;
bool Log::IsToFile = true;
bool Log::EnableLog = true;
int Log::LogMak = 255;

namespace {

Ref<LogView>& panel() {
    static auto& instance = forever(new Ref<LogView>);
    return instance;
}

std::string flagFile() {
    return GetPath::SDCardPath("Log/LogFlag");
}

} // namespace

void Log::Init(Sprite* TheParent) {
    // The first byte decides: 0 turns the log off, another value turns it on. A missing or empty
    // file leaves the switch as it was.
    if (const std::optional<Bytes> flag = files::tryRead(flagFile()); flag && !flag->empty())
        EnableLog = flag->front() != 0;
    if (IsToFile)
        writeLog = &LogFile::write;
    if (TheParent && !panel()) {
        panel() = TheParent->add<LogView>();
        panel()->Relayout();
    }
}

void Log::Add(std::string_view text, int Priority) {
    if (Priority >= ERROR)
        errorLogged(text);
    if (!EnableLog)
        return;
    if (IsToFile)
        writeLog(text);
    // Priorities are single bits, so a mask of 12 would show WARN (4) and ERROR (8) alone.
    if ((Priority & LogMak) != 0 && panel()) {
        panel()->AppendLog(text);
        panel()->Relayout();
    }
}

void Log::dispose() {
    if (const Ref<LogView> view = std::exchange(panel(), nullptr))
        view->removeFromParent(true);
}

void Log::saveFlag(bool enabled) {
    // Set before the write, so that the choice holds for this run even if the write throws.
    EnableLog = enabled;
    files::write(flagFile(), Bytes{enabled});
}
