// What the session asks about a purchase when its pay code comes. The welfare centre, which asks for the code, provides
// itself at start.
#pragma once

#include "core/Source.h"
#include "engine/base/Payload.h"

class PurchaseSource : public Source<PurchaseSource> {
public:
    static Payload goods() { return provider() ? provider()->orderedGoods() : Payload(); } // empty when none is pending

protected:
    virtual Payload orderedGoods() const = 0;
};
