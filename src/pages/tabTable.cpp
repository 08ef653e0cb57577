/*
 * Supplies the tabs of the content types in two ways. rows() builds the whole table anew at each
 * call, from a literal list and the diamond rankings. presentTabs() serves the five types whose
 * tabs come and go: a builder per type makes candidates, each with its condition worked out at
 * that moment, and listed() keeps those that hold. The conditions come from the activity and arena
 * sources and the invitation switch, so a result is a snapshot and has to be asked for again after
 * a change.
 */
#include "pages/tabTable.h"

#include "core/display/PopKey.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ContentType.h"
#include "pages/diamondActivities.h"
#include "pages/raceTabs.h"
#include "pages/sources/ActivitySource.h"
#include "pages/sources/ArenaSource.h"

using namespace PopKey;

namespace tabTable {

// A text id of 0 means that there is none: {UI_MAIN_PAGE, 1030} looks up text 1030, while
// {UI_MARKET, "礼包"} hands its words to phrase(). fixedText is only a view, so it must point to
// text that outlives the tab, as literals do.
std::string Tab::name() const {
    return textId != 0 ? LanguageConfig::Get(textId) : LanguageConfig::phrase(fixedText);
}

// A key may stand under several types, as UI_WELFARE_CZ does under 5 and 19, so a key alone
// doesn't tell the type. A value after the tab list is the default key: type 6 opens on
// UI_WELFARE_HD, though UI_RAIDERS_MAIN2 comes first.
std::vector<Row> rows() {
    // clang-format off
    std::vector<Row> all{
        // The main buttons and the stages
        {1, {{UI_MAIN_PAGE, 1030}}},
        {2, {{COPY_CHAPTER, 1014}, {BOSSTEST_MAIN_PANEL, 1015}, {COPY_SIGN_TOWER, 1905}, {BOSSATTACK_VIEW, 1016},
            {AIR_BOSS, 1017}}},
        {2001, {{COPY_FLAG, 1018}, {BOSSTEST_MAIN_PANEL, 1019}, {BOSSATTACK_VIEW, 1020}, {AIR_BOSS, 1021}}},
        {2002, {{COPY_INFO, 1022}, {BOSSTEST_MAIN_PANEL, 1023}, {BOSSATTACK_VIEW, 1024}, {AIR_BOSS, 1025}}},
        {3, {{PVP_ROBMAIN}, {PVP_ATKREPORT}, {PVP_DEFREPORT}, {PVP_WEEKAWARD}}},
        {4, {{UI_CHAT_WORLD, 1026}, {CHAT_PANEL, 1027}, {CHAT_HELP, 1028}, {FRIEND_MAIN_PANEL, 1004}}},
        {5, {{YINGLING_ZHAOHUAN, 1034}, {YINGLING_ZHAOHUAN_FREE, 1035}, {UI_WELFARE_CZ, 1036}, {UI_MARKET, "礼包"}}},
        {6, {{UI_RAIDERS_MAIN2}, {ACTIVE_REWARD}, {UI_WELFARE_FL}, {UI_WELFARE_HD}, {ACHIEVEMENT_MAIN_PANEL},
            {INVITE_MY}, {INVITE_OTHER}}, UI_WELFARE_HD},

        // Heroes, summon and codex
        {7, {{YINGLING_SELECT, 1033}}},
        {9, {{YINGLING_SHENGJI, 1043}, {YINGLING_CP, 1044}, {YINGLING_TUPO, 1045}, {YINGLING_DELIVER, "传递属性"},
            {YINGLING_ZHUANZHI, "转职"}}},
        {24, {{YINGLING_ZH_RESULT, 1038}}},
        {25, {{YINGLING_DECOMPOSE, 1046}, {YINGLING_CHIP, 1047}, {YINGLING_STUFF, 1048}, {YINGLING_EQUIP, 1049}}},
        {44, {{YINGLING_MATE, 1098}}},
        {48, {{YINGLING_OTHER_MATE, 1201}}},
        {55, {{YL_CALL_ACTIVITY_LIST}, {YL_CALL_ACTIVITY_PURPLE_CARD_RANK}, {YL_CALL_ACTIVITY_TIMES_RANK},
            {YL_CALL_ACTIVITY_STAR_NUMS_RANK}}},
        {57, {{YINGLING_ZH_CHANGE, 1192}}},
        {58, {{ACHIEVEMENT_TUJIAN, 1617}}},
        {61, {{YL_EXCHANGE, 1707}, {YINGLING_ADVANCE, "英灵进阶"}}},
        {62, {{TUJIAN_3, "奇缘图鉴"}}},

        // Gear, skills and growth
        {8, {{UI_EQUIP, 1039}, {UI_TREASURE_STRONG, 1622}, {UI_TREASURE_WASH, 1642}, {UI_TREASURE_COMPOSE, 1664},
            {UI_EQUIP_COMPOSE, 1040}}},
        {34, {{UI_EMBLEM, 1084}, {UI_EMBLEM_STRONG, 1085}, {UI_EMBLEM_ADVANCE, 1086}, {UI_EMBLEM_UPSTAR, 1087}}},
        {46, {{UI_FAIRY_GET, 1088}, {UI_FAIRY_WEAR, 1190}, {UI_FAIRY_UPLV, 1191}, {UI_FAIRY_CHANGE, 1192}}},
        {56, {{UI_FAIRY_PREVIEW, "精灵预览"}}},
        {59, {{UI_GEM, 1041}, {UI_GEM_CP, 1042}, {RUNE, "符文之语"}, {RUNE_CP, "符文合成"}}},
        {74, {{RUNE_WEAR, "符文镶嵌"}}},
        {49, {{LIANJI, 1200}}},
        {31, {{UI_SKILL_AOYI, 1082}, {UI_SKILL_LEAD, 1083}, {UI_SKILL_TALENT, 1272}, {VOCATION_AWAKE, 1861}}},
        {53, {{UI_SKILL_TALENT_PREVIEW, 1271}}},
        {70, {{VOCATION_AWAKE_PREVIEW, 1862}}},

        // Dungeons, bosses and treasure hunts
        {30, {{UI_CAVE_ENTER, 1882}, {YLD_COPY_ENTRANCE, 1684}, {HZ_COPY, 1080}, {GEM_COPY, 1081}}},
        {38, {{HZ_COPY_JIFEN, 1094}}},
        {60, {{YLD_COPY_ENEMY, 1883}}},
        {71, {{YLD_COPY, 1885}}},
        {72, {{YLD_COPY_ENTRANCE_TWO, 1886}}},
        {73, {{YLD_COPY_ENEMY_TWO, 1884}}},
        {64, {{GUILD_BOSS, 1833}}},
        {75, {{RUNE_STAR, 1906}}},
        {78, {{MYS_ENTER, "神秘宝藏"}}},
        {79, {{MYS, "神秘宝藏"}}},

        // Guild
        {1100, {{GUILD, 1003}, {RANK, 1006}, {GUILD_BUILD, 1785}, {GUILD_SHOP, 1786}}},
        {1102, {{GUILD_CREATE, 1007}}},
        {1104, {{GUILD_CKYB, 1008}}},
        {1106, {{GUILD_PCYB, 1009}}},
        {39, {{UI_GUILD_BATTLE_ENTER, 1095}}},
        {40, {{UI_GUILD_BATTLE_MAIN, 1096}, {UI_GUILD_BATTLE_CHANGE, 1192}}},

        // Social, rankings and PvP team
        {26, {{MAIL, 1067}}},
        {29, {{UI_RANK_FP, 1076}, {UI_RANK_PERSON, 1077}, {UI_RANK_YL, 1078}, {UI_RANK_GUILD, 1079}}},
        {76, {{FRIEND_MAIN_PANEL_SPECIAL, 1004}}},
        {102, {{PVP_OVER_SERVER_TEAM, 1977}}},

        // Welfare, shops and promotions
        {10, {{UI_TRADE_BUY, 1031}, {UI_TRADE_SELL, 1032}}},
        {11, {{UI_WELFARE_MJ, 1054}}},
        {12, {{UI_WELFARE_QF, 1055}}},
        {13, {{UI_WELFARE_ZF, 1056}}},
        {14, {{UI_WELFARE_DH, 1057}}},
        {15, {{UI_WELFARE_SW, 1058}}},
        {16, {{UI_WELFARE_DA, 1059}}},
        {17, {{UI_WELFARE_JL, 1060}}},
        {18, {{UI_WELFARE_HD, 1063}}},
        {19, {{UI_WELFARE_CZ, 1064}}},
        {28, {{UI_WELFARE_TL, 1061}}},
        {21, {{ACHIEVEMENT_MAIN_PANEL, 1062}}},
        {23, {{UI_TEST, 1065}, {UI_WELFARE_SJ, 1066}}},
        {45, {{ACTIVE_REWARD, 1097}}},
        {50, {{APPSTORE, 1228}}},
        {51, {{INVITE_MY, 1229}}},
        {52, {{INVEST_PLAN, 1226}, {INVEST_REWARD, 1227}}},
        {54, {{SM_SHOP, "神秘商店"}}},
        {63, {{DAILY_ACTIVITY, 1720}}},
        {37, {{UI_RUNNING_CHARGE}, {UI_RUNNING_CONSUMPTION}, {DIAMOND_RECHARGE}, {DIAMOND_CONSUME},
            {DIAMOND_LIANJIN_CONSUME}, {DIAMOND_DREAM}, {DIAMOND_SHOP}, {OVER_SERVER_DIAMOND_CONSUME},
            {DIAMOND_RECHANGE_SERVER}, {DIAMOND_LIANJING_SERVER}, {DIAMOND_DREAM_SERVER}, {DIAMOND_SHOP_SERVER},
            {DIAMOND_DAILY}, {DIAMOND_DAILY_SERVER}}},
        {41, {{UI_RUNNING_CHARGE, 1091}}},
        {42, {{UI_RUNNING_CONSUMPTION, 1092}}},
        {43, {{UI_DOUBLE_CHARGE, 1093}}},
        {47, {{CHONG_BANG_LV}, {CHONG_BANG_FIGHT_POINT}, {CHONG_BANG_ROB}, {CHONG_BANG_COPY}}},

        // Overseas recharge pages
        {90, {{PDOVREL_RECHARGE_PC, "pc储值"}}},
        {91, {{PDOVREL_RECHARGE_INGAME, "卡密支付"}}},
        {92, {{PDOVREL_RECHARGE_PRICE_LIST, "储值"}}},
        {93, {{PDOVREL_RECHARGE_PAY_METHOD, "支付方式"}}},

        // Settings and game guide
        {27, {{UI_RAIDERS_MAIN, 1068}, {UI_RAIDERS_MAIN2, 1069}, {SYSSETTING, 1071}}},
        {32, {{UI_RAIDERS_INFO, 1072}}},
        {33, {{UI_RAIDERS_MER, 1075}}},
        {35, {{UI_RAIDERS_BUFF, 1073}}},
        {36, {{UI_RAIDERS_BATTLE, 1074}}},

        // Test
        {-100, {{UI_TEST, 1001}, {UI_TEST_2, 1002}}, UI_TEST_2},
    };
    // clang-format on
    for (const DiamondActivity& ranking : diamondActivities)
        all.push_back({ranking.rankPage, {{ranking.rankKey, ranking.rankTabText}}});
    // The diamond rankings now stand at the end as rows of one tab each, the first with type 65,
    // key DIAMOND_RECHARGE_RANK and text 1828.
    return all;
}

namespace {

// A tab with the outcome of its condition, not the condition itself.
struct Candidate {
    Tab tab;
    // True unless a builder says otherwise, so a candidate written without a condition is always
    // listed.
    bool listed = true;
};

// False while an activity is still in preparation.
constexpr auto running = ActivitySource::activityIsBegin;
// True in preparation too, so the race's tabs can show before their activity begins. Without a
// provider both tests are false for every id.
constexpr auto notEnded = ActivitySource::isActivityOpenById;

// Four tabs are unconditional, so the list is never empty. A started arena adds three more, and
// PVP_BEYOND_SERVER as the eighth if the player also has a rank.
std::vector<Candidate> arenaTabs() {
    // Asked once, so that the tabs which depend on it agree.
    const bool started = ArenaSource::isStartArena();
    return {
        {{PVP_ROBMAIN, 1010}},
        {{PVP_DEFREPORT, 1012}},
        {{PVP_BEYOND_SERVER, 1770}, started && ArenaSource::hasCompetency()},
        {{PVP_OVER_SERVER_ROOM, 1978}},
        {{PVP_RANK_PERSON, 1541}, started},
        {{PVP_RANK_SERVER, 1790}, started},
        {{PVP_WEEKAWARD, 1013}},
        {{PVP_EXCHANGE, 1057}, started},
    };
}

// One switch adds or removes both invitation tabs; the five before them always stay.
std::vector<Candidate> welfareTabs() {
    const bool invitations = EntryMgr::getInstance().isOpenInvite();
    return {
        {{UI_RAIDERS_MAIN2, 1069}},
        {{ACTIVE_REWARD, 1097}},
        {{UI_WELFARE_FL, 1050}},
        {{UI_WELFARE_HD, 1051}},
        {{ACHIEVEMENT_MAIN_PANEL, 1062}},
        {{INVITE_MY, 1052}, invitations},
        {{INVITE_OTHER, 1053}, invitations},
    };
}

// The first tab is always there, and each ranking follows an activity of its own. If only 49 is
// running, the list is YL_CALL_ACTIVITY_LIST and YL_CALL_ACTIVITY_TIMES_RANK.
std::vector<Candidate> summonActivityTabs() {
    return {
        {{YL_CALL_ACTIVITY_LIST, 1495}},
        {{YL_CALL_ACTIVITY_PURPLE_CARD_RANK, 1700}, running(48)},
        {{YL_CALL_ACTIVITY_TIMES_RANK, 1701}, running(49)},
        {{YL_CALL_ACTIVITY_STAR_NUMS_RANK, 1702}, running(50)},
    };
}

// The first four race tabs share activity 43 and so vanish together; the other four have one
// activity each. Once 43 has ended while 75 has not, CHONG_BANG_LD moves to the front.
std::vector<Candidate> rankingRaceTabs() {
    std::vector<Candidate> tabs;
    for (const RaceTab& tab : raceTabs)
        tabs.push_back({{tab.key, tab.captionText}, notEnded(tab.activityId)});
    return tabs;
}

// Every tab here has a condition, so the list can come out empty. The two fixed candidates stay
// ahead of the diamond activities, which keep their table's order.
std::vector<Candidate> promotionTabs() {
    std::vector<Candidate> tabs{{{UI_RUNNING_CHARGE, 1089}, running(33)},
                                {{UI_RUNNING_CONSUMPTION, 1090}, running(34)}};
    // Only the prize tabs belong here; the rankings have their own content types, which rows()
    // adds.
    for (const DiamondActivity& ranking : diamondActivities)
        tabs.push_back({{ranking.rewardKey, ranking.rewardTabText}, running(ranking.id)});
    return tabs;
}

// Keeps the order of the candidates, so a builder's order is the order on the screen.
std::vector<Tab> listed(const std::vector<Candidate>& candidates) {
    std::vector<Tab> tabs;
    for (const Candidate& candidate : candidates)
        if (candidate.listed)
            tabs.push_back(candidate.tab);
    return tabs;
}

} // namespace

// Nothing and an empty list differ: nothing means that the type's tabs are fixed in rows(), an
// empty list that the type changes and has no tab at present. A further changing list needs a
// builder and a case here.
std::optional<std::vector<Tab>> presentTabs(int type) {
    switch (type) {
    case ContentType::TYPE_3: return listed(arenaTabs());
    case ContentType::TYPE_6: return listed(welfareTabs());
    case ContentType::TYPE_HAPPY_CHARGE: return listed(promotionTabs());
    case ContentType::TYPE_CHONG_BANG: return listed(rankingRaceTabs());
    case ContentType::TYPE_YINGLING_CALL_ACTIVITY: return listed(summonActivityTabs());
    default: return std::nullopt;
    }
}

// In these two lists any tab can be missing, the first included, so a fixed default key could name
// an absent one. The builders of the other three changing lists always keep their first tab.
bool defaultFollowsTabs(int type) {
    return type == ContentType::TYPE_HAPPY_CHARGE || type == ContentType::TYPE_CHONG_BANG;
}

} // namespace tabTable
