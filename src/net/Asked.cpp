/*
 * Lets a caller follow one sent question through a shared record; then and otherwise need that
 * record, isOpen and end also work without it.
 */
#include "net/Asked.h"

#include "net/Requests.h"

bool Asked::isOpen() const {
    return question && question->isOpen;
}

const Asked& Asked::then(const Handler<>& answered) const {
    question->answered = answered;
    return *this;
}

const Asked& Asked::otherwise(const Handler<bool>& unanswered) const {
    question->unanswered = unanswered;
    if (question->requests)
        question->requests->findOut();
    return *this;
}

void Asked::end() {
    // The question may outlive this reference, so its handler is cleared before letting go.
    if (question)
        question->unanswered = {};
    question.reset();
}
