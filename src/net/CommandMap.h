// The record types of each command; one map for the run.
#pragma once

#include "net/Message.h"

#include <initializer_list>
#include <map>

class CustomByteArray;

// A record may decode its own body in place of the walk over its fields.
template <class T>
concept IPackage = requires(T record, CustomByteArray& body) {
    record.handle(body);
};

// The client checks its sends against this, and the practice server reads them by it.
struct SentRecord {
    constexpr SentRecord answeredBy(int cmd) const { return {type, cmd}; }

    static constexpr int never = -1; // or now and then

    const ValueType* type = nullptr;
    int answer = 0; // unless it has the same number
};

// For a command that has no record: `{1221, answeredBy(1200)}`, `{2011, answeredBy(SentRecord::never)}`.
constexpr SentRecord answeredBy(int cmd) {
    return SentRecord().answeredBy(cmd);
}

struct ReceivedRecord {
    const ValueType* type = nullptr;
    void (*decodeItself)(void* record, CustomByteArray& body) = nullptr;
};

// A feature's commands. They stand at file scope in net/records/<feature>.cpp and enter themselves into the map:
// `const CommandRecords trainingRecords{{1541, sends<CCMD1541>}, {1564, sends<SCMD1564>, receives<SCMD1564>}};`
class CommandRecords {
public:
    struct Command {
        constexpr Command(int number, SentRecord sent, ReceivedRecord received = {})
            : number(number), sent(sent), received(received) {}
        constexpr Command(int number, ReceivedRecord received) : number(number), received(received) {}

        int number;
        SentRecord sent;
        ReceivedRecord received;
    };

    CommandRecords(std::initializer_list<Command> commands); // throws for a second record in one direction
};

template <DescribedRecord T>
constexpr SentRecord sends{&valueType<T>};

template <DescribedRecord T>
constexpr ReceivedRecord receives{&valueType<T>};

template <DescribedRecord T>
    requires IPackage<T>
constexpr ReceivedRecord receives<T>{&valueType<T>,
                                     [](void* record, auto& body) { static_cast<T*>(record)->handle(body); }};

class CommandMap {
public:
    static CommandMap& getInstance();

    static bool isNeedUnCompress(int cmd);

    // Null for a command without a record.
    const ValueType* receivedType(int cmd) const;
    const ValueType* sentType(int cmd) const;

    int answerTo(int cmd) const; // the command that brings it, or 0 where none is known

    // A new record each time, with its initial values or filled from a body. Nothing for a command without a record.
    Message getCMDObject(int cmd) const;
    Message decode(int cmd, CustomByteArray& body) const;

private:
    friend CommandRecords;

    std::map<int, SentRecord> sent;
    std::map<int, ReceivedRecord> received;
};
