/*
 * Keeps rewards for the player under the state key "welfareBox" until they are taken. Other rules
 * put them in through parcels::add, which also pushes each to the client; one command lists the
 * box, and another takes one parcel or all of them and hands the rewards over. Both the list and
 * the push build the client's record with recordOf, which throws for a reward type it has no kind
 * for.
 */
#include "practice/rules/parcels.h"

#include "net/records/welfare.h"
#include "practice/game/Rule.h"

#include <algorithm>
#include <stdexcept>

namespace {

struct Parcel {
    int id = 0;
    Reward reward;
    std::string from;
};
BOOST_DESCRIBE_STRUCT(Parcel, (), (id, reward, from))

struct Box {
    List<Parcel> parcels;
    // Raised before use, so the first parcel has id 1 and 0 stays free to mean all parcels.
    int lastId = 0;
};
BOOST_DESCRIBE_STRUCT(Box, (), (parcels, lastId))

constexpr std::pair<int, int> kindByAwardType[] = {
    {AwardType::item, ParcelKind::item},         {AwardType::hero, ParcelKind::hero},
    {AwardType::diamonds, ParcelKind::diamonds}, {AwardType::crystals, ParcelKind::crystals},
    {AwardType::gold, ParcelKind::gold},         {AwardType::teamExperience, ParcelKind::teamExperience},
};

// Looks up the client's kind for the reward's type. A type that is missing from the table ends in
// the throw, so a new type needs a row there first.
SCMD4100Info recordOf(const Parcel& parcel) {
    for (const auto& [type, kind] : kindByAwardType)
        if (type == parcel.reward.a_type.value)
            return {parcel.id, kind, parcel.reward.b_cfg.value, parcel.reward.c_num, parcel.from};
    throw std::invalid_argument("No parcel holds a reward of type " + std::to_string(parcel.reward.a_type.value));
}

const Rule list(4100, [](Session& session, const Request&) {
    const Kept<Box> box(session, "welfareBox");
    SCMD4100 all;
    for (const Parcel& parcel : box.parcels)
        all.a.push_back(recordOf(parcel));
    session.send(4100, all);
});

const Rule take(4101, [](Session& session, const Request& request) {
    const int id = request.as<Int32>().value;
    // Id 0 takes the whole box.
    const auto isTaken = [id](const Parcel& parcel) { return id == 0 || parcel.id == id; };
    Kept<Box> box(session, "welfareBox");
    Rewards taken;
    for (const Parcel& parcel : box.parcels)
        if (isTaken(parcel))
            taken.push_back(parcel.reward);
    // Reached with an unknown id, and with id 0 when the box is empty.
    if (taken.empty())
        return session.refuse("There is no such parcel.");
    // The rewards were copied into taken above, since the parcels are gone after this.
    std::erase_if(box.parcels, isTaken);
    // Written before the rewards are given, so that whatever the giving sets off finds the box
    // without these parcels.
    box.writeNow();
    session.send(4101, SCMD4101{id});
    rewards::giveAndShow(session, taken);
});

} // namespace

void parcels::add(Session& session, const Reward& reward, std::string_view from) {
    Kept<Box> box(session, "welfareBox");
    const Parcel parcel{++box.lastId, reward, std::string(from)};
    // recordOf comes before the parcel is stored, so a reward that makes it throw is not put into
    // the box.
    session.send(4100, SCMD4100{{recordOf(parcel)}});
    box.parcels.push_back(parcel);
}
