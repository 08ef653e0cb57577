// The record type of each command; one map for the run. It knows the name of every received command's record,
// and each feature adds the types themselves, a line each (see net/records).
#pragma once

#include "net/Message.h"

#include <map>

class CustomByteArray;

// A record may decode its own body in place of the walk over its fields.
template <class T>
concept IPackage = requires(T record, CustomByteArray& body) {
    record.handle(body);
};

class CommandMap {
public:
    static CommandMap& getInstance();

    // Throws when the protocol names another record for the command, or none.
    template <DescribedRecord T>
    void receives(int cmd) {
        if constexpr (IPackage<T>)
            addReceived(cmd, {&valueType<T>, [](void* record, auto& body) { static_cast<T*>(record)->handle(body); }});
        else
            addReceived(cmd, {&valueType<T>});
    }

    // The client checks its sends against the record, and the practice server reads them by it.
    template <DescribedRecord T>
    void sends(int cmd) {
        sent[cmd] = &valueType<T>;
    }

    static std::string recordName(int cmd); // empty for a command that the protocol gives no record
    static bool isNeedUnCompress(int cmd);

    // Null for a command whose type nobody has added.
    const ValueType* receivedType(int cmd) const;
    const ValueType* sentType(int cmd) const;

    // A new record each time, with its initial values or filled from a body. Nothing for a command without a type.
    Message getCMDObject(int cmd) const;
    Message decode(int cmd, CustomByteArray& body) const;

private:
    struct Received {
        const ValueType* type = nullptr;
        void (*decodeItself)(void* record, CustomByteArray& body) = nullptr;
    };

    void addReceived(int cmd, Received entry);

    std::map<int, Received> received;
    std::map<int, const ValueType*> sent;
};
