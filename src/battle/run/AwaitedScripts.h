// The scenes that have been entered and whose scripts are still to come. A script names no scene, so one for a scene
// that the player has left meanwhile would else play in the next.
#pragma once

#include <vector>

class AwaitedScripts {
public:
    void add(int sceneId) { scenes.push_back(sceneId); }
    void clear() { scenes.clear(); }
    bool empty() const { return scenes.empty(); }

    void onScene(int sceneId); // its state has come, before its script or after it
    int take();                // the scene of the script that has come, 0 for whichever is on show

private:
    std::vector<int> scenes; // in the order in which the server answers
};
