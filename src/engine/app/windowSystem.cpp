#include "engine/app/windowSystem.h"

#include <SDL_video.h>

#ifdef __linux__
#include <dlfcn.h>
#include <link.h>
#include <string>
#include <vector>
#endif

namespace windowSystem {

const OpenGl openGl{"OpenGL ES 3", SDL_GL_CONTEXT_PROFILE_ES, 3, 0};

int roomForTitleBar() {
    return 48;
}

// Works only on libraries already in the process, so it has to run once the drivers are loaded and
// before they are let go.
void keepDriversLoaded() {
#ifdef __linux__
    using Names = std::vector<std::string>;
    Names loaded;
    const auto note = [](dl_phdr_info* library, std::size_t, void* names) {
        static_cast<Names*>(names)->push_back(library->dlpi_name);
        return 0;
    };
    dl_iterate_phdr(note, &loaded);
    for (const std::string& name : loaded) {
        // RTLD_NOLOAD loads nothing new and RTLD_NODELETE marks the library as permanent. The mark
        // outlasts the handle, so dlclose only gives back the extra reference.
        if (void* library = dlopen(name.c_str(), RTLD_LAZY | RTLD_NOLOAD | RTLD_NODELETE))
            dlclose(library);
    }
#endif
}

} // namespace windowSystem
