#include "core/log/Log.h"

#include "core/files/GetPath.h"
#include "core/log/LogFile.h"
#include "engine/files/files.h"

Handler<std::string_view> Log::writeLog;
bool Log::IsToFile = true;
bool Log::EnableLog = true;
int Log::LogMak = 255;

namespace {

std::string flagFile() {
    return GetPath::SDCardPath("Log/LogFlag");
}

} // namespace

void Log::Init(Sprite*) {
    if (const std::optional<Bytes> flag = files::tryRead(flagFile()); flag && !flag->empty())
        EnableLog = flag->front() != 0;
    if (IsToFile)
        writeLog = &LogFile::write;
}

void Log::Add(std::string_view text, int) {
    if (!EnableLog)
        return;
    if (IsToFile)
        writeLog(text);
}

void Log::saveFlag(bool enabled) {
    EnableLog = enabled;
    files::write(flagFile(), Bytes{enabled});
}
