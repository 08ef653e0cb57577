#include "pages/tabTable.h"

#include "core/display/PopKey.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "pages/ContentType.h"
#include "pages/sources/ActivitySource.h"
#include "pages/sources/ArenaSource.h"

using namespace PopKey;

namespace tabTable {

std::string Tab::name() const {
    return textId != 0 ? LanguageConfig::Get(textId) : std::string(fixedText);
}

std::vector<Row> rows() {
    // clang-format off
    return {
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

        // Diamond rankings
        {65, {{DIAMOND_RECHARGE_RANK, 1828}}},
        {66, {{DIAMOND_CONSUME_RANK, 1829}}},
        {67, {{DIAMOND_LIANJIN_CONSUME_RANK, 1830}}},
        {68, {{DIAMOND_DREAM_RANK, 1831}}},
        {69, {{DIAMOND_SHOP_RANK, 1832}}},
        {77, {{OVER_SERVER_DIAMOND_CONSUME_RANK, 1917}}},
        {80, {{DIAMOND_RECHANGE_SERVER_RANK, 1941}}},
        {81, {{DIAMOND_LIANJING_SERVER_RANK, 1942}}},
        {82, {{DIAMOND_DREAM_SERVER_RANK, 1943}}},
        {83, {{DIAMOND_SHOP_SERVER_RANK, 1944}}},
        {84, {{DIAMOND_DAILY_RANK, 1945}}},
        {85, {{DIAMOND_DAILY_SERVER_RANK, 1946}}},
        {94, {{DIAMOND_DAILY_CONSUME_RANK, 1961}}},
        {95, {{DIAMOND_DAILY_LIANJING_RANK, 1962}}},
        {96, {{DIAMOND_DAILY_DREAM_RANK, 1963}}},
        {97, {{DIAMOND_DAILY_SHOP_RANK, 1964}}},
        {98, {{DIAMOND_DAILY_CONSUME_SERVER_RANK, 1965}}},
        {99, {{DIAMOND_DAILY_LIANJING_SERVER_RANK, 1966}}},
        {100, {{DIAMOND_DAILY_DREAM_SERVER_RANK, 1967}}},
        {101, {{DIAMOND_DAILY_SHOP_SERVER_RANK, 1968}}},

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
}

namespace {

struct Candidate {
    Tab tab;
    bool listed = true;
};

constexpr auto running = ActivitySource::activityIsBegin;
constexpr auto notEnded = ActivitySource::isActivityOpenById;

std::vector<Candidate> arenaTabs() {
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

std::vector<Candidate> summonActivityTabs() {
    return {
        {{YL_CALL_ACTIVITY_LIST, 1495}},
        {{YL_CALL_ACTIVITY_PURPLE_CARD_RANK, 1700}, running(48)},
        {{YL_CALL_ACTIVITY_TIMES_RANK, 1701}, running(49)},
        {{YL_CALL_ACTIVITY_STAR_NUMS_RANK, 1702}, running(50)},
    };
}

std::vector<Candidate> raceTabs() {
    return {
        {{CHONG_BANG_LV, 1193}, notEnded(43)},  {{CHONG_BANG_FIGHT_POINT, 1194}, notEnded(43)},
        {{CHONG_BANG_ROB, 1293}, notEnded(43)}, {{CHONG_BANG_COPY, 1195}, notEnded(43)},
        {{CHONG_BANG_LD, 1713}, notEnded(75)},  {{CHONG_BANG_YL, 1714}, notEnded(76)},
        {{CHONG_BANG_ZL, 1715}, notEnded(74)},  {{CHONG_BANG_GH, 1716}, notEnded(77)},
    };
}

std::vector<Candidate> promotionTabs() {
    return {
        {{UI_RUNNING_CHARGE, 1089}, running(33)},
        {{UI_RUNNING_CONSUMPTION, 1090}, running(34)},
        {{DIAMOND_RECHARGE, 1816}, running(86)},
        {{DIAMOND_CONSUME, 1817}, running(87)},
        {{DIAMOND_LIANJIN_CONSUME, 1818}, running(88)},
        {{DIAMOND_DREAM, 1819}, running(89)},
        {{DIAMOND_SHOP, 1820}, running(90)},
        {{OVER_SERVER_DIAMOND_CONSUME, 1916}, running(96)},
        {{DIAMOND_RECHANGE_SERVER, 1935}, running(97)},
        {{DIAMOND_LIANJING_SERVER, 1936}, running(98)},
        {{DIAMOND_DREAM_SERVER, 1937}, running(99)},
        {{DIAMOND_SHOP_SERVER, 1938}, running(100)},
        {{DIAMOND_DAILY, 1939}, running(101)},
        {{DIAMOND_DAILY_SERVER, 1940}, running(102)},
        {{DIAMOND_DAILY_CONSUME, 1953}, running(103)},
        {{DIAMOND_DAILY_LIANJING, 1954}, running(104)},
        {{DIAMOND_DAILY_DREAM, 1955}, running(105)},
        {{DIAMOND_DAILY_SHOP, 1956}, running(106)},
        {{DIAMOND_DAILY_CONSUME_SERVER, 1957}, running(107)},
        {{DIAMOND_DAILY_LIANJING_SERVER, 1958}, running(108)},
        {{DIAMOND_DAILY_DREAM_SERVER, 1959}, running(109)},
        {{DIAMOND_DAILY_SHOP_SERVER, 1960}, running(110)},
    };
}

std::vector<Tab> listed(const std::vector<Candidate>& candidates) {
    std::vector<Tab> tabs;
    for (const Candidate& candidate : candidates)
        if (candidate.listed)
            tabs.push_back(candidate.tab);
    return tabs;
}

} // namespace

std::optional<std::vector<Tab>> presentTabs(int type) {
    switch (type) {
    case ContentType::TYPE_3: return listed(arenaTabs());
    case ContentType::TYPE_6: return listed(welfareTabs());
    case ContentType::TYPE_HAPPY_CHARGE: return listed(promotionTabs());
    case ContentType::TYPE_CHONG_BANG: return listed(raceTabs());
    case ContentType::TYPE_YINGLING_CALL_ACTIVITY: return listed(summonActivityTabs());
    default: return std::nullopt;
    }
}

bool defaultFollowsTabs(int type) {
    return type == ContentType::TYPE_HAPPY_CHARGE || type == ContentType::TYPE_CHONG_BANG;
}

} // namespace tabTable
