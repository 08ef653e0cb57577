/*
 * Measures what taps cost by trying them in forked copies of the process, so that the screen and
 * the practice server here stay as they were. A copy taps, lets frames pass, and writes what the
 * account then owns and which commands were sent to a report, which the parent reads once the copy
 * has ended. A control is compared across three such outcomes: no tap, one tap and two taps. It is
 * reported when the second tap took more than the first.
 */
#include "support/DoubleTaps.h"

#include "engine/app/Engine.h"
#include "engine/files/files.h"
#include "engine/loop/SideWork.h"
#include "net/records/welfare.h"
#include "practice/game/GameServer.h"
#include "support/controlsOnShow.h"
#include "support/scratch.h"

#include <algorithm>
#include <cstdio>
#include <map>
#include <sys/wait.h>
#include <unistd.h>

namespace {

constexpr Millis slowness = 1000;
constexpr double aside = 60;       // a thumb's second tap may land so far from its first
// At 30 frames a second this is 2.5 seconds, well beyond the one second that an answer takes.
constexpr int framesToSettle = 75; // for the answers, and for what a page sends after an effect
constexpr int orderCommand = 4204, keepAliveCommand = 106;

using Belongings = std::map<std::string, int>;

// All that an account can lose: its purse, its bag, its heroes and what it may still do today.
Belongings belongingsIn(const Value& state) {
    Belongings owned;
    for (const auto& [currency, amount] : state["currencies"].object())
        owned[currency.substr(2)] = amount.toInt(); // without the letter that orders the record
    for (const Value& item : state["bag"].array())
        owned["item " + item["b_cfg_id"].toText()] += item["f_stack_num"].toInt();
    for (const Value& hero : state["heroes"].array())
        owned["hero " + hero["a_mercId"].toText()] = 1;
    for (const auto& [name, count] : state["dailyCounts"].object())
        owned["today's " + name] = -count.toInt();
    return owned;
}

// What is not listed counts as 0, so a hero that is gone is a loss of 1. A gain comes out
// negative.
int loss(const std::string& thing, const Belongings& before, const Belongings& after) {
    const auto amount = [&](const Belongings& owned) { return owned.contains(thing) ? owned.at(thing) : 0; };
    return amount(before) - amount(after);
}

std::string join(const std::vector<int>& commands) {
    std::string text;
    for (const int command : commands)
        text += " " + std::to_string(command);
    return text;
}

} // namespace

// What one copy leaves behind. Memory is not shared with the parent, so it travels as JSON.
struct DoubleTaps::Outcome {
    Belongings owned;
    std::vector<int> commands;

    std::string toText() const {
        Value::Object things;
        for (const auto& [name, amount] : owned)
            things.emplace_back(name, amount);
        return Value(Value::Object{{"owned", things}, {"commands", Value::Array(commands.begin(), commands.end())}})
            .toJson();
    }

    static Outcome fromText(std::string_view text) {
        const Value told = Value::fromJson(text).value_or(Value());
        Outcome outcome;
        for (const auto& [name, amount] : told["owned"].object())
            outcome.owned[name] = amount.toInt();
        for (const Value& command : told["commands"].array())
            outcome.commands.push_back(command.toInt());
        return outcome;
    }

    // Takes away one occurrence for each match: 10, 11, 10 beyond 10, 11 leaves a single 10. A
    // plain set difference would lose the repeated command, which is the one of interest.
    std::vector<int> commandsBeyond(const Outcome& other) const {
        std::vector<int> added = commands;
        for (const int command : other.commands)
            if (const auto same = std::ranges::find(added, command); same != added.end())
                added.erase(same);
        return added;
    }
};

