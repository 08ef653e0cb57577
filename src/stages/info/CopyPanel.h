// What the info pages of a copy and of a key-maze share: the scenery, the drops, the three figures, and the Enter
// button that rests for a moment after each press.
#pragma once

#include "engine/loop/Timer.h"
#include "pages/ContentView.h"

class IconBar;
struct CopyVo;

class CopyPanel : public ContentView {
public:
    void setCopyVo(const CopyVo& row); // before it is shown
    void onActive() override;

protected:
    void onInitView() override; // an override calls it
    void listen(Listening& on) override;

    virtual void showCopy(); // likewise
    void enterAndLock(std::string_view button);

    const CopyVo* copy = nullptr;

private:
    Ref<IconBar> drops;
    Timer enterLock;
};
