// The line by which the mates announce their help. It fades by itself, and goes at once with what it would cover.
#pragma once

namespace matesNotice {

void show();
void hide();

} // namespace matesNotice
