/*
 * Raises the messages that appear over a page: marquee and banner, warnings and shortage
 * questions, fading lines, award windows and bulletins. Some are caused by records sent from the
 * session, as the server would send them, and others by calling the tip's own object. Tips that
 * keep their content in a field need it filled before showTip(). The closing wait names a part of
 * the message, which proves that it was built.
 */
#include "screens/Screen.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "login/LoginProxy.h"
#include "net/records/notices.h"
#include "net/records/stages.h"
#include "net/records/welfare.h"
#include "tips/ChengjiuTip.h"
#include "tips/SaleTip.h"
#include "tips/TextTip.h"
#include "tips/TextTip2.h"
#include "tips/TujianHeTip.h"
#include "tips/awards/AwardTip.h"
#include "tips/awards/AwardTip2.h"
#include "tips/awards/AwardTip3.h"
#include "tips/awards/AwardTip4.h"
#include "tips/awards/awardRules.h"
#include "ui/modal/TipsManager.h"

namespace {

constexpr int patronsBoomerang = 5184, ironOre = 3001, startingHero = 1671;

// Fetches the text from the game's own language table, so that what is shown and what is expected
// change together.
const std::string& words(int id) {
    return LanguageConfig::Get(id);
}

} // namespace

TEST_F(Screen, marqueeAndBanner) {
    login();
    game.session().answer("marquee");
    pass(9000);
    game.session().answer("banner");
    waitFor("news");
}

TEST_F(Screen, shutdownCountdown) {
    login();
    // 3700 seconds are one hour, one minute and 40 seconds, so every part of the countdown has
    // something to show. The record carries the moment as text.
    const auto moment = static_cast<int>(TimeMgr::getInstance().serverTimeSec()) + 3700;
    game.session().send(4300, SCMD4300{SCMD4300::shutdown, "The realm rests tonight.", std::to_string(moment)});
    waitFor("_N_label_time");
}

TEST_F(Screen, warning) {
    login();
    // The same command leads to different messages depending on the item. Iron ore only brings a
    // line of warning, while item 7593 in awakeningShortage brings a question.
    game.session().send(9003, SCMD9003{ironOre});
    waitFor("_T_label_info");
}

TEST_F(Screen, goldShortage) {
    login();
    game.session().refuse(106);
    waitFor("YES");
}

TEST_F(Screen, awakeningShortage) {
    login();
    game.session().send(9003, SCMD9003{7593});
    waitFor("YES");
}

TEST_F(Screen, moreTries) {
    login();
    // This record brings the price of 20 diamonds for 3 more tries. It goes first, because the
    // error sent next is what raises the question about them.
    game.session().send(2013, SCMD2013{.a_diamond = 20, .b_add_tiems = 3});
    game.session().send(9002, SCMD9002{.a_ErrCode = 2006});
    waitFor("YES");
}

TEST_F(Screen, longPriceQuestion) {
    login();
    TipsManager::show("SaleTip",
                      SaleTip::Data{.type = SaleTip::DIAMOND, .money = "120", .content = "Challenge the champion for"});
    waitFor("okBtn");
}

TEST_F(Screen, fadingLine) {
    timeToSettle = 300;
    login();
    const TextTip::Data pieces{{120, 72, words(977), 30, 0xFF9900}, {200, 72, words(978), 30, 0xFFF100}};
    TipsManager::show("TextTip", pieces, false, 100, 444);
    // Checked without letting time pass, as the line fades away by itself.
    EXPECT_TRUE(TipsManager::current());
}

TEST_F(Screen, achievementBanner) {
    login();
    // The banner takes its words from this field, so it is filled before showTip().
    ChengjiuTip::getInstance().vo = {"Win ten battles in Misty Vale", 50};
    ChengjiuTip::getInstance().showTip();
    waitFor("_N_label_prize2");
}

TEST_F(Screen, comboBanner) {
    login();
    TujianHeTip::getInstance().vo = {"Wardens of the Ford", "att", 120};
    TujianHeTip::getInstance().showTip();
    waitFor("_N_label_prize");
}

TEST_F(Screen, textBanner) {
    login();
    TextTip2::getInstance().showTip(words(1810), words(1811) + "2000 gold");
    // The title is compared as well as awaited, so a banner that shows the wrong text fails here.
    expectText("_N_label_title", words(1810));
}

TEST_F(Screen, award) {
    login();
    AwardTip::getInstance().showTip(AwardType::hero, startingHero, 1, "A new hero joins you");
    expectText("_txt3", "×1");
}

TEST_F(Screen, giftWords) {
    login();
    SCMD4011 gift;
    // Ten different items, 25 of each, to see how the window puts their names into words.
    for (const int item : {2001, 3001, 3002, 3003, 5184, 1107, 6470, 6471, 6472, 7593})
        gift.b_awards.push_back({item, 25});
    push(4011, gift);
    waitFor("_btn");
}

TEST_F(Screen, endlessGiftWords) {
    login();
    SCMD4011 gift;
    // The same item a hundred times over, as separate entries. The text becomes far longer than
    // any window, and its button must still be found.
    for (int i = 0; i < 100; ++i)
        gift.b_awards.push_back({ironOre, 25});
    push(4011, gift);
    waitFor("_btn");
}

TEST_F(Screen, helpRequest) {
    login();
    AwardTip2::offers().showOffer({{"Wren", 0xFFCC00}, {words(1215)}}, {{"Marina", 0xFF00FF}, {" Lv.42"}}, 7);
    waitFor("_btn_2");
}

TEST_F(Screen, fewRewards) {
    login();
    // A reward is a type, an id and an amount. Gold is no item, so its id is 0: {gold, 0, 2500}
    // means 2500 gold.
    AwardTip3::getInstance().showTip({{AwardType::item, patronsBoomerang, 1}, {AwardType::gold, 0, 2500}},
                                     "You receive");
    waitFor("_itemPic");
}

TEST_F(Screen, manyRewards) {
    login();
    // Five rewards of different types. The diamonds, at 2'000'000'000, come close to the largest
    // 32-bit int, 2'147'483'647, and so give the widest figure.
    AwardTip3::getInstance().showTip({{AwardType::hero, startingHero, 1},
                                      {AwardType::item, ironOre, 60},
                                      {AwardType::diamonds, 0, 2'000'000'000},
                                      {AwardType::wood, 0, 12},
                                      {AwardType::crystals, 0, 300}},
                                     "You receive");
    waitFor("_itemPic");
}

TEST_F(Screen, itemCard) {
    login();
    // The card looks up its item by this id, so it is set before the card is shown.
    AwardTip4::getInstance().itemCfg = ironOre;
    AwardTip4::getInstance().showTip();
    waitFor("_N_label_itemname");
}

TEST_F(Screen, bulletin) {
    // The bulletin tests pass false to the login, unlike the others here, because they need the
    // bulletin itself on the screen.
    login(false);
    tap("_btnOpen");
    waitFor("_btnHide");
}

TEST_F(Screen, manyBulletins) {
    login(false);
    Value::Array bulletins;
    // Fourteen entries make the list longer than usual, and the week number in the title tells
    // them apart.
    for (int week = 1; week <= 14; ++week)
        bulletins.push_back(Value::Object{{"id", week}, {"title", "News of week " + std::to_string(week)}});
    LoginProxy::getInstance().setEnterGameNotice(bulletins);
}
