/*
 * Shows either the guild's members or the applications to it, and lets the player act on both. A
 * tap on a member he may manage opens a floating menu at his finger; the chosen entry leads to a
 * question, and a yes carries the action out on that member. Applications come from ChatMgr and
 * are accepted or refused all at once by two buttons. Notifications from the guild and the chat
 * redraw the two lists.
 */
#include "guild/members/GuildRank.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "guild/GuildController.h"
#include "guild/GuildManager.h"
#include "guild/board/ChatMgr.h"
#include "guild/cards/ChatList.h"
#include "guild/guildRules.h"
#include "guild/main/BtnListMenu.h"
#include "tips/question.h"
#include "ui/widgets/usable.h"

namespace {

constexpr int memberListText = 1361, yourPlaceText = 591;
constexpr Rect pageInside{24, 16, 592, 568};

// The members are requested after the removal, so that the answer can show the list without him.
void expel(int accountId) {
    GuildController::getInstance().removeMember(accountId);
    GuildController::getInstance().requestMembers();
}

struct Action {
    int label, question;
    void (*carryOut)(int accountId);
};
// The order here is the menu's: buildMenu makes one label from each row, and askAbout uses the
// tapped index on the same table. The third button sends index 2 and so makes the member an
// ordinary one.
constexpr Action actions[] = {
    {588, 589, expel},
    {1731, 1746, [](int accountId) { GuildController::getInstance().toAllot(accountId, CCMD1153::OFFICER); }},
    {1732, 1747, [](int accountId) { GuildController::getInstance().toAllot(accountId, CCMD1153::MEMBER); }},
};

// Inserting at the front turns ChatMgr's order round: applications from accounts 3, 2, 1 are sent
// as 1, 2, 3. With none waiting, nothing is sent.
void answerAll(void (GuildController::*send)(std::vector<int>)) {
    std::vector<int> oldestFirst;
    for (const ChatVo& application : ChatMgr::getInstance().getListByType(ChatVo::TYPE_APPLY))
        oldestFirst.insert(oldestFirst.begin(), application.accountId);
    if (!oldestFirst.empty())
        (GuildController::getInstance().*send)(std::move(oldestFirst));
}

} // namespace

void GuildRank::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("guild/guild_rank.ui");
}

void GuildRank::onInitView() {
    hide("_N_btn_activity", "_N_btn_title");
    setText("_N_label_rankname_1", LanguageConfig::Get(memberListText));
    members = make<GuildRankList2>();
    members->onSelect({this, &GuildRank::offerActions});
    replaceElement(members, q("_itemContainer"));
    applications = make<ChatList>();
    replaceElement(applications, q("_N_bitmap_list2"));
    buildMenu();

    bindTouchEvent("_N_btn_ghcy", {this, [this] { showPart(Part::members); }});
    bindTouchEvent("_N_btn_sqsh", {this, [this] { showPart(Part::applications); }});
    bindTouchEvent("_N_btn_qbtg", {this, [] { answerAll(&GuildController::acceptApplicants); }});
    bindTouchEvent("_N_btn_qbjj", {this, [] { answerAll(&GuildController::refuseApplicants); }});
    addTouchListener({this, &GuildRank::noteFinger});
}

void GuildRank::buildMenu() {
    std::vector<std::string> labels;
    for (const Action& action : actions)
        labels.push_back(LanguageConfig::Get(action.label));
    menu = add<BtnListMenu>();
    menu->btnStyle = "ButtonSea";
    menu->btnWidth = 170;
    menu->btnHeight = 56;
    menu->v_margin = 16;
    menu->btnFontSize = 24;
    // This call builds the buttons from the measures above, so they must be set before it. Three
    // buttons make a menu 170 + 2 * 20 = 210 wide and 16 + 2 * 61 + 56 + 16 = 210 high.
    menu->setBtnLabels(labels);
    menu->addEventListener(BtnListMenu::SELECTED, {this, [this](Event& chosen) { askAbout(chosen.data.toInt()); }});
    floating.attach(menu);
}

