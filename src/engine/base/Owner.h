// Anything that handlers can belong to: once it is destroyed, they are skipped everywhere.
// Singletons and members are plain owners; shared ones are made by `make` and held by `Ref`.
#pragma once

#include <memory>
#include <utility>

template <class T>
using Ref = std::shared_ptr<T>;
template <class T>
using WeakRef = std::weak_ptr<T>;

class Owner {
public:
    Owner() = default;
    Owner(const Owner&) = delete;
    Owner& operator=(const Owner&) = delete;
    virtual ~Owner();

protected:
    // The second step of `make`: the object is whole and shared by now, so overrides run and `share(this)` works.
    virtual void init() {}

    // Ends every handler made for this owner so far, wherever it waits. Later ones work as usual.
    void dropHandlers();

private:
    friend class HandlerBase;
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);
    template <class T>
    friend Ref<T> share(T*);

    struct Life {
        const Owner* owner;
    };

    static Ref<Owner> adopt(Owner* made);
    const std::shared_ptr<Life>& life() const;

    mutable std::shared_ptr<Life> life_;
    WeakRef<Owner> self;
    bool shared = false;
};

// Makes a shared object in two steps: its constructor, then its `init`.
template <class T, class... Args>
Ref<T> make(Args&&... args) {
    T* made = new T(std::forward<Args>(args)...);
    return Ref<T>(Owner::adopt(made), made);
}

// A further reference to an object made by `make`. Empty for null, in its constructor and while it is destroyed.
template <class T>
Ref<T> share(T* object) {
    const Ref<Owner> self = object ? static_cast<const Owner*>(object)->self.lock() : nullptr;
    return Ref<T>(self, self ? object : nullptr);
}
