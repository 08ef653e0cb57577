#include "engine/app/windowSystem.h"

#include <SDL_video.h>

namespace windowSystem {

const OpenGl openGl{"OpenGL 3.3", SDL_GL_CONTEXT_PROFILE_CORE, 3, 3}; // few drivers offer OpenGL ES

// It grows with the size at which the user has all texts shown.
int roomForTitleBar() {
    constexpr float usualPixelsPerInch = 96;
    float pixelsPerInch = usualPixelsPerInch;
    SDL_GetDisplayDPI(0, &pixelsPerInch, nullptr, nullptr);
    return static_cast<int>(48 * pixelsPerInch / usualPixelsPerInch);
}

void keepDriversLoaded() {}

} // namespace windowSystem
