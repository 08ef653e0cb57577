#include "engine/base/Owner.h"

Owner::~Owner() {
    dropHandlers();
}

// Handlers share the Life record, so clearing its owner ends them all at once. Letting go of it
// makes the next handler start a fresh one.
void Owner::dropHandlers() {
    if (life_)
        life_->owner = nullptr;
    life_.reset();
}

Ref<Owner> Owner::adopt(Owner* made) {
    Ref<Owner> owner(made);
    // The weak reference has to be set before init runs, or share(this) would be empty there.
    made->self = owner;
    made->shared = true;
    made->init();
    return owner;
}

const std::shared_ptr<Owner::Life>& Owner::life() const {
    if (!life_)
        life_ = std::make_shared<Life>(Life{this});
    return life_;
}
