#include "engine/base/Handler.h"

HandlerBase::operator bool() const {
    if (!life)
        return trampoline != nullptr;
    // A shared owner that nobody holds any more is in the middle of its destruction.
    return life->owner && !(life->owner->shared && life->owner->self.expired());
}

bool HandlerBase::operator==(const HandlerBase& other) const {
    return life == other.life && closure == other.closure && pointer == other.pointer;
}

void HandlerBase::setOwner(const Owner* owner) {
    if (owner)
        life = owner->life();
}

void HandlerBase::setClosure(void* made, void (*destroy)(void*)) {
    closure.reset(made, destroy);
}

Ref<const Owner> HandlerBase::holdOwner() const {
    return life ? life->owner->self.lock() : nullptr;
}
