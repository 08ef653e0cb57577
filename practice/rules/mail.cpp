/*
 * Keeps an account's letters under the state key "mail" and answers the client's requests to
 * count, list, read and delete them. Other rules put letters in through mail::send. Reading,
 * deleting and sending all end by pushing the unread count, so the client's figure follows each
 * change of the box.
 */
#include "practice/rules/mail.h"

#include "practice/game/Rule.h"

#include <algorithm>

namespace {

// The limit holds for each letter type by itself, not for the whole box, and is kept up in
// mail::send.
constexpr int mostOfAKind = 50;

struct Letterbox {
    List<SCMD1400Mail> letters; // newest first
    // It only rises, so the id of a deleted letter is not given out again.
    int nextId = 0;
};
BOOST_DESCRIBE_STRUCT(Letterbox, (), (letters, nextId))

void pushUnreadCount(Session& session, const Letterbox& box) {
    const auto isUnread = [](const SCMD1400Mail& letter) { return letter.f_stauts.value != SCMD1400Mail::READ; };
    session.send(1407, SCMD1407{static_cast<int>(std::ranges::count_if(box.letters, isUnread))});
}

const Rule askUnreadCount(1407, [](Session& session, const Request&) {
    pushUnreadCount(session, Kept<Letterbox>(session, "mail"));
});

const Rule askLetters(1400, [](Session& session, const Request& request) {
    const Int8 type = request.as<CCMD1400>().a_type;
    const Kept<Letterbox> box(session, "mail");
    SCMD1400 page{1, type, box.letters};
    // The filter works on the page's own list, and the box keeps its letters. ALL lets every type
    // through.
    std::erase_if(page.c_mails,
                  [type](const SCMD1400Mail& letter) { return type.value != MailType::ALL && letter.c_type != type; });
    session.send(1400, page);
});

const Rule readLetter(1401, [](Session& session, const Request& request) {
    Kept<Letterbox> box(session, "mail");
    // An unknown id changes nothing, but the count is still pushed.
    if (const auto letter = std::ranges::find(box.letters, request.as<Int32>().value, &SCMD1400Mail::a_id);
        letter != box.letters.end())
        letter->f_stauts = SCMD1400Mail::READ;
    pushUnreadCount(session, box);
});

const Rule deleteLetter(1402, [](Session& session, const Request& request) {
    const int id = request.as<Int32>().value;
    Kept<Letterbox> box(session, "mail");
    std::erase_if(box.letters, [id](const SCMD1400Mail& letter) { return letter.a_id == id; });
    // The id is confirmed even if no letter had it.
    session.send(1402, SCMD1402{id});
    pushUnreadCount(session, box);
});

} // namespace

void mail::send(Session& session, std::string title, std::string text, int type) {
    Kept<Letterbox> box(session, "mail");
    box.letters.insert(box.letters.begin(), {.a_id = box.nextId++,
                                             .c_type = type,
                                             .d_title = std::move(title),
                                             .e_content = std::move(text),
                                             .g_time = worldClock::now()});
    const auto isOfItsKind = [type](const SCMD1400Mail& letter) { return letter.c_type.value == type; };
    // Letters are put in at the front, so the search from the back finds the oldest of this type.
    // The base of a reverse iterator lies one place behind its element, hence the step with
    // std::next before it. The 51st notice thus pushes out the oldest notice and no letter of
    // another type.
    if (std::ranges::count_if(box.letters, isOfItsKind) > mostOfAKind)
        box.letters.erase(std::next(std::find_if(box.letters.rbegin(), box.letters.rend(), isOfItsKind)).base());
    pushUnreadCount(session, box);
}
