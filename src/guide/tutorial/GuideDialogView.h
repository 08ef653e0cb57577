// The guide figure's box with one line. It lies on the guide layer, and the window stack knows nothing of it.
// Each dialogue step makes its own.
#pragma once

#include "ui/view/ModuleBaseView.h"

class GuideDialogView : public ModuleBaseView {
public:
    explicit GuideDialogView(std::string markup) : line(std::move(markup)) {}

    void Show();   // it fades in
    void ShowBg(); // an unseen backdrop, which keeps every touch from what lies below
    void dispose() override;

protected:
    void init() override;
    void onInitView() override;

private:
    std::string line;
};
