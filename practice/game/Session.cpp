/*
 * Serves one client's commands. serve() brings the account's day up to date, looks for a lost
 * answer to the same request, and otherwise has the command's rules run, then its listed replies,
 * then the success hooks. New replies pass through write(), which also records them while a
 * request is being answered. Rules and replies share the account's state in the world, and the
 * flags `settled` and `refused`, cleared for each request, decide which of these stages are left
 * out.
 */
#include "practice/game/Session.h"

#include "net/CommandMap.h"
#include "net/records/notices.h"
#include "net/wire/FrameReader.h"
#include "practice/game/Outbox.h"
#include "practice/game/Rule.h"
#include "practice/game/World.h"
#include "practice/game/servingTime.h"
#include "practice/game/valuePaths.h"

#include <stdexcept>

namespace {

constexpr int errorCommand = 9002, plainError = 1;
constexpr int loginCommand = 100, keepAlive = 106;

// The first command outside 100 to 102, be it a keep-alive, ends the login and sets `playing`.
bool belongsToTheLogin(int cmd) {
    return cmd >= loginCommand && cmd <= 102;
}

// A type of its own, since inMemory() holds one object for each type and account.
struct LastState {
    Value value;
};

} // namespace

void Session::signIn(std::string name) {
    account = std::move(name);
    playing = false;
    // Dropped without being run, for it belonged to the link's earlier course.
    reading = {};
}

Realm Session::realm() const {
    return World::realmOfAccount(account);
}

Value& Session::state() {
    return world.stateOf(account);
}

std::any& Session::memory(const std::type_info& type) {
    return world.memories[account][type];
}

void Session::send(int cmd, const Message& value) {
    write(frameOf(cmd, value));
}

// Null sends an empty body, a text is taken as the hexadecimal bytes of the body, and anything
// else must fit the record that the command map has for the command.
void Session::sendFields(int cmd, const Value& fields) {
    if (fields.isNull())
        return send(cmd);
    if (fields.kind() == Value::Kind::Text)
        return write(makeFrame(cmd, fromHex(fields.toText())));

    const ValueType* type = CommandMap::getInstance().receivedType(cmd);
    if (!type)
        throw std::invalid_argument("the command map has no record for " + std::to_string(cmd));
    const std::shared_ptr<void> record = type->create();
    fillFrom(fields, {record.get(), *type});
    send(cmd, {record, *type});
}

void Session::answer(std::string_view name) {
    const Value* replies = world.answers.find(name);
    if (!replies)
        throw std::invalid_argument("there is no answer " + std::string(name));
    sendReplies(*replies);
}

void Session::later(Millis delay, Handler<> work) {
    // Finished timers are cleared away here, when the next one is added. In a list, the others
    // keep their addresses meanwhile.
    timers.remove_if([](const Timer& timer) { return !timer.running(); });
    timers.emplace_back().start(delay, {nullptr, [work = std::move(work)] {
                                            const servingTime::Span serving;
                                            work();
                                        }});
}

void Session::onceRead(Handler<> work) {
    reading = std::move(work);
}

void Session::refuse(std::string_view text) {
    refuse(plainError, text);
}

void Session::refuse(int code, std::string_view text) {
    // `settled` stops further rules and the listed replies; `refused` also keeps OnSuccess from
    // running.
    settled = refused = true;
    send(errorCommand, SCMD9002{code, text});
}

void Session::refuseWith(std::string_view answerName) {
    settled = refused = true;
    answer(answerName);
}

void Session::serve(const Request& request) {
    playing = playing || !belongsToTheLogin(request.cmd);
    // Comes before the rules, so that they find the state of today.
    keepUpWithTheDay();
    LastAnswers& last = inMemory<LastAnswers>();
    if (request.cmd == keepAlive)
        last.endRepetition();
    // These two are carried out without `answering`, so their frames are sent but not recorded,
    // and `reading` goes on waiting.
    if (request.cmd == loginCommand || request.cmd == keepAlive) // the client sends neither again
        return carryOut(request);
    // Emptied before it runs, so that the work can call onceRead() for a further step.
    std::exchange(reading, {})();
    // Without a lost answer, the request is answered anew. A lost one marked isGivenAgain is sent
    // as it was, and no rule runs. Any other is carried out again, and its old frames go out only
    // if the new attempt wrote none.
    std::optional<LastAnswers::Answer> answer = last.takeLost(request), anew;
    if (!answer || !answer->isGivenAgain)
        anew = answerTo(request);
    if (!answer || (anew && !anew->frames.empty()))
        answer = std::move(anew);
    else
        for (const Bytes& frame : answer->frames)
            outbox.write(frame);
    last.add(std::move(*answer));
}

