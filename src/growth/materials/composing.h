// Turning fragments into heroes, as the fragment screen and the hero bag both do.
#pragma once

struct MercStuff1Vo;

namespace composing {

void request(const MercStuff1Vo& row); // every full set at once; a warning without one
void showResult();                     // what the last request has made

} // namespace composing
