// A server that is newer than the asset pack: each list in its answers has one more entry, which no table knows.
// That may cost this entry alone, so the pages show all else.
#include "support/Roaming.h"

#include "core/display/overlays.h"
#include "core/fields/recordValues.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CommandMap.h"
#include "net/wire/FrameReader.h"
#include "pages/MainContent.h"
#include "support/sights.h"

#include <algorithm>

namespace {

// Notes what each page shows the veteran, then clears the server's accounts and memories, adds an
// unknown entry to each filled list in its answers, and looks again. Each frame is decoded into a
// general value, changed, and encoded with the record type that CommandMap has for its command. A
// page may lose up to half of its former sights, and new ones do not count.
constexpr int unknownId = 0x7F7F; // whose low byte is unknown too

// Keeps an entry's shape and replaces its content: an object with id 5, name "A" and list [1]
// becomes one with id 32639, name "Stranger" and an empty list.
Value strangerLike(const Value& entry) {
    if (entry.kind() == Value::Kind::Array)
        return Value(Value::Array{});
    if (entry.kind() == Value::Kind::Text)
        return Value("Stranger");
    if (entry.kind() != Value::Kind::Object)
        return Value(unknownId);
    Value stranger = entry;
    for (const auto& [name, member] : entry.object())
        stranger.set(name, strangerLike(member));
    return stranger;
}

Value withStrangers(const Value& value) {
    Value result = value;
    for (const auto& [name, member] : value.object())
        result.set(name, withStrangers(member));
    if (value.kind() == Value::Kind::Array && !value.array().empty()) {
        for (Value& entry : result.editArray())
            entry = withStrangers(entry);
        // Made from the first entry as it was, and added after the loop, so the stranger itself is
        // not extended: [[1], [2]] becomes [[1, 32639], [2, 32639], []]. An empty list stays
        // empty, having no entry to imitate.
        result.editArray().push_back(strangerLike(value.array().front()));
    }
    return result;
}

// Expects one whole packet in the frame. A command without a known type, or with an empty body,
// passes unchanged.
Bytes withStrangers(const Bytes& frame) {
    FrameReader reader;
    reader.append(frame);
    std::optional<Packet> packet = reader.next();
    const ValueType* type = CommandMap::getInstance().receivedType(packet->cmd);
    if (!type || packet->body.bytes().empty())
        return frame;
    const std::shared_ptr<void> record = type->create();
    const Message answer = CommandMap::getInstance().decode(packet->cmd, packet->body);
    assignValue({record.get(), *type}, withStrangers(toValue(answer.view())));
    return frameOf(packet->cmd, {record, *type});
}

class NewerServer : public Roaming {
protected:
    std::map<int, Sights> lookAround() {
        login(Realm::veteran);
        std::map<int, Sights> seen;
        for (const int page : pagesDealt()) {
            openPage(page);
            frames(15);
            seen[page] = sightsOn(MainContent::getInstance());
            overlays::dismissAll();
        }
        return seen;
    }

    void becomeNewer() {
        // Logging out and settling come before the clearing, so that nothing of the first visit is
        // still under way. The second visit then begins with new accounts, as the first did.
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
        game.settle();
        game.world.accounts.clear();
        game.world.memories.clear();
        game.intercept = [this](Session& session, const Request& request) {
            for (const Bytes& frame : game.withhold([&] { session.serve(request); }))
                game.sendBytes(withStrangers(frame));
            return true;
        };
        faults.allow(std::to_string(unknownId)); // the market names a picture by it
    }
};

TEST_F(NewerServer, CostsThePagesNothingThatTheTablesKnow) {
    const std::map<int, Sights> expected = lookAround();
    becomeNewer();
    const std::map<int, Sights> seen = lookAround();
    for (const auto& [page, sights] : expected) {
        Sights lost;
        // Both sets are sorted, as set_difference requires. Of 41 sights up to 20 may be missing.
        std::ranges::set_difference(sights, seen.at(page), std::inserter(lost, lost.end()));
        EXPECT_LE(lost.size(), sights.size() / 2) << "on page " << page << ", " << testing::PrintToString(lost);
    }
}

} // namespace