void GuildRank::listen(Listening& on) {
    on.notification(GuildEvent::GUILD_RANK_LIST_CHANGE, {this, &GuildRank::showMembers});
    on.notification(ChatMgr::CHAT_LIST_CHANGE, {this, &GuildRank::showApplications});
}

void GuildRank::onActive() {
    // The part is kept between visits, so the page opens on the one last shown.
    showPart(part);
    ChatMgr::getInstance().markRead(ChatVo::TYPE_APPLY);
}

void GuildRank::askServer() {
    GuildController::getInstance().requestMembers();
}

void GuildRank::onDeactive() {
    ContentView::onDeactive();
    // Otherwise the menu would stay open for a page that is no longer active.
    floating.close();
}

void GuildRank::showPart(Part wanted) {
    part = wanted;
    const bool ofMembers = part == Part::members;
    b("_N_btn_ghcy")->setStyle(ofMembers ? "ButtonRed" : "ButtonSea");
    b("_N_btn_sqsh")->setStyle(ofMembers ? "ButtonSea" : "ButtonRed");
    members->setVisible(ofMembers);
    applications->setVisible(!ofMembers);
    setShown("_N_btn_qbtg", !ofMembers);
    setShown("_N_btn_qbjj", !ofMembers);
    showMembers();
    // Needed on each change of part, since the note about missing applicants depends on which part
    // is shown.
    showApplications();
}

void GuildRank::showMembers() {
    // Until the members have arrived, the page keeps its heading and list as they are.
    if (const std::optional<SCMD1301>& page = GuildManager::getInstance().members()) {
        // The menu must not stay open for a member who is no longer in the list.
        if (std::ranges::count(page->d_rankList, chosenMember, &SCMD1301Node::b_accountId) == 0)
            floating.close();
        members->setItems(page->d_rankList, &SCMD1301Node::b_accountId);
        setText("_N_label_rankname_1", LanguageConfig::Get(yourPlaceText));
        setText("_N_label_ranknumber_1", std::to_string(page->c_myRank));
    }
}

void GuildRank::showApplications() {
    std::vector<ChatVo> waiting = ChatMgr::getInstance().getListByType(ChatVo::TYPE_APPLY);
    setShown("_N_canvas_sh_new", !waiting.empty());
    // An empty list means that nobody applied only once chatInfo is there; before that the note
    // stays hidden.
    setShown("noApplicants", waiting.empty() && part == Part::applications && GuildManager::getInstance().chatInfo);
    for (const char* button : {"_N_btn_qbtg", "_N_btn_qbjj"})
        setUsable(*b(button), !waiting.empty());
    applications->show(std::move(waiting));
}

// The list reports which member was tapped but not where, so the start of the touch is kept, in
// the page's own coordinates, for offerActions to place the menu.
void GuildRank::noteFinger(TouchEvent& event) {
    if (const Touch* touch = event.touch(TouchPhase::began))
        finger = touch->getLocation(this);
}

void GuildRank::offerActions(const SCMD1301Node& member) {
    // The player's own row and members whom his post may not manage open no menu.
    if (member.b_accountId == AccountInfo::id ||
        !guildRules::mayManage(GuildManager::getInstance().post(), member.d_post.value))
        return;
    chosenMember = member.b_accountId;
    // The menu opens at the finger but is pushed back inside the page. The right edge is 24 + 592
    // = 616, so a menu 210 wide starts at x 406 at most: a finger at 500 gives 406, one at 100
    // gives 100.
    menu->setPosition(std::min(finger.x, pageInside.right() - menu->width()),
                      std::min(finger.y, pageInside.bottom() - menu->height()));
    floating.open();
}

void GuildRank::askAbout(int actionIndex) {
    const Action& action = actions[actionIndex];
    // The member is copied, because another tap may change chosenMember before the answer comes.
    // The action can be held by reference, as the table lasts as long as the program.
    ask(LanguageConfig::Get(action.question), {this, [&action, member = chosenMember] { action.carryOut(member); }});
}
