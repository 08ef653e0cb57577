/*
 * Keeps the open questions and decides how each one ends. `add` encodes a question and gives it a
 * fresh wait; `onArrival` matches what comes with the oldest fitting one, and `endOverdue` ends
 * those whose patience is over. When a link is lost, the questions are split into those to send
 * again and those in `lost`, which are told nothing until `endLost`. Handlers run only after their
 * question has left the list, so they may ask again.
 */
#include "net/Requests.h"

#include "engine/app/Engine.h"
#include "engine/loop/EventLoop.h"
#include "net/CommandMap.h"

#include <algorithm>

namespace {

template <class Test>
Requests::Questions takeFrom(Requests::Questions& questions, Test test) {
    Requests::Questions taken;
    std::erase_if(questions, [&](const Ref<Question>& question) {
        const bool isTaken = test(*question);
        if (isTaken)
            taken.push_back(question);
        return isTaken;
    });
    return taken;
}

template <class... Args>
void end(Question& question, const Handler<Args...>& told, Args... args) {
    question.isOpen = false;
    Engine::getInstance().noteAnswer(question.tap);
    EventLoop::getInstance().runEvent([&] { told(args...); });
}

} // namespace

void Requests::add(const Ref<Question>& question, bool isOut) {
    const auto& [cmd, value] = question->command;
    question->frame = frameOf(cmd, value);
    question->answer = CommandMap::getInstance().answerTo(cmd);
    // Set anew at each resend, so the six seconds count from the last time it was added.
    question->patience = Patience(echoes.next());
    if (question->answer == 0)
        question->patience.noteNotice(); // nothing but the echo will tell
    question->isOut = isOut;
    question->isOpen = true;
    question->requests = this;
    open.push_back(question);
    if (returning)
        returning->push_back(question);
    if (question->tap != 0 || question->unanswered || question->answer == 0)
        findOut();
}

bool Requests::isAwaited(int tap) const {
    return std::ranges::any_of(open, [tap](const Ref<Question>& question) { return question->tap == tap; });
}

void Requests::takeBack(int cmd) {
    for (const Ref<Question>& taken : takeFrom(open, [cmd](const Question& each) { return each.command.cmd == cmd; }))
        taken->isOpen = false;
}

void Requests::clear() {
    for (Questions* each : {&open, &lost})
        for (const Ref<Question>& question : std::exchange(*each, {}))
            question->isOpen = false;
    endReturn();
}

void Requests::findOut() {
    echoes.markHere();
    // With a server that echoes, patience is measured up to the last data, so one early echo can't
    // end it. Asked at 0 and echoed at 100 ms, a question has waited only 100 ms; the second
    // keep-alive at 6000 ms brings data that takes it past the limit.
    longWait.start(Echoes::longestWait, {&echoes, [this] {
                                             if (echoes.doesServerEcho() && !open.empty())
                                                 echoes.ask();
                                         }});
}

void Requests::onData() {
    for (const Ref<Question>& question : open)
        question->mayBeLost = false;
    endOverdue();
}

void Requests::onArrival(int cmd) {
    const auto oldest = [this](auto test) {
        // `onData` clears `mayBeLost` before the packets are dispatched. Where it is still set,
        // the question was asked after this data came, which can't hold its answer.
        const auto found = std::ranges::find_if(
            open, [&](const Ref<Question>& question) { return !question->mayBeLost && test(*question); });
        return found == open.end() ? nullptr : *found;
    };
    const auto isWaiting = [](const Question& question) { return !question.patience.isNoticed(); };

    Ref<Question> answered = oldest([&](const Question& each) { return each.answer == cmd && isWaiting(each); });
    if (!answered) // so the notice was about something else
        answered = oldest([&](const Question& each) { return each.answer == cmd; });
    // Kept until the next arrival, so that the command's listeners can ask `answers`; 0 if it
    // answered nothing.
    answering = answered ? answered->command.cmd : 0;
    if (answered) {
        std::erase(open, answered);
        end(*answered, answered->answered);
    } else if (Patience::isNotice(cmd)) {
        const auto isAnOrder = [&](const Question& each) { return isWaiting(each) && (each.tap || each.unanswered); };
        if (const Ref<Question> refused = oldest(isAnOrder)) {
            refused->patience.noteNotice();
        } else if (const Ref<Question> unread = oldest(isWaiting)) {
            unread->patience.noteNotice();
            if (echoes.doesServerEcho()) // or the link would seem dead
                findOut();
        }
        // If the echo was heard before the notice, the refused question ends here at once.
        endOverdue();
    }
}

void Requests::endOverdue() {
    for (const Ref<Question>& question :
         takeFrom(open, [this](const Question& each) { return !each.mayBeLost && each.patience.isOver(echoes); }))
        end(*question, question->unanswered, question->patience.isNoticed());
}

void Requests::onLinkLost() {
    // If A and B go out, then data comes, then C goes out and the link falls, A and B are lost,
    // while C stays open for the next link.
    for (const Ref<Question>& question : takeFrom(open, [](const Question& each) { return !each.mayBeLost; }))
        lost.push_back(question);
    for (const Ref<Question>& question : open)
        question->isOut = false;
}

Requests::Questions Requests::takeUnsent() {
    return takeFrom(open, [](const Question& question) { return !question.isOut; });
}

Ref<Question> Requests::findSent(const Command& command) const {
    if (!returning)
        return nullptr;
    // Frames are compared, since equal commands may hold separate values.
    const auto found = std::ranges::find(*returning, frameOf(command.cmd, command.value), &Question::frame);
    return found == returning->end() ? nullptr : *found;
}

void Requests::endLost() {
    for (const Ref<Question>& question : std::exchange(lost, {}))
        end(*question, question->unanswered, false);
}
