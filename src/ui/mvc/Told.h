// What only the server knows, and an order may change: a price, the free goes left. From the order to the answer nobody
// knows it, and the buttons that need it are grey; what was told last stays to be shown.
//
//     Told<SCMD2700> state{STATE_CHANGE, 2700, Int8(0)};    // in the model: its notification, and the question
//     setUsable(*b("_N_btn_1"), alchemy().state.isKnown()); // in the page, at each such notification
//     send(2701, Int8(kind));                               // in the controller
//     alchemy().state.askAnew();
#pragma once

#include "net/Message.h"
#include "ui/mvc/ForRole.h"

#include <optional>

class ToldState {
public:
    bool isKnown() const { return isKnown_; }
    void ask() const;
    void forget() { set(false); }
    void askAnew(); // it may just have changed

protected:
    ToldState(std::string_view notification, int question, Message content);
    void set(bool isKnown);

private:
    const std::string_view notification;
    const Command question;
    ForLogin<bool> isKnown_;
};

template <class T>
class Told : public ToldState {
public:
    Told(std::string_view notification, int question, Message content = {})
        : ToldState(notification, question, std::move(content)) {}

    const std::optional<T>& last() const { return value; } // nothing before the first
    const T& operator*() const { return value.value(); }
    const T* operator->() const { return &value.value(); }

    void tell(T news) {
        value = std::move(news);
        set(true);
    }

private:
    ForRole<std::optional<T>> value;
};
