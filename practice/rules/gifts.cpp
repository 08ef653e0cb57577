/*
 * Translates between items as the client is told of them and rewards as they can be paid. Items
 * that stand for a currency or a hero become that, and packs are replaced by their contents,
 * whether they come through give or through the payer for items.
 */
#include "practice/rules/gifts.h"

#include "practice/dataFiles.h"
#include "practice/game/Rule.h"
#include "practice/rules/items.h"

#include <algorithm>

namespace {

constexpr std::pair<int, int> currencyItems[] = {
    {530, AwardType::gold}, {531, AwardType::crystals}, {532, AwardType::diamonds}};

const Rule askContents(1298, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1298>();
    // For a pack this answer stands in the place of the usual ones. For anything else nothing is
    // sent here, and those stay.
    if (const Rewards contents = gifts::contentsOf(wish.a_id.value); !contents.empty()) {
        session.send(1298, SCMD1298{contents, wish.b_type, wish.a_id});
        session.skipAnswers();
    }
});

// Nobody else opens a pack, so none comes into the bag.
const rewards::Payer items(AwardType::item, [](Session& session, const Reward& reward) {
    if (gifts::contentsOf(reward.b_cfg.value).empty())
        return bag::give(session, reward.b_cfg.value, reward.c_num);
    rewards::give(session, gifts::opened({reward}));
});

} // namespace

Reward gifts::rewardFor(int itemId, int count) {
    for (const auto& [item, type] : currencyItems)
        if (item == itemId)
            return {type, itemId, count};
    return {AwardType::item, itemId, count};
}

Rewards gifts::contentsOf(int packId) {
    // The file is read once, at the first call, and kept from then on.
    static const auto& packs = forever(new Value(dataFiles::read("gifts.json")));
    Rewards contents;
    for (const auto& [item, count] : packs[std::to_string(packId)].object())
        contents.push_back(rewardFor(std::stoi(item), count.toInt()));
    return contents;
}

// A currency loses the item's id that rewardFor had kept. An item whose role_cfg is 12 becomes
// hero 12, with the same count.
Reward gifts::payable(Reward reward) {
    if (reward.a_type.value == AwardType::hero)
        return reward;
    if (reward.a_type.value != AwardType::item)
        return {reward.a_type, 0, reward.c_num};
    const int hero = bag::row(reward.b_cfg.value).role_cfg;
    return hero > 0 ? Reward{AwardType::hero, hero, reward.c_num} : reward;
}

// Opens one level only. Three packs with 100 gold each give one reward of 300 gold, since the
// content's count is multiplied by the number of packs.
Rewards gifts::opened(const Rewards& list) {
    Rewards all;
    for (const Reward& reward : list) {
        const Rewards contents = reward.a_type.value == AwardType::item ? contentsOf(reward.b_cfg.value) : Rewards{};
        if (contents.empty())
            all.push_back(reward);
        for (Reward content : contents) {
            content.c_num *= reward.c_num;
            all.push_back(payable(content));
        }
    }
    return all;
}

void gifts::give(Session& session, Rewards list) {
    // opened passes on what isn't a pack unchanged, so items that stand for a hero have to be
    // translated before it.
    std::ranges::transform(list, list.begin(), payable);
    rewards::giveAndShow(session, opened(list));
}
