// The one callback type: a function with an identity and a weak owner. Whoever is given one keeps a copy.
// Write `{this, &View::onTap}`, `{this, [this] { ... }}` or `&staticFunction`; each may leave out all arguments.
#pragma once

#include "engine/base/Owner.h"

#include <array>
#include <cstddef>
#include <cstring>
#include <type_traits>

class HandlerBase {
public:
    // False when empty or when the owner is gone.
    explicit operator bool() const;

    // One object's method is one function. A lambda equals only its own copies: keep the handler to remove it.
    bool operator==(const HandlerBase& other) const;

    bool belongsTo(const Owner* owner) const { return life && life->owner == owner; }

protected:
    template <class...>
    friend class Handler;

    void setOwner(const Owner* owner);
    void setClosure(void* made, void (*destroy)(void*));
    Ref<const Owner> holdOwner() const;

    template <class Pointer>
    void setPointer(Pointer value) {
        static_assert(sizeof value <= sizeof pointer);
        std::memcpy(pointer.data(), &value, sizeof value);
    }
    template <class Pointer>
    Pointer getPointer() const {
        Pointer value;
        std::memcpy(&value, pointer.data(), sizeof value);
        return value;
    }

    void (*trampoline)() = nullptr;
    void* object = nullptr;
    std::array<std::byte, 3 * sizeof(void*)> pointer{};
    std::shared_ptr<void> closure;
    std::shared_ptr<Owner::Life> life;
};

template <class... Args>
class Handler : public HandlerBase {
public:
    Handler() = default;
    Handler(std::nullptr_t) {}

    template <class T, class Method>
        requires(std::is_member_function_pointer_v<Method>)
    Handler(T* owner, Method method) {
        setOwner(owner);
        object = const_cast<std::remove_const_t<T>*>(owner);
        setPointer(method);
        setTrampoline([](const HandlerBase& self, [[maybe_unused]] Args... args) {
            T* target = static_cast<T*>(self.object);
            if constexpr (std::is_invocable_v<Method, T*, Args...>)
                (target->*self.getPointer<Method>())(static_cast<Args&&>(args)...);
            else
                (target->*self.getPointer<Method>())();
        });
    }

    // A null owner is for a function that touches nothing that could end before it.
    template <class Function>
        requires(std::is_class_v<Function>)
    Handler(const Owner* owner, Function function) {
        setOwner(owner);
        setClosure(new Function(std::move(function)), [](void* made) { delete static_cast<Function*>(made); });
        setTrampoline([](const HandlerBase& self, Args... args) {
            invoke(*static_cast<Function*>(self.closure.get()), static_cast<Args&&>(args)...);
        });
    }

    template <class Result, class... Taken>
    Handler(Result (*function)(Taken...)) {
        setPointer(function);
        setTrampoline([](const HandlerBase& self, Args... args) {
            invoke(self.getPointer<Result (*)(Taken...)>(), static_cast<Args&&>(args)...);
        });
    }

    // Does nothing when empty or when the owner is gone. The call may replace this handler or let go of its owner.
    void operator()(Args... args) const { call(*this, static_cast<Args&&>(args)...); }

private:
    template <class...>
    friend class Signal;
    using Trampoline = void (*)(const HandlerBase&, Args...);

    static void call(const HandlerBase& handler, Args... args) {
        if (!handler)
            return;
        const HandlerBase held = handler;
        const Ref<const Owner> owner = held.holdOwner();
        reinterpret_cast<Trampoline>(held.trampoline)(held, static_cast<Args&&>(args)...);
    }

    template <class Function>
    static void invoke(Function&& function, [[maybe_unused]] Args... args) {
        if constexpr (std::is_invocable_v<Function, Args...>)
            function(static_cast<Args&&>(args)...);
        else
            function();
    }

    void setTrampoline(Trampoline typed) { trampoline = reinterpret_cast<void (*)()>(typed); }
};
