// What a question names may change while it stands open: a price rises, another offer comes. A yes then asks anew.
//
//     askDiamondPrice(restPrice(), ifUnchanged(&restPrice, {this, &Raid::endRest}, {this, &Raid::askToEndRest}));
#pragma once

#include "engine/base/Handler.h"

template <class Tell>
Handler<> ifUnchanged(Tell tell, const Handler<>& agreed, const Handler<>& askAnew) {
    return {nullptr, [tell, named = tell(), agreed, askAnew] {
                if (agreed) // its owner may be gone
                    (tell() == named ? agreed : askAnew)();
            }};
}
