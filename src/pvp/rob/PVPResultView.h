// The result of a rob: gold, experience and trophies, the wins in a row and their bonus. `PVPContentCtrl` holds it.
#pragma once

#include "net/records/rob.h"
#include "ui/windows/PopWindow.h"

class PVPResultView : public PopWindow {
public:
    void showResult(const SCMD1903& value);

protected:
    void init() override;
    void fill() override;

private:
    void showAward(std::string_view cell, int kind, int number, std::string_view beforeCount = {});

    SCMD1903 result;
};
