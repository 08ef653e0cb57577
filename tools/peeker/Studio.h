// The client's engine without a window, with a pack's UI atlas, style sheet and font loaded: a place to take pictures.
// One at a time. Whatever goes wrong in it is thrown.
#pragma once

#include "engine/base/Event.h"
#include "engine/texture/Picture.h"

#include <functional>
#include <string>
#include <vector>

class Studio : public Owner {
public:
    explicit Studio(const std::string& packFolder);
    ~Studio() override;

    void load(const std::vector<std::string>& assetPaths);
    Picture picture();
    void shoot(const std::string& pngFile);
    void clear(); // empties the stage and drops what `load` has loaded

private:
    void turnUntil(const std::function<bool()>& done);
    void onLoadError(Event& event);

    std::vector<std::string> loaded;
    std::string error;
};
