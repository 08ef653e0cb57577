/*
 * Builds picture paths from a number and, for another player's hero, passes the path on only if a
 * file is found for it.
 */
#include "core/assets/heroPictures.h"

#include "core/files/GetPath.h"
#include "core/log/SLOG.h"
#include "engine/base/singleton.h"
#include "engine/files/files.h"

#include <set>

namespace {

std::string ifHere(std::string path) {
    // Shared by all calls, so that a missing path is warned about once, however often it is asked
    // for.
    static auto& missing = forever(new std::set<std::string>);
    // `truePath` serves the check alone; the caller gets the path as it was built.
    if (files::isFile(GetPath::truePath(path)))
        return path;
    if (missing.insert(path).second)
        SLOG::WARN("Another player shows a picture that is not here: " + path);
    return "";
}

} // namespace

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
    return ifHere(head(resId));
}

std::string heroPictures::wholeOfAnother(int resId) {
    return ifHere(whole(resId));
}
