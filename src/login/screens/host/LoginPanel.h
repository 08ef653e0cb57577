// The start panel: the current server, a button to choose another and one to enter.
// The login host makes one for each of its showings.
#pragma once

#include "ui/view/ModuleBaseView.h"

class LoginPanel : public ModuleBaseView {
public:
    void addToStage(Sprite& host); // again: only brings it to the front
    void removeFromStage();        // for good
    void refresh();                // only while it shows: a login under way keeps its server

protected:
    void onInitView() override;

private:
    void enter();
};
