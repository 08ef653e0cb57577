// Whatever lies on the layers above the windows: tips, message boxes, banners and panels that are no window.
// Each has its own owner, and none of those needs to know when all must go.
#pragma once

#include <string_view>

namespace overlays {

// Sent to an overlay just before it is taken off. One that keeps state while it shows listens to this.
constexpr std::string_view DISMISSED = "overlayDismissed";

void dismissAll();

} // namespace overlays
