/*
 * Turns a reward's type and id into what views draw, and merges reward lists. `awardLook` sends
 * items and heroes to `AwardSource` and looks up other types in a fixed table; whatever is unknown
 * gives a default look rather than an error. The views rely on this and don't check for a missing
 * award.
 */
#include "tips/awards/awardRules.h"

#include "core/assets/heroPictures.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/saturated.h"
#include "tips/awards/AwardSource.h"

#include <algorithm>

namespace {

constexpr std::uint32_t orange = 0xEB6100;

// One row for each type that needs no id. Diamonds, with icon 45 and name 297, get
// "Assets/GoodsIcon/45.png" and the language table's entry 297; wood has name id 0, so its fixed
// name goes through `phrase`.
constexpr struct Currency {
    int type;
    int icon;
    int nameId; // in the language table; 0 for a fixed name
    std::string_view fixedName = {};
    std::uint32_t color = Color::COLOR_WHITE;
} currencies[] = {
    {AwardType::diamonds, 45, 297},
    {AwardType::crystals, 44, 296},
    {AwardType::gold, 43, 298},
    {AwardType::friendship, 52, 299},
    {AwardType::talent, 55, 0, "天赋"},
    {AwardType::fairyPoints, 55, 0, "精灵积分"},
    {AwardType::guildBattlePoints, 55, 0, "公会战积分"},
    {AwardType::emblemPoints, 55, 0, "徽章积分"},
    {AwardType::summonPoints, 55, 0, "召唤积分"},
    {AwardType::teamExperience, 241, 0, "团队经验"},
    {AwardType::heroExperience, 243, 0, "上阵英灵经验"},
    {AwardType::wood, 42, 0, "木材", Color::COLOR_GREEN},
    {AwardType::contribution, 152, 0, "贡献度", orange},
    {AwardType::arenaPoints, 70, 0, "跨服竞技积分", orange},
};

AwardLook itemLook(int cfgId) {
    const auto item = AwardSource::item(cfgId);
    if (!item)
        return {};
    // The rank is that of the hero the item belongs to. It is 0 when there is no such hero or he
    // is unknown, and a reward row then hides its rank frame.
    const auto owner = item->role_cfg != 0 ? AwardSource::hero(item->role_cfg) : std::nullopt;
    return {.picture = item->IconPath,
            .name = item->name,
            .nameColor = Color::StarColor(item->quality),
            .grade = item->quality,
            .rank = owner ? owner->rank : 0,
            .description = withLineBreaks(item->describe)};
}

// Sets no description, so a reward row shows the count in its first line, as it does for
// currencies. An item sets one even when its text is empty.
AwardLook heroLook(int cfgId) {
    const auto hero = AwardSource::hero(cfgId);
    if (!hero)
        return {};
    return {.picture = heroPictures::head(hero->resId),
            .name = hero->name,
            .nameColor = Color::StarColor(hero->star),
            .grade = hero->star,
            .rank = hero->rank};
}

AwardLook currencyLook(int type) {
    const auto* currency = std::ranges::find(currencies, type, &Currency::type);
    // A type without a row ends here; reading on would go past the table.
    if (currency == std::end(currencies))
        return {};
    return {.picture = "Assets/GoodsIcon/" + std::to_string(currency->icon) + ".png",
            .name = currency->nameId != 0 ? LanguageConfig::Get(currency->nameId)
                                          : LanguageConfig::phrase(currency->fixedName),
            .nameColor = currency->color};
}

} // namespace

AwardLook awardLook(int type, int cfgId) {
    if (type == AwardType::item)
        return itemLook(cfgId);
    return type == AwardType::hero ? heroLook(cfgId) : currencyLook(type);
}

// Adds to the entry of the same type and id, or appends a new one, so the order of first arrival
// stays. Repeats within `arrived` merge too: 50 and 30 of one item become a single entry of 80.
// The sum is made in 64 bits and then limited, so a huge count stops at the bound instead of
// wrapping round.
void gatherAwards(std::vector<SCMD1299Info>& held, const std::vector<SCMD1299Info>& arrived) {
    for (const SCMD1299Info& entry : arrived) {
        const auto same = std::ranges::find_if(held, [&](const SCMD1299Info& other) {
            return other.a_type == entry.a_type && other.b_cfg == entry.b_cfg;
        });
        if (same == held.end())
            held.push_back(entry);
        else
            same->c_num = saturated(std::int64_t{same->c_num} + entry.c_num);
    }
}

std::string withLineBreaks(std::string description) {
    // Two characters, a backslash and an "n", not a line break.
    constexpr std::string_view written = "\\n";
    // Searches on from the place just replaced, so earlier text isn't scanned again and two marks
    // in a row both become breaks.
    for (auto at = description.find(written); at != description.npos; at = description.find(written, at))
        description.replace(at, written.size(), "\n");
    return description;
}
