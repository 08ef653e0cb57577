// A `Handler` of a received command: `{this, &ItemController::onBag}`, or a lambda with its owner. The function takes
// `const SCMD1200&`, or `const SCMD1200*` where the command may come without a body, or nothing.
#pragma once

#include "engine/base/Handler.h"
#include "net/Message.h"

class CommandHandler {
public:
    template <class T, class Signature, class Class>
    CommandHandler(T* owner, Signature Class::*method) : CommandHandler(decltype(handlerFor(method))(owner, method)) {}

    template <class Function, class Call = decltype(&Function::operator())>
    CommandHandler(const Owner* owner, Function function)
        : CommandHandler(decltype(handlerFor(Call()))(owner, std::move(function))) {}

    template <class Result, class... Taken>
    CommandHandler(Result (*function)(Taken...)) : CommandHandler(Handler<Taken...>(function)) {}

    explicit operator bool() const { return static_cast<bool>(handler); }
    bool operator==(const CommandHandler& other) const { return handler == other.handler; }

    // Throws unless the function can take a record of this type.
    void require(int cmd, const ValueType& given) const;

    // Throws when the record is of another type, or missing although the function needs it.
    void operator()(int cmd, const Message& record) const;

private:
    template <class Result, class T, class... Taken>
    static Handler<Taken...> handlerFor(Result (T::*)(Taken...));
    template <class Result, class T, class... Taken>
    static Handler<Taken...> handlerFor(Result (T::*)(Taken...) const);

    template <class... Taken>
    static void call(const HandlerBase& stored, Taken... taken) {
        Handler<Taken...> typed;
        static_cast<HandlerBase&>(typed) = stored;
        typed(taken...);
    }

    explicit CommandHandler(const Handler<>& given)
        : handler(given), invoke([](const HandlerBase& stored, const void*) { call<>(stored); }) {}

    template <class Record>
    explicit CommandHandler(const Handler<const Record*>& given)
        : handler(given), type(&valueType<Record>), invoke([](const HandlerBase& stored, const void* record) {
              call<const Record*>(stored, static_cast<const Record*>(record));
          }) {}

    template <class Record>
    explicit CommandHandler(const Handler<const Record&>& given)
        : handler(given), type(&valueType<Record>), needsRecord(true),
          invoke([](const HandlerBase& stored, const void* record) {
              call<const Record&>(stored, *static_cast<const Record*>(record));
          }) {}

    HandlerBase handler;
    const ValueType* type = nullptr;
    bool needsRecord = false;
    void (*invoke)(const HandlerBase&, const void* record);
};
