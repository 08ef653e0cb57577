// The chosen building at its present and its next level, to upgrade, finish at once or demolish. It closes when the
// building is gone. Its controller holds it.
#pragma once

#include "ui/windows/PopWindow.h"
#include "village/town/StandingPicture.h"

struct SCMD5020Info;

class VillageBuildInfoView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;

private:
    void showLevels(const VillageBuildCfg& row, const VillageBuildCfg* next);
    void showNeeds(const SCMD5020Info& building, const VillageBuildCfg& row, const VillageBuildCfg* next);
    void showWork(const SCMD5020Info& building, const VillageBuildCfg& row, const VillageBuildCfg* next);
    void showLine(std::string_view label, const std::string& text, std::uint32_t color);
    void onYes();

    StandingPicture presentPicture, nextPicture;
    bool countsDown = false;
};
