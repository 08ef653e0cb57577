// What a question names may change while it stands open: a price rises, another offer comes. A yes then does nothing.
//
//     askDiamondPrice(restPrice(), ifUnchanged(&restPrice, {this, &Raid::endRest}));
//     ask(tradeQuestion, ifUnchanged(&heroOnOffer, {this, &Shop::trade}));
#pragma once

#include "engine/base/Handler.h"

template <class Tell>
Handler<> ifUnchanged(Tell tell, const Handler<>& agreed) {
    return {nullptr, [tell, named = tell(), agreed] {
                if (agreed && tell() == named) // its owner may be gone
                    agreed();
            }};
}
