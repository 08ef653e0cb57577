// A member of the account's state as a described struct: `Kept<Workshop> shop(session, "alchemy"); ++shop.tries;`.
// The fields that were changed are written back when it goes out of scope, unless an exception ends the rule.
#pragma once

#include "core/fields/FieldRef.h"
#include "engine/data/Value.h"

class Session;

class KeptFields {
public:
    KeptFields(Session& session, std::string_view member, FieldRef record);
    KeptFields(const KeptFields&) = delete;
    ~KeptFields();

    void write();

private:
    Session& session;
    std::string member;
    FieldRef record;
    Value written;
    int exceptionsAtFirst;
};

template <class T>
class Kept : public T {
public:
    Kept(Session& session, std::string_view member)
        : T{}, kept(session, member, FieldRef::of(static_cast<T&>(*this))) {}

    void writeNow() { kept.write(); } // before a call that reads the same member

private:
    KeptFields kept;
};
