#include "battle/run/AwaitedScripts.h"

#include <algorithm>

// What was entered before this scene gets no script any more: the server has refused it.
void AwaitedScripts::onScene(int sceneId) {
    if (const auto found = std::ranges::find(scenes, sceneId); found != scenes.end())
        scenes.erase(scenes.begin(), found);
}

int AwaitedScripts::take() {
    if (scenes.empty())
        return 0;
    const int first = scenes.front();
    scenes.erase(scenes.begin());
    return first;
}
