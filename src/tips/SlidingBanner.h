// The base of the banners that slide down on the tips layer, stay two seconds and slide away. Each is a singleton
// that starts where its layout puts it; showing it again begins the whole cycle anew.
#pragma once

#include "engine/loop/Timer.h"
#include "ui/view/ModuleBaseView.h"

class Tween;

class SlidingBanner : public ModuleBaseView {
protected:
    using Texts = std::vector<std::pair<std::string_view, std::string>>; // by the names of their labels

    explicit SlidingBanner(std::string_view layoutPath) : layoutPath(layoutPath) {}

    void init() override;
    void onInitView() override;

    void tell(const Texts& texts); // as soon as news may come

private:
    void slideIn();
    void stayInFront();
    void slideTo(double top, Handler<> then);
    void hold();
    void slideOut();
    void leave();

    std::string layoutPath;
    Texts shown;
    Ref<Tween> slide;
    Timer holding;
};
