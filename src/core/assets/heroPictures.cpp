#include "core/assets/heroPictures.h"

#include "core/files/GetPath.h"
#include "core/log/SLOG.h"
#include "engine/base/singleton.h"
#include "engine/files/files.h"

#include <set>

std::string heroPictures::head(int resId) {
    return "Assets/ModelPic/Player/Head/" + std::to_string(resId) + ".png";
}

std::string heroPictures::whole(int resId) {
    return "Assets/ModelPic/Player/Whole/" + std::to_string(resId) + ".png";
}

std::string heroPictures::fight(int resId) {
    return "Assets/ModelPic/Player/Fight/" + std::to_string(resId) + ".png";
}

std::string heroPictures::headOfAnother(int resId) {
    static auto& missing = forever(new std::set<int>);
    std::string path = head(resId);
    if (files::isFile(GetPath::truePath(path)))
        return path;
    if (missing.insert(resId).second)
        SLOG::WARN("Another player shows a picture that is not here: " + path);
    return "";
}
