// A member of the account's state as a described struct: `Kept<Workshop> shop(session, "alchemy"); ++shop.tries;`.
// The fields that were changed are written back when it goes out of scope, unless an exception ends the rule.
// From one without a name, `Kept<Letterbox>(session, "mail").letters`, the language moves lists and texts out instead
// of copying them. So such a one writes back no field that it has emptied: to clear a list, give it a name.
#pragma once

#include "core/fields/FieldRef.h"
#include "engine/data/Value.h"

#include <memory>

class Session;

class KeptFields {
public:
    // Ends with the statement that makes the `Kept`: before one that has a name, after one that has none.
    using Statement = std::shared_ptr<const bool>;

    KeptFields(Session& session, std::string_view member, FieldRef record, const Statement& statement);
    KeptFields(const KeptFields&) = delete;
    ~KeptFields();

    void write();

private:
    Session& session;
    std::string member;
    FieldRef record;
    Value written;
    std::weak_ptr<const bool> statement;
    int exceptionsAtFirst;
};

template <class T>
class Kept : public T {
public:
    Kept(Session& session, std::string_view member, const KeptFields::Statement& statement = std::make_shared<bool>())
        : T{}, kept(session, member, FieldRef::of(static_cast<T&>(*this)), statement) {}

    void writeNow() { kept.write(); } // before a call that reads the same member

private:
    KeptFields kept;
};
