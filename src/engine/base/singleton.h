// How a singleton is kept: `static auto& instance = forever(new Model);` inside a `getInstance` in the source file.
// It is never destroyed, so no order of destruction can go wrong at the end of the process or across code modules.
#pragma once

template <class T>
T& forever(T* made) {
    return *made;
}
