// The banner below the status bar: shows the server's news one after another; the player may fold it away.
// It lives for the whole run and is on the top layer while it has something to show.
#pragma once

#include "login/notices/NoticeQueue.h"
#include "ui/view/ModuleBaseView.h"

class ColorTxt;
class Tween;

class SysNoticTop : public ModuleBaseView {
public:
    static SysNoticTop& getInstance();

    void stackNotic(std::string_view text); // in the markup of `ColorTxt`

protected:
    void init() override;
    void onInitView() override;

private:
    void start();
    void next();
    void slideLine(bool hurried);
    void countFrame();
    void setUnfolded(bool unfolded);

    Ref<ColorTxt> line;
    double windowWidth = 0;
    Ref<Tween> slideOut, slideBack;
    NoticeQueue queue;
    bool running = false;
    int framesLeft = 0;
};
