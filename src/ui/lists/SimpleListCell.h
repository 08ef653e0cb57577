// A list cell that builds its skin at once but runs `onInitView` only when it has been in view, and still, for a
// moment. Its list holds it. Screens use it through `ItemCell<Item, SimpleListCell>`.
#pragma once

#include "engine/loop/Timer.h"
#include "ui/view/ModuleBaseView.h"

class SimpleListCell : public ModuleBaseView {
public:
    static constexpr Millis startDelay = 100;

    bool hasInit() const { return started; }
    bool inInit() const { return !started; }

    // A cell shows the textures of the view that hosts its list.
    void loadTextureAltas(const PathList&, const Handler<>& = {}) {}
    void loadTextures(const PathList&, const Handler<>& = {}) {}

    void setVisible(bool value) override; // every showing starts the wait anew
    void dispose() override;

protected:
    void initView() override; // says "complete", before `onInitView`

private:
    void awaitStart();
    void start();

    Timer startTimer;
    bool wasShown = false, started = false;
};
