// The notifications that open a content type, sent from anywhere and heard by MainContentCtrl. The payload is the
// `PopKey` of the tab to show; none, 0 or a negative one asks for the type's default tab.
#pragma once

#include <string>
#include <string_view>

namespace ShowContentEvent {

std::string nameOf(int type);
int getType(std::string_view eventType); // 0 for a name without a number

void send(int type);
void send(int type, int panelKey);
void sendForKey(int panelKey); // of whichever type has that tab

constexpr std::string_view EVENT_SHOW_CONTENT = "evt_show_content_";

constexpr std::string_view EVENT_SHOW_CONTENT_TEST = "evt_show_content_-100";
constexpr std::string_view EVENT_SHOW_CONTENT_MAIN = "evt_show_content_1";
constexpr std::string_view EVENT_SHOW_CONTENT_COPY = "evt_show_content_2";
constexpr std::string_view EVENT_SHOW_CONTENT_PVP = "evt_show_content_3";
constexpr std::string_view EVENT_SHOW_CONTENT_CHAT = "evt_show_content_4";
constexpr std::string_view EVENT_SHOW_CONTENT_YLZH = "evt_show_content_5";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_MAIN = "evt_show_content_6";
constexpr std::string_view EVENT_SHOW_CONTENT_YLXZ = "evt_show_content_7";
constexpr std::string_view EVENT_SHOW_CONTENT_EQUIP = "evt_show_content_8";
constexpr std::string_view EVENT_SHOW_CONTENT_YINGLING = "evt_show_content_9";
constexpr std::string_view EVENT_SHOW_CONTENT_TRADE = "evt_show_content_10";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_MJ = "evt_show_content_11";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_QF = "evt_show_content_12";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_ZF = "evt_show_content_13";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_DH = "evt_show_content_14";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_SW = "evt_show_content_15";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_DA = "evt_show_content_16";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_JL = "evt_show_content_17";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_HD = "evt_show_content_18";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_CZ = "evt_show_content_19";
constexpr std::string_view EVENT_SHOW_CONTENT_BOSSSHILIAN = "evt_show_content_20";
constexpr std::string_view EVENT_SHOW_CONTENT_CHENGJIU = "evt_show_content_21";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_SJ = "evt_show_content_23";
constexpr std::string_view EVENT_SHOW_CONTENT_ZH_RESULT = "evt_show_content_24";
constexpr std::string_view EVENT_SHOW_CONTENT_YL_CAILIAO = "evt_show_content_25";
constexpr std::string_view EVENT_SHOW_CONTENT_MAIL = "evt_show_content_26";
constexpr std::string_view EVENT_SHOW_CONTENT_SETTING = "evt_show_content_27";
constexpr std::string_view EVENT_SHOW_CONTENT_WELFARE_TL = "evt_show_content_28";
constexpr std::string_view EVENT_SHOW_CONTENT_RANK = "evt_show_content_29";
constexpr std::string_view EVENT_SHOW_CONTENT_GEM_COPY = "evt_show_content_30";
constexpr std::string_view EVENT_SHOW_CONTENT_SKILL = "evt_show_content_31";
constexpr std::string_view EVENT_SHOW_CONTENT_RAIDERS_INFO = "evt_show_content_32";
constexpr std::string_view EVENT_SHOW_CONTENT_RAIDERS_MER = "evt_show_content_33";
constexpr std::string_view EVENT_SHOW_CONTENT_EMBLEM = "evt_show_content_34";
constexpr std::string_view EVENT_SHOW_CONTENT_RAIDERS_BUFF = "evt_show_content_35";
constexpr std::string_view EVENT_SHOW_CONTENT_RAIDERS_BATTLE = "evt_show_content_36";
constexpr std::string_view EVENT_SHOW_CONTENT_HAPPY_CHARGE = "evt_show_content_37";
constexpr std::string_view EVENT_SHOW_CONTENT_HZ_JIFEN = "evt_show_content_38";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_BATTLE_ENTER = "evt_show_content_39";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_BATTLE_MAIN = "evt_show_content_40";
constexpr std::string_view EVENT_SHOW_CONTENT_HAPPY_CHARGE_ONLY = "evt_show_content_41";
constexpr std::string_view EVENT_SHOW_CONTENT_HAPPY_COMSUME_ONLY = "evt_show_content_42";
constexpr std::string_view EVENT_SHOW_CONTENT_HAPPY_DOUBLE_CHARGE = "evt_show_content_43";
constexpr std::string_view EVENT_SHOW_CONTENT_YINGLING_MATE = "evt_show_content_44";
constexpr std::string_view EVENT_SHOW_CONTENT_ACTIVE_REWARD = "evt_show_content_45";
constexpr std::string_view EVENT_SHOW_CONTENT_FAIRY_GET = "evt_show_content_46";
constexpr std::string_view EVENT_SHOW_CONTENT_CHONG_BANG = "evt_show_content_47";
constexpr std::string_view EVENT_SHOW_CONTENT_YINGLING_OTHER_MATE = "evt_show_content_48";
constexpr std::string_view EVENT_SHOW_CONTENT_LIANJI = "evt_show_content_49";
constexpr std::string_view EVENT_SHOW_CONTENT_APPSTORE = "evt_show_content_50";
constexpr std::string_view EVENT_SHOW_CONTENT_WEIXIN = "evt_show_content_51";
constexpr std::string_view EVENT_SHOW_CONTENT_INVEST_PLAN = "evt_show_content_52";
constexpr std::string_view EVENT_SHOW_CONTENT_SKILL_TALENT_PREVIEW = "evt_show_content_53";
constexpr std::string_view EVENT_SHOW_CONTENT_SM_SHOP = "evt_show_content_54";
constexpr std::string_view EVENT_SHOW_CONTENT_YL_CALL_ACTIVITY = "evt_show_content_55";
constexpr std::string_view EVENT_SHOW_FAIRY_PREVIEW = "evt_show_content_56";
constexpr std::string_view EVENT_SHOW_CONTENT_ZH_CHANGE = "evt_show_content_57";
constexpr std::string_view EVENT_SHOW_TUJIAN_TEAM = "evt_show_content_58";
constexpr std::string_view EVENT_SHOW_CONTENT_GEM = "evt_show_content_59";
constexpr std::string_view EVENT_SHOW_CONTENT_GEM_COPY_ENEMY = "evt_show_content_60";
constexpr std::string_view EVENT_SHOW_YL_EXCHANGE = "evt_show_content_61";
constexpr std::string_view EVENT_SHOW_TUJIAN_3 = "evt_show_content_62";
constexpr std::string_view EVENT_SHOW_CONTENT_DAILY_ACTIVITY = "evt_show_content_63";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_BOSS = "evt_show_content_64";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_RECHARGE = "evt_show_content_65";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_CONSUME = "evt_show_content_66";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_LIANGJIN_CONSUME = "evt_show_content_67";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DREAM = "evt_show_content_68";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_SHOP = "evt_show_content_69";
constexpr std::string_view EVENT_SHOW_CONTENT_VOCATION_AWAKE_PREVIEW = "evt_show_content_70";
constexpr std::string_view EVENT_SHOW_CONTENT_YLDIAN_ENTRANCE_ONE = "evt_show_content_71";
constexpr std::string_view EVENT_SHOW_CONTENT_YLDIAN_ENTRANCE_TWO = "evt_show_content_72";
constexpr std::string_view EVENT_SHOW_CONTENT_GEM_COPY_ENEMY_TWO = "evt_show_content_73";
constexpr std::string_view EVENT_SHOW_CONTENT_RUNE = "evt_show_content_74";
constexpr std::string_view EVENT_SHOW_CONTENT_SIGNTOWER_STAR = "evt_show_content_75";
constexpr std::string_view EVENT_SHOW_CONTENT_BUY_FOR_FRIEND = "evt_show_content_76";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_CONSUME_OVER_SERVER = "evt_show_content_77";
constexpr std::string_view EVENT_SHOW_CONTENT_MYS_ENTER = "evt_show_content_78";
constexpr std::string_view EVENT_SHOW_CONTENT_MYS = "evt_show_content_79";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_RECHARGE_SERVER = "evt_show_content_80";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_LIANGJIN_CONSUME_SERVER = "evt_show_content_81";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DREAM_SERVER = "evt_show_content_82";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_SHOP_SERVER = "evt_show_content_83";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY = "evt_show_content_84";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_SERVER = "evt_show_content_85";
constexpr std::string_view EVENT_SHOW_CONTENT_PDOVREL_RECHARGE_PC = "evt_show_content_90";
constexpr std::string_view EVENT_SHOW_CONTENT_PDOVREL_RECHARGE_INGAME = "evt_show_content_91";
constexpr std::string_view EVENT_SHOW_CONTENT_PDOVREL_RECHARGE_PRICE_LIST = "evt_show_content_92";
constexpr std::string_view EVENT_SHOW_CONTENT_PDOVREL_RECHARGE_PAY_METHOD = "evt_show_content_93";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_CONSUME = "evt_show_content_94";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_LIANJING = "evt_show_content_95";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_DREAM = "evt_show_content_96";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_SHOP = "evt_show_content_97";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_CONSUME_SERVER = "evt_show_content_98";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_LIANJING_SERVER = "evt_show_content_99";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_DREAM_SERVER = "evt_show_content_100";
constexpr std::string_view EVENT_SHOW_CONTENT_DIAMOND_DAILY_SHOP_SERVER = "evt_show_content_101";
constexpr std::string_view EVENT_SHOW_CONTENT_PVP_TEAM_INFO = "evt_show_content_102";
constexpr std::string_view EVENT_SHOW_CONTENT_SOCIAL = "evt_show_content_1100";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_APPLY = "evt_show_content_1101";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_CREATE = "evt_show_content_1102";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_MAIN = "evt_show_content_1103";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_CKYB = "evt_show_content_1104";
constexpr std::string_view EVENT_SHOW_CONTENT_GUILD_PCYB = "evt_show_content_1106";
constexpr std::string_view EVENT_SHOW_CONTENT_COPY_FLAG = "evt_show_content_2001";
constexpr std::string_view EVENT_SHOW_CONTENT_COPY_INfO = "evt_show_content_2002";

} // namespace ShowContentEvent