void Session::allowRepetition(bool isAllowed) {
    // Outside answerTo(), as in work from later(), there is no answer to mark and the call does
    // nothing.
    if (answering)
        answering->isGivenAgain = !isAllowed;
}

LastAnswers::Answer Session::answerTo(const Request& request) {
    Value& before = inMemory<LastState>().value; // most requests change nothing, and comparing is cheaper than copying
    if (before != state())
        before = state();
    answering = {request};
    carryOut(request);
    // This can only clear the mark: a command that left the state as it was, such as a plain
    // listing, may simply be carried out again.
    answering->isGivenAgain &= before != state();
    // Emptying `answering` keeps later frames, such as those of timers, out of this answer.
    return *std::exchange(answering, std::nullopt);
}

void Session::carryOut(const Request& request) {
    // Kept for lookUp(), which reads "$request." paths from it.
    lastRequest = request;
    settled = refused = false;
    for (const Rule::Function rule : Rule::of(request.cmd))
        if (!settled)
            rule(*this, request);
    if (!settled)
        sendReplies(world.answers[std::to_string(request.cmd)]);
    // skipAnswers() sets only `settled`, so a rule that replies by itself still counts as a
    // success.
    if (!refused)
        OnSuccess::run(*this, request);
}

void Session::keepUpWithTheDay() {
    if (!playing)
        return;
    struct LastLook {
        int minute = 0;
    };
    // Stores the new minute and compares the old one. With 0 on record, an account's first look
    // counts as another minute.
    if (const int minute = worldClock::now() / worldClock::minute;
        std::exchange(inMemory<LastLook>().minute, minute) != minute)
        OnNewMinute::run(*this);

    const int lastDay = state()["day"].toInt(), today = worldClock::today();
    if (lastDay == today)
        return;
    // Stored before the hooks run, so a call from one of them finds the day done. Going from day
    // 19 to day 24 renews once, not five times.
    state().set("day", today);
    // Day 0 means that none was recorded: the account is new and already has its start.
    if (lastDay == 0)
        return;
    world.renewDaily(realm(), state());
    OnNewDay::run(*this);
}

void Session::write(ByteView frame) {
    if (answering)
        answering->frames.emplace_back(frame.begin(), frame.end());
    outbox.write(frame);
}

void Session::sendReplies(const Value& replies) {
    // Each member of a reply is a command number with its fields. Stamping precedes filling in, so
    // values fetched by a "$" path are not stamped here.
    for (const Value& reply : replies.array())
        for (const auto& [cmd, fields] : reply.object())
            sendFields(std::stoi(cmd), filledIn(worldClock::stamped(fields)));
}

// A text that begins with "$" is replaced as a whole by the value found, whatever its kind; that
// value is not searched for further paths.
Value Session::filledIn(const Value& value) {
    if (value.kind() == Value::Kind::Text && value.toText().starts_with('$'))
        return lookUp(value.toText().substr(1));

    Value filled = value;
    for (const auto& [key, member] : value.object())
        filled.set(key, filledIn(member));
    if (value.kind() == Value::Kind::Array)
        for (Value& element : filled.editArray())
            element = filledIn(element);
    return filled;
}

// "$request.id" looks for "id" in the last request. If that request has no fields, the whole path
// is looked up in the state instead. The result is a copy, since `asked` ends with this call.
Value Session::lookUp(std::string_view path) {
    constexpr std::string_view inRequest = "request.";
    const Value asked = path.starts_with(inRequest) ? lastRequest.fields() : Value();
    const Value* found = asked.isNull() ? memberAt(state(), path) : memberAt(asked, path.substr(inRequest.size()));
    if (!found)
        throw std::invalid_argument("there is no $" + std::string(path));
    return *found;
}
