/*
 * Holds requests until an answer, the end of their patience or a lost link removes them.
 * `mayBeLost` stands until any data comes, and `isOut` tells whether a request went out on the
 * present link. After a lost link the entries with `mayBeLost` stay, and `takeLost` hands them
 * over for sending. During a return nothing is dropped as answered; the next sweep after
 * `endReturn` catches up.
 */
#include "net/Unanswered.h"

#include "engine/app/Engine.h"
#include "net/CommandMap.h"

#include <algorithm>

void Unanswered::add(const Request& request, bool isOut) {
    const auto& [command, tap] = request;
    Entry entry{.request = request,
                .frame = frameOf(command.cmd, command.value),
                .answer = CommandMap::getInstance().answerTo(command.cmd),
                .patience = Patience(tap != 0 ? echoes.markHere() : echoes.next()),
                .isOut = isOut};
    if (entry.answer == 0)
        entry.patience.noteNotice(); // nothing but the echo will tell
    // Of equal requests without a tap the newest replaces the older, or polling would make the
    // list grow. One that may be lost stays.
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
    return std::ranges::any_of(entries, [&](const Entry& entry) { return entry.request.tap == tap && isOpen(entry); });
}

void Unanswered::takeBack(int cmd) {
    std::erase_if(entries, [cmd](const Entry& entry) { return entry.request.command.cmd == cmd; });
}

void Unanswered::clear() {
    entries.clear();
    // Without this, a clear in the middle of a return would keep later answers from being swept
    // until `endReturn`.
    isReturning = false;
}

void Unanswered::onData() {
    // This goes before the sweep, which spares whatever may be lost.
    for (Entry& entry : entries)
        entry.mayBeLost = false;
    forgetAnswered();
}

void Unanswered::onArrival(int cmd) {
    // One arrival settles one request, the oldest that fits: with two out that await the same
    // command, the first arrival leaves the second open.
    const auto answered = std::ranges::find_if(
        entries, [cmd](const Entry& entry) { return entry.answer == cmd && !entry.mayBeLost && !entry.isAnswered; });
    if (answered != entries.end())
        answered->isAnswered = true;
    // A notice doesn't say which request it means, so it counts for each that something has
    // followed.
    if (Patience::isNotice(cmd))
        for (Entry& entry : entries)
            if (!entry.mayBeLost)
                entry.patience.noteNotice();
    forgetAnswered();
}

void Unanswered::forgetAnswered() {
    if (!isReturning)
        std::erase_if(entries, [this](const Entry& entry) {
            const bool isOver = !entry.mayBeLost && !isOpen(entry);
            if (isOver)
                Engine::getInstance().noteAnswer(entry.request.tap);
            return isOver;
        });
}

void Unanswered::onLinkLost() {
    std::erase_if(entries, [](const Entry& entry) { return !entry.mayBeLost; });
    for (Entry& entry : entries)
        entry.isOut = false;
}

std::vector<Unanswered::Request> Unanswered::takeLost() {
    std::vector<Request> lost;
    // Requests already added on the new link have `isOut` set and stay. Those handed over are
    // forgotten here, so they need a new `add` to be tracked again.
    std::erase_if(entries, [&](const Entry& entry) {
        if (!entry.isOut)
            lost.push_back(entry.request);
        return !entry.isOut;
    });
    return lost;
}