void DoubleTaps::tryEveryControl(std::string_view named) {
    // The baseline waits as long as the others do, so what changes by itself in that time is not
    // put down to a tap.
    const std::optional<Outcome> before = outcomeOf({});
    if (!before)
        return; // nobody has logged in yet
    Stage& stage = Engine::getInstance().stage();
    constexpr Rect screen{0, 0, Engine::logicalWidth, Engine::logicalHeight};
    for (const ShownControl& control : controlsOnShow(stage, screen)) {
        if (!named.empty() && control.name() != named)
            continue;
        const auto [x, y] = control.place;
        // For a control centred at x 300 the taps land at 270 and 330. Both must hit that same
        // control, or the second would be a tap on something else.
        const Point left{x - aside / 2, y}, right{x + aside / 2, y};
        const auto isHit = [&](Point place) {
            DisplayObject* hit = stage.hitTest(place);
            return hit && hit->control() == control.control;
        };
        const bool pays = tryTwice(control.name(), *before, {control.place, control.place});
        payingControls += pays;
        if (pays && isHit(left) && isHit(right))
            tryTwice(control.name() + ", tapped on both sides", *before, {left, right});
    }
}

bool DoubleTaps::tryTwice(const std::string& control, const Outcome& before, const Places& places) {
    const auto twice = outcomeOf(places);
    // Two taps that changed nothing need no third copy to compare with.
    if (!twice || twice->owned == before.owned)
        return false;
    const auto once = outcomeOf({places.front()});
    if (!once)
        return false;
    Belongings things = before.owned;
    // `insert` keeps the entries already there and adds names that first appear after the taps,
    // such as money or a daily count. Just the names are used below.
    things.insert(twice->owned.begin(), twice->owned.end());
    std::string costs;
    bool pays = false;
    for (const auto& [thing, amount] : things) {
        // A gain from the first tap counts as a cost of 0. If one tap takes 50 and two take 100,
        // the line says "50 and 100"; if both outcomes lose 50, nothing is added.
        const int first = std::max(loss(thing, before.owned, once->owned), 0);
        const int both = loss(thing, before.owned, twice->owned);
        pays |= first > 0;
        if (both > first)
            costs += ", " + thing + " " + std::to_string(first) + " and " + std::to_string(both);
    }
    if (!costs.empty())
        secondCosts.push_back(control + ":" + join(twice->commandsBeyond(*once)) + costs);
    return pays;
}

// None when the copy has failed, as it does where a tap gives up the link: it shares the sockets with this process.
std::optional<DoubleTaps::Outcome> DoubleTaps::outcomeOf(const Places& taps) {
    const std::string report = scratchFolder() / "doubleTaps.json";
    // An older report must go first, or a copy that fails would seem to have given the previous
    // result.
    files::remove(report);
    const pid_t copy = fork();
    if (copy < 0)
        throw std::runtime_error("no copy of the process");
    if (copy == 0) {
        try {
            files::write(report, asBytes(tapAndWait(taps).toText()));
        } catch (const std::exception& error) {
            std::fprintf(stderr, "after %zu taps: %s\n", taps.size(), error.what());
        }
        // Ends the copy without running exit handlers or static destructors, which belong to the
        // parent. After an exception there is no report, and the parent gets none.
        _exit(0);
    }
    waitpid(copy, nullptr, 0);
    const std::optional<Bytes> told = files::tryRead(report);
    return told ? std::optional(Outcome::fromText(asText(*told))) : std::nullopt;
}

DoubleTaps::Outcome DoubleTaps::tapAndWait(const Places& taps) {
    Engine& engine = Engine::getInstance();
    // `fork` carries over just the calling thread, so the copy has no worker threads to leave side
    // work to.
    SideWork::getInstance().worksAlone = true;
    // From here on the list holds what the taps cause, without the requests made before the fork.
    game.requests.clear();
    game.setDelay(slowness);
    game.intercept = [this](Session&, const Request& request) {
        if (request.cmd == keepAliveCommand)
            game.sendAhead(frameOf(keepAliveCommand, {}));
        return request.cmd == keepAliveCommand;
    };
    // Press and lift get a frame each, so two taps take four frames, about 133 ms: the second
    // lands long before the first is answered.
    for (const Point place : taps)
        for (const TouchPhase phase : {TouchPhase::began, TouchPhase::ended}) {
            engine.injectTouch(0, phase, engine.toScreen(place));
            passFrames(1);
        }
    passFrames(framesToSettle);

    Belongings owned = belongingsIn(game.session().state());
    for (const Request& request : game.requests)
        if (request.cmd == orderCommand)
            owned["money"] -= request.as<CCMD4204>().a_money;
    return {std::move(owned), game.commands()};
}
