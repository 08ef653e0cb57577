// How long a model keeps a value: a `ForRole` until another role logs in, a `ForLogin` until any does, the same one
// too. Then it begins afresh. Each is used as the value itself:
//
//     ForRole<std::map<int, Letter>> letters;   letters.find(7)
//     ForLogin<int> unread;                     ++unread
#pragma once

#include <type_traits>
#include <utility>

enum class Until { nextLogin, anotherRole };

class LastingState {
public:
    LastingState(const LastingState&) = delete; // a copy would be forgotten too: name the value's own type

protected:
    explicit LastingState(Until until);
    virtual ~LastingState();

private:
    friend void beginLogin();
    friend void beginAnotherRole();
    virtual void renew() = 0;

    const Until until;
};

void beginLogin(); // the same role's: renews every `ForLogin`

// Renews all of both, and then sends EVENT_ROLE_CHANGED: its listeners find nothing of the last role in them.
void beginAnotherRole();

template <class T, Until moment>
class Lasting final : public T, LastingState {
public:
    Lasting() : LastingState(moment) {}
    using T::operator=;
    Lasting& operator=(const T& value) {
        T::operator=(value);
        return *this;
    }
    Lasting& operator=(T&& value) {
        T::operator=(std::move(value));
        return *this;
    }

private:
    void renew() override { *this = T(); }
};

template <class T, Until moment>
    requires std::is_scalar_v<T>
class Lasting<T, moment> final : LastingState {
public:
    Lasting(T atFirst = {}) : LastingState(moment), atFirst(atFirst), value(atFirst) {}
    Lasting& operator=(T changed) {
        value = changed;
        return *this;
    }
    operator T&() { return value; }
    operator const T&() const { return value; }
    T operator->() const requires std::is_pointer_v<T> { return value; }

private:
    void renew() override { value = atFirst; }

    const T atFirst;
    T value;
};

template <class T>
using ForRole = Lasting<T, Until::anotherRole>;

template <class T>
using ForLogin = Lasting<T, Until::nextLogin>;
