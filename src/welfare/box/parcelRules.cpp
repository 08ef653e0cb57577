/*
 * Works out a parcel's name and picture by its kind. Plain amounts come from a small table of text
 * and icon numbers; heroes and items go through awardLook, with the count added afterwards.
 * Certain items from friends take name and icon from the market's data instead.
 */
#include "welfare/box/parcelRules.h"

#include "core/tables/LanguageConfig.h"
#include "items/market/MarketMgr.h"

namespace {

constexpr struct Amount {
    int kind, nameText, icon;
} amounts[] = {
    {ParcelKind::teamExperience, 150, 241},
    {ParcelKind::heroExperience, 151, 243},
    {ParcelKind::diamonds, 152, 45},
    {ParcelKind::crystals, 153, 44},
    {ParcelKind::gold, 154, 43},
    {ParcelKind::energy, 155, 242},
};

std::string iconPath(int icon) {
    return "Assets/GoodsIcon/" + std::to_string(icon) + ".png";
}

// The server tells them apart only by these words: "a friend's gift", but not "a friend's gift (mystery".
bool isMarketPackFromFriend(std::string_view origin) {
    return origin.find("好友送礼") != origin.npos && origin.find("好友送礼(神秘") == origin.npos;
}

AwardLook itemLook(const SCMD4100Info& parcel) {
    AwardLook look = awardLook(AwardType::item, parcel.c_cfgId.value);
    // WelfareBoxItem hands the rank to heroMarks::showElite, which is meant for heroes, so an
    // item's rank is cleared.
    look.rank = 0;
    if (isMarketPackFromFriend(parcel.e_from)) {
        const SCMD1243Info* pack = MarketMgr::getInstance().getMarkCfgByCfgId(parcel.c_cfgId.value);
        // An unknown pack loses both name and picture, so that awardLook's answer for the same id
        // doesn't show in their place.
        look.name = pack ? std::string(pack->e_name) : "";
        look.picture = pack ? iconPath(pack->d_icon.value) : "";
    }
    return look;
}

} // namespace

AwardLook parcelLook(const SCMD4100Info& parcel) {
    const int kind = parcel.b_type.value;
    const std::string count = std::to_string(parcel.d_num);
    AwardLook look;
    for (const Amount& amount : amounts)
        if (amount.kind == kind) {
            look.picture = iconPath(amount.icon);
            // The count follows the name directly and the function returns here, so the "×" below
            // isn't added to amounts.
            look.name = LanguageConfig::Get(amount.nameText) + count;
            return look;
        }
    if (kind == ParcelKind::hero)
        look = awardLook(AwardType::hero, parcel.c_cfgId.value);
    else if (kind == ParcelKind::item)
        look = itemLook(parcel);
    // An item named "Sword" with a count of 3 becomes "Sword×3". An empty name stays empty, or a
    // bare "×3" would appear.
    if (!look.name.empty())
        look.name = LanguageConfig::phrase("{0}×{1}", look.name, count);
    return look;
}
