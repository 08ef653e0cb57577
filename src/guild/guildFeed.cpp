/*
 * Turns the records of the guild's feed into lines for the board, and applies pushed changes to
 * those records. `getChatVo` picks a fill function or a phrase by the record's type; applications
 * that are still open and other members' calls for help also get callbacks into `GuildController`.
 * The apply functions change the feed itself, so lines built earlier show the old state until they
 * are built again.
 */
#include "guild/guildFeed.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "guild/GuildController.h"

#include <algorithm>

namespace {

constexpr int leaderText = 597, officerText = 598, memberText = 599;
constexpr int appliesText = 600, acceptedText = 603, refusedText = 604, withdrawnText = 605, needsHelpText = 606;
constexpr int leftText = 608, byText = 609, expelledText = 610, madeOfficerText = 1731, madeMemberText = 1732;

std::string postWord(int post) {
    switch (post) {
    case GuildPost::leader: return LanguageConfig::Get(leaderText);
    case GuildPost::officer: return LanguageConfig::Get(officerText);
    case GuildPost::member: return LanguageConfig::Get(memberText);
    default: return {};
    }
}

std::string about(const SCMD1131& record, int whatText) {
    return record.b0_name + LanguageConfig::Get(whatText);
}

// In these records `d_content` is the name of the one who acted. The text joins the member's name,
// the word for "by", the other name and the deed.
std::string doneByAnother(const SCMD1131& record, int whatText) {
    return about(record, byText) + record.d_content + LanguageConfig::Get(whatText);
}

void fillMessage(ChatVo& line, const SCMD1131& record) {
    line.title = postWord(record.b1_post.value) + record.b0_name;
    line.text = record.d_content;
    // Only an invitation sets a type and a parameter here; a plain message keeps the defaults of
    // `ChatVo`.
    if (ChatVo::isInvitation(record.c_type.value)) {
        line.type = record.c_type.value;
        line.param = record.e_param1.value;
    }
}

void fillApplication(ChatVo& line, const SCMD1131& record) {
    // A copy for the callbacks, which may run when the record is gone.
    const int applicant = record.a_accountId;
    switch (record.e_param1.value) {
    case SCMD1131::PENDING:
        line.type = ChatVo::TYPE_APPLY;
        line.text = about(record, appliesText);
        line.confirmFunc = {nullptr, [applicant] { GuildController::getInstance().acceptApplicants({applicant}); }};
        line.cancelFunc = {nullptr, [applicant] { GuildController::getInstance().refuseApplicants({applicant}); }};
        break;
    case SCMD1131::ACCEPTED: line.text = about(record, acceptedText); break;
    case SCMD1131::REFUSED: line.text = about(record, refusedText); break;
    // A state that is neither pending, accepted nor refused is taken as withdrawn.
    default: line.type = ChatVo::TYPE_UNUSE; line.text = about(record, withdrawnText);
    }
}

void fillHelpCall(ChatVo& line, const SCMD1131& record) {
    const HelpCall call{record.a_accountId, guildFeed::progressText(record.e_param1.value, record.f_param2.value)};
    line.type = ChatVo::TYPE_CALLHELP;
    line.title = record.b0_name;
    line.text = LanguageConfig::Get(needsHelpText) + record.d_content;
    line.progressTxt = "(" + call.maxCost + ")";
    line.progressNum = fraction(record.e_param1.value, record.f_param2.value);
    // The player's own call gets no callback, so he cannot help himself from the board. For others
    // the lambda keeps its own copy of `call`.
    if (call.accountId != AccountInfo::id)
        line.confirmFunc = {nullptr, [call] { GuildController::getInstance().openHelp(call); }};
}

// Gives the first match, which is the newest only as long as the feed has its newest record in
// front. Without a match it gives `end()`, which callers must check before use.
auto newestOf(auto& records, int accountId, int type) {
    return std::ranges::find_if(records, [&](const SCMD1131& record) {
        return record.a_accountId == accountId && record.c_type.value == type;
    });
}

} // namespace

ChatVo guildFeed::getChatVo(const SCMD1131& record) {
    ChatVo line{.accountId = record.a_accountId,
                .time = static_cast<int>(record.g_time),
                .iconId = record.h_iconId.value,
                .lev = record.i_lev.value,
                .faminlyId = record.k_faminlyId.value};
    switch (record.c_type.value) {
    case SCMD1131::MESSAGE:
    case SCMD1131::TREASURE_INVITE:
    case SCMD1131::HERO_HALL_INVITE:
    case SCMD1131::TEAM_INVITE: fillMessage(line, record); break;
    case SCMD1131::APPLICATION: fillApplication(line, record); break;
    case SCMD1131::HELP_CALL: fillHelpCall(line, record); break;
    case SCMD1131::DEPARTURE:
        // Equal names mean that the member left by himself; otherwise `d_content` names the one
        // who expelled him.
        line.text = record.d_content == record.b0_name ? about(record, leftText) : doneByAnother(record, expelledText);
        break;
    case SCMD1131::MADE_OFFICER: line.text = doneByAnother(record, madeOfficerText); break;
    case SCMD1131::MADE_MEMBER: line.text = doneByAnother(record, madeMemberText); break;
    default: line.type = ChatVo::TYPE_UNUSE;
    }
    return line;
}

std::vector<ChatVo> guildFeed::boardLines(const SCMD1130& feed) {
    std::vector<ChatVo> lines;
    // Takes the first 50 records. Those that become `TYPE_UNUSE` are passed on too and count
    // towards the 50.
    for (std::size_t index = 0; index < std::min(feed.a_chatList.size(), mostLines); ++index)
        lines.push_back(getChatVo(feed.a_chatList[index]));
    return lines;
}

std::string guildFeed::progressText(int points, int wanted) {
    return std::to_string(points) + "/" + std::to_string(wanted);
}

std::string guildFeed::progressOf(const SCMD1130& feed, int accountId) {
    const auto call = newestOf(feed.a_chatList, accountId, SCMD1131::HELP_CALL);
    return call == feed.a_chatList.end() ? "" : progressText(call->e_param1.value, call->f_param2.value);
}

bool guildFeed::applyProgress(SCMD1130& feed, const SCMD1132& progress) {
    const auto call = newestOf(feed.a_chatList, progress.a_accountId, SCMD1131::HELP_CALL);
    if (call == feed.a_chatList.end())
        return false;
    call->e_param1 = progress.b_helpPoint;
    call->f_param2 = progress.c_totalHelpPoint;
    // Compares after both numbers are written, so the push itself can complete the call: at 100 of
    // 100 it goes. `call` is invalid after the erasure. The result is true in this case too.
    if (call->e_param1.value >= call->f_param2.value)
        feed.a_chatList.erase(call);
    return true;
}

void guildFeed::applyDecision(SCMD1130& feed, const SCMD1133& decision) {
    const auto application = newestOf(feed.a_chatList, decision.a_accountId, SCMD1131::APPLICATION);
    // The record stays in the feed with its new state, so its next line tells the outcome and has
    // no buttons once it is no longer pending. A decision without a matching record changes
    // nothing.
    if (application != feed.a_chatList.end())
        application->e_param1 = decision.b_param1;
}
