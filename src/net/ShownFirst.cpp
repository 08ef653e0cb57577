/*
 * Remembers for each id a mark behind the questions that were out when its change was shown, so
 * that `leavesOut` can reject what their answers say. An echo drops the entries whose mark has
 * been heard. A notice, or the end of an entry that was left out, leads to a new question, which
 * moves `asked` on.
 */
#include "net/ShownFirst.h"

#include "engine/app/Engine.h"
#include "engine/base/findIn.h"
#include "net/CustomSocket.h"

ShownFirst::ShownFirst(Handler<> ask) : ask(std::move(ask)), echoes(CustomSocket::getInstance().echoes()) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &ShownFirst::onArrival});
    socket.addEventListener(CustomSocket::CONNECT, {this, &ShownFirst::forget});
    socket.addEventListener(CustomSocket::RESUMED, {this, [this] { asked = echoes.markHere(); }});
    echoes.heard.add({this, &ShownFirst::onEcho});
}

void ShownFirst::note(int id) {
    Engine::getInstance().noteShown();
    isUnsure = true;
    const bool isOfList = id == 0 || !echoes.doesServerEcho(); // an order's answer tells of single things
    const Echoes::Mark before = isOfList ? asked : echoes.newestMark();
    // Nothing older is still under way, so no answer can miss this change and no entry is needed.
    if (echoes.isHeardUpTo(before))
        return;
    Change& change = ahead[id];
    change.before = before;
    // Once set it stays set, so a second change to the same id can't cancel a question that is
    // owed.
    change.isLeftOut |= !echoes.isHeardUpTo(asked);
}

bool ShownFirst::leavesOut(int id) {
    Change* change = findIn(ahead, id);
    if (change)
        change->isLeftOut = true;
    return change != nullptr;
}

void ShownFirst::forget() {
    isUnsure = false;
    ahead.clear();
}

void ShownFirst::onArrival(int cmd) {
    if (Patience::isNotice(cmd) && isUnsure)
        askAgain();
}

void ShownFirst::onEcho() {
    bool isAnythingLeftOut = false;
    std::erase_if(ahead, [&](const auto& entry) {
        const Change& change = entry.second;
        const bool isOver = echoes.isHeardUpTo(change.before);
        isAnythingLeftOut |= isOver && change.isLeftOut;
        return isOver;
    });
    // However many entries end with this echo, one question covers them all.
    if (isAnythingLeftOut)
        askAgain();
}

void ShownFirst::askAgain() {
    isUnsure = false;
    ask();
    // Taken after `ask`, so that the mark lies behind the new question.
    asked = echoes.markHere();
}
