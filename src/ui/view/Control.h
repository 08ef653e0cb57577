// What a view's lookup gives: the control, which it shares, or the reason why there is none.
// `if (auto label = t(name))` asks; `t(name)->setText(...)` on a missing one throws, naming control and layout.
#pragma once

#include "engine/display/DisplayObject.h"

#include <type_traits>

[[noreturn]] void throwMissingControl(const std::string& reason);

// As a member of a view it is safe before the layout has arrived too: using it then throws.
template <class T>
class Control {
public:
    Control() = default;
    Control(Ref<T> found, std::string whyMissing = {}) : found(std::move(found)), whyMissing(std::move(whyMissing)) {}

    explicit operator bool() const { return found != nullptr; }
    T* get() const { return found.get(); } // null when missing

    T* operator->() const { return require().get(); }
    T& operator*() const { return *require(); }
    template <class Base>
        requires std::is_convertible_v<T*, Base*>
    operator Ref<Base>() const { return require(); }

private:
    const Ref<T>& require() const {
        if (!found)
            throwMissingControl(whyMissing);
        return found;
    }

    Ref<T> found;
    std::string whyMissing;
};

// A parameter that takes a display object in whichever way the caller holds it. It may be null and holds nothing.
struct AnyControl {
    AnyControl() = default;
    AnyControl(DisplayObject* given) : object(given) {}
    template <class T>
    AnyControl(const Ref<T>& given) : object(given.get()) {}
    template <class T>
    AnyControl(const Control<T>& given) : object(given.get()) {}

    DisplayObject* object = nullptr;
};
