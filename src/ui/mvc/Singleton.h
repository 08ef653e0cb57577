// Gives a class its `getInstance()`, which makes the one instance at first use. Features derive from it as
// `Controller<T>` or `Model<T>`. The constructor is public and does all the setting up: `init` is not called.
#pragma once

#include "engine/base/Owner.h"

#include <typeinfo>

struct InstanceSlot {
    Owner* instance = nullptr; // set before the constructor's body runs, so that what it makes may ask for it
    std::unique_ptr<Owner> owned;
};

// One for each type, shared by all code modules.
InstanceSlot& instanceSlot(const std::type_info& type);

template <class T, class Base>
class Singleton : public Base {
public:
    static T& getInstance() {
        if (!slot().instance)
            slot().owned.reset(new T);
        return *existing();
    }

    // Null while there is none; asking makes none.
    static T* existing() { return static_cast<T*>(slot().instance); }

protected:
    Singleton() {
        if (!slot().instance)
            slot().instance = this;
    }
    ~Singleton() override {
        if (slot().instance == this)
            slot().instance = nullptr;
    }

private:
    static InstanceSlot& slot() {
        static InstanceSlot& found = instanceSlot(typeid(T));
        return found;
    }
};
