// A controller's hold on one pop-up, which is made at its first use and then kept until another role logs in. Given a
// key, the slot also opens it at that key's "evt_show_ui_" notification.
//
//     WindowSlot<RulesWindow> rules{PopKey::MAIL_RULES};
//     WindowSlot<LetterWindow> letter;
//
//     letter->showLetter(id);
//     letter.refresh(); // makes none
#pragma once

#include "ui/windows/PopWindow.h"

class WindowSlotBase : public Owner {
public:
    void open() { take().open(); }
    void close();
    void refresh();
    void dispose(); // the window, if there is one; the next use makes a new one

protected:
    using Make = Ref<PopWindow> (*)();

    WindowSlotBase(int key, Make makeWindow);
    PopWindow& take();

    Ref<PopWindow> window;

private:
    Make makeWindow;
};

// `Window` may be only declared in the controller's header, if the slot is initialised in the source file.
template <class Window>
class WindowSlot : public WindowSlotBase {
public:
    explicit WindowSlot(int key = 0) : WindowSlotBase(key, []() -> Ref<PopWindow> { return make<Window>(); }) {}

    Window& operator*() { return static_cast<Window&>(take()); }
    Window* operator->() { return &**this; }
    Window* get() const { return static_cast<Window*>(window.get()); } // null before its first use
};
