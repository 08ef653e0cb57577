// A window: a view with a panel key, which opens and closes by `setIsPop`. One transition runs at a time, and requests
// wait their turn. Made by `make`; the window stack holds it from `setKey` on, for the whole run.
// Pop-ups derive from `PopWindow`; this class alone is for whole scenes, such as the login and the main screen.
#pragma once

#include "ui/view/ModuleBaseView.h"
#include "ui/windows/PopEffectCtr.h"
#include "ui/windows/PopManager.h"

class PopContainer : public ModuleBaseView {
public:
    // On the window itself, when its transition has begun.
    static constexpr std::string_view OPEN_CONTAINER = "openContainer";
    static constexpr std::string_view CLOSE_CONTAINER = "closeContainer";
    static constexpr std::string_view RETURN = "return"; // the frame's return button was tapped

    explicit PopContainer(int style = PopManager::WIN_TYPE_FULLSCREEN) : style_(style) {}

    int key() const { return key_; }
    void setKey(int popKey); // registers the window: once, and not in the constructor
    void addChildPop(int childKey);
    std::vector<int> parentKeys; // these stay up beneath it, as do those that have named it their child

    // True from the start of the fade-in to the start of the fade-out; false while the window is stacked or waits.
    // A stacked window can be closed all the same: it then stays away, and nothing is announced.
    // Windows override the setter to fill themselves. A request that had to wait comes through it a second time.
    bool isPop() const { return isPop_; }
    virtual void setIsPop(bool open);
    bool isWanted() const; // as the last request says, also while that waits

    // Above 1, an open window keeps the stacked ones from coming back. Above 2 it gets a frame with a return button.
    int style() const { return style_; }
    void setStyle(int value);
    const Ref<Sprite>& skinBg() const { return skinBg_; } // that frame, once it has loaded

    int popEffectID = PopEffectCtr::FADE_EFFECT_ID;
    bool closeWhenReturn = true;

    // The window stack's steps.
    virtual void popUp(Sprite& layer);
    virtual void popBack(Sprite& layer);
    virtual void takeOff() { onLogout(); } // just before `popBackAll` removes it
    virtual void setCenter() {}            // when the window is put on the layer, and when it is closed

    // The lock that a transition holds, and the requests that wait for it. The last one for a window counts.
    static bool lock();
    static void setLock(bool held);
    static void push2WaitPop(PopContainer& window, bool open);
    static void popFromWaitPop();
    static void dropWaitPops(const PopManager::Kept& kept);

protected:
    void init() override;
    virtual void pop(bool open); // starts the transition without asking the lock

    // A logout takes the window off, be it open, covered or waiting to open, and `setIsPop` hears nothing of it.
    // End its timers, listeners and muting here, and send nothing. The layout may be missing still.
    virtual void onLogout() {}

    bool isPop_ = false; // for a window that places itself and leaves the stack alone

private:
    friend class PopEffectCtr;

    void loadFrame();
    void buildFrame();
    void onReturnTouch(TouchEvent& event);

    int key_ = 0;
    int style_;
    Ref<Sprite> skinBg_;
};
