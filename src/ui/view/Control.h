// What a view's lookup gives: the control, which it shares, or the reason why there is none.
// `if (auto label = t(name))` asks; `t(name)->setText(...)` on a missing one throws, naming control and layout,
// and handing one to a call that skips it, as in `hide(t(name))`, logs the same as an error.
#pragma once

#include "engine/display/DisplayObject.h"

#include <type_traits>

struct MissingControl {
    std::string reason;
    bool mayStillCome = true; // its view has no layout yet

    [[noreturn]] void raise() const;
    void log() const; // unless it may still come
};

// As a member of a view it is safe before the layout has arrived too: using it then throws.
template <class T>
class Control {
public:
    Control() = default;
    Control(Ref<T> found, MissingControl missing = {}) : found(std::move(found)), missing(std::move(missing)) {}

    explicit operator bool() const { return found != nullptr; }
    T* get() const { return found.get(); } // null when missing
    T* getOrLog() const {
        if (!found)
            missing.log();
        return get();
    }

    T* operator->() const { return require().get(); }
    T& operator*() const { return *require(); }
    template <class Base>
        requires std::is_convertible_v<T*, Base*>
    operator Ref<Base>() const { return require(); }

private:
    const Ref<T>& require() const {
        if (!found)
            missing.raise();
        return found;
    }

    Ref<T> found;
    MissingControl missing;
};

// A parameter that takes a display object in whichever way the caller holds it. It may be null and holds nothing.
struct AnyControl {
    AnyControl() = default;
    AnyControl(DisplayObject* given) : object(given) {}
    template <class T>
    AnyControl(const Ref<T>& given) : object(given.get()) {}
    template <class T>
    AnyControl(const Control<T>& given) : object(given.getOrLog()) {}

    DisplayObject* object = nullptr;
};
