/*
 * Looks up an OpenGL function through SDL and throws where that gives null, so no table is built
 * with a gap.
 */
#include "engine/render/GlFunctions.h"

#include <SDL_video.h>

#include <stdexcept>
#include <string>

void* GlFunctions::find(const char* name) {
    void* function = SDL_GL_GetProcAddress(name);
    if (!function)
        throw std::runtime_error(std::string("the graphics driver lacks ") + name);
    return function;
}
