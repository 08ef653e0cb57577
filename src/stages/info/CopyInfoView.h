// An ordinary copy's page, from which it is entered or swept. `CopyContentCtrl` holds it.
#pragma once

#include "stages/info/CopyPanel.h"

class CopyInfoView : public CopyPanel {
protected:
    void init() override;
    void onInitView() override;
    void showCopy() override;

private:
    std::optional<int> triesLeft() const; // nothing for a copy without a limit, and before the server has told
    void sweep(int times);
    void enter();
};
