#include "net/Unanswered.h"

#include "engine/app/LastTap.h"
#include "engine/loop/EventLoop.h"
#include "net/CommandMap.h"

#include <algorithm>

namespace {

constexpr Millis slowness = Millis(1000 * LastTap::quickSeconds), glance = Millis(1000 * LastTap::glanceSeconds);

} // namespace

std::vector<Command> Unanswered::admit(const Tap& tap, Command command) {
    if (std::exchange(newest, tap.number) != tap.number)
        heldBack.clear();
    const Bytes frame = frameOf(command.cmd, command.value);
    heldBack.push_back(std::move(command));
    if (mayRepeat(tap) && wasAwaited(frame, tap.press.time))
        return {};
    if (tap.number != asking.number)
        asking = tap;
    return std::exchange(heldBack, {});
}

bool Unanswered::mayRepeat(const Tap& tap) const {
    if (tap.number == asking.number || asking.number == 0)
        return false;
    const Ref<DisplayObject> window = asking.press.control.screen();
    return !window || !window->stage() || tap.press.isLike(asking.press);
}

bool Unanswered::wasAwaited(const Bytes& frame, Millis time) const {
    bool isAsked = false, wasOpen = false;
    for (const Entry& entry : entries)
        if (entry.request.tap == asking.number) {
            const bool isSame = entry.frame == frame;
            isAsked |= isSame;
            wasOpen |= (isOpen(entry) || entry.seen > time) && (isSame || entry.answer != 0);
        }
    return isAsked && wasOpen;
}

void Unanswered::add(const Request& request, bool isOut) {
    const auto& [command, tap] = request;
    Entry entry{.request = request,
                .frame = frameOf(command.cmd, command.value),
                .answer = CommandMap::getInstance().answerTo(command.cmd),
                .patience = Patience(tap != 0 ? echoes.markHere() : echoes.next()),
                .isOut = isOut,
                .asked = EventLoop::getInstance().now()};
    if (entry.answer == 0)
        entry.patience.noteNotice(); // nothing but the echo will tell
    if (tap == 0)                    // a page may ask every second
        std::erase_if(entries, [&](const Entry& old) {
            return old.request.tap == 0 && !old.mayBeLost && old.frame == entry.frame;
        });
    else
        longWait.start(Echoes::longestWait, {&echoes, [this] { askWhetherAllIsHeard(); }});
    entries.push_back(std::move(entry));
}

void Unanswered::askWhetherAllIsHeard() {
    if (echoes.doesServerEcho() && std::ranges::any_of(entries, [this](const Entry& entry) { return isOpen(entry); }))
        echoes.ask();
}

bool Unanswered::contains(const Command& command) const {
    return std::ranges::count(entries, frameOf(command.cmd, command.value), &Entry::frame) > 0;
}

bool Unanswered::isAwaited(int tap) const {
    const Millis slow = EventLoop::getInstance().now() - slowness;
    return std::ranges::any_of(
        entries, [&](const Entry& entry) { return entry.request.tap == tap && entry.asked < slow && isOpen(entry); });
}

void Unanswered::takeBack(int cmd) {
    std::erase_if(entries, [cmd](const Entry& entry) { return entry.request.command.cmd == cmd; });
}

void Unanswered::clear() {
    entries.clear();
    isReturning = false;
}

void Unanswered::onData() {
    for (Entry& entry : entries)
        entry.mayBeLost = false;
    forgetAnswered();
}

void Unanswered::onArrival(int cmd) {
    const auto answered = std::ranges::find_if(
        entries, [cmd](const Entry& entry) { return entry.answer == cmd && !entry.mayBeLost && !entry.isAnswered; });
    if (answered != entries.end())
        answered->isAnswered = true;
    if (Patience::isNotice(cmd))
        for (Entry& entry : entries)
            if (!entry.mayBeLost)
                entry.patience.noteNotice();
    forgetAnswered();
}

// Whoever waits for a slow answer may be tapping on as it comes.
void Unanswered::noteTheEndOfWaits() {
    const Millis now = EventLoop::getInstance().now();
    for (Entry& entry : entries)
        if (!entry.seen && !isOpen(entry)) {
            const bool hasAnswer = entry.isAnswered || entry.patience.isNoticed();
            entry.seen = hasAnswer && now - entry.asked > slowness ? now + glance : entry.asked;
        }
}

void Unanswered::forgetAnswered() {
    noteTheEndOfWaits();
    if (!isReturning)
        std::erase_if(entries, [this](const Entry& entry) {
            const bool isOfLastTap = entry.request.tap != 0 && entry.request.tap == asking.number;
            return !entry.mayBeLost && !isOpen(entry) && !isOfLastTap;
        });
}

void Unanswered::onLinkLost() {
    std::erase_if(entries, [](const Entry& entry) { return !entry.mayBeLost; });
    for (Entry& entry : entries)
        entry.isOut = false;
}

std::vector<Unanswered::Request> Unanswered::takeLost() {
    std::vector<Request> lost;
    std::erase_if(entries, [&](const Entry& entry) {
        if (!entry.isOut)
            lost.push_back(entry.request);
        return !entry.isOut;
    });
    return lost;
}
