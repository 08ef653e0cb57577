// What a model holds for one role; another role begins with a fresh one. It is used as the value itself:
//
//     ForRole<std::map<int, Letter>> letters;   letters.find(7)
//     ForRole<int> unread;                      ++unread
#pragma once

#include <type_traits>
#include <utility>

class RoleState {
public:
    RoleState(const RoleState&) = delete; // a copy would be forgotten too: name the value's own type

protected:
    RoleState();
    virtual ~RoleState();
    virtual void renew() = 0;
    friend void beginAnotherRole();
};

// Renews all of them, and then sends EVENT_ROLE_CHANGED: its listeners find nothing of the last role in them.
void beginAnotherRole();

template <class T>
class ForRole final : public T, RoleState {
public:
    ForRole() = default;
    using T::operator=;
    ForRole& operator=(const T& value) {
        T::operator=(value);
        return *this;
    }
    ForRole& operator=(T&& value) {
        T::operator=(std::move(value));
        return *this;
    }

private:
    void renew() override { *this = T(); }
};

template <class T>
    requires std::is_scalar_v<T>
class ForRole<T> final : RoleState {
public:
    ForRole(T atFirst = {}) : atFirst(atFirst), value(atFirst) {}
    ForRole& operator=(T changed) {
        value = changed;
        return *this;
    }
    operator T&() { return value; }
    operator const T&() const { return value; }

private:
    void renew() override { value = atFirst; }

    const T atFirst;
    T value;
};
