#include "core/log/Log.h"
#include "core/log/LogFile.h"
#include "core/log/SLOG.h"
#include "engine/display/Stage.h"
#include "engine/files/files.h"
#include "engine/system/Device.h"
#include "engine/text/TextField.h"
#include "support/EngineTest.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

struct LogTest : EngineTest {
    static std::string fileBelow(const char* folder) {
        return std::string(asText(files::read(scratchFolder() / folder / "CorvallinLog/GameLoader.log")));
    }
};

TEST_F(LogTest, TheFileHoldsThisRunsLinesAtOnce) {
    LogFile::open();
    LogFile::write("the run before");
    LogFile::open();
    LogFile::write("Log Inited");
    SLOG::INFO("too early");
    Log::Init(nullptr);
    Log::Add("英雄", 0);
    pass(5);
    SLOG::PE("a");
    SLOG::RE();
    pass(2);
    SLOG::PE("b");
    EXPECT_EQ(fileBelow("cache/corvallin"), "Log Inited\n英雄\nTime used:a:5\nTime used:b:2\n");
}

TEST_F(LogTest, TheSavedFlagSilencesAddButNotWriteLog) {
    Device::getInstance().description = "Linux";
    Log::saveFlag(false);
    EXPECT_EQ(files::read(scratchFolder() / "documents/Corvallin/Log/LogFlag"), Bytes{0});

    Log::EnableLog = true;
    LogFile::open();
    Log::Init(nullptr);
    SLOG::FATAL("silent");
    Log::writeLog("written");
    EXPECT_EQ(fileBelow("documents"), "written\n");
}

TEST_F(LogTest, ThePanelKeeps36LinesAndWritesThemOnlyWhileShown) {
    const Ref<Sprite> layer = stage.add<Sprite>();
    layer->setVisible(false);
    Log::Init(layer.get());
    const auto& field = dynamic_cast<TextField&>(*dynamic_cast<Sprite&>(*layer->getChildAt(0)).children().back());
    for (int line = 1; line <= 37; ++line)
        SLOG::WARN("line " + std::to_string(line));
    Log::Add("masked", 256);
    frames();
    EXPECT_EQ(field.text(), "Log Init [done]\n");

    layer->setVisible(true);
    frames();
    EXPECT_THAT(field.text(), testing::MatchesRegex("[0-9:]+  line 2\n([^\n]*\n){34}[0-9:]+  line 37\n"));
    EXPECT_EQ(field.box(), (Rect{0, 0, 960, 960}));

    Log::dispose();
    EXPECT_EQ(layer->numChildren(), 0);
}

} // namespace
