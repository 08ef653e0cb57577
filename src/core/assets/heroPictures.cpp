#include "core/assets/heroPictures.h"

std::string heroPictures::head(int resId) {
    return "Assets/ModelPic/Player/Head/" + std::to_string(resId) + ".png";
}

std::string heroPictures::whole(int resId) {
    return "Assets/ModelPic/Player/Whole/" + std::to_string(resId) + ".png";
}

std::string heroPictures::fight(int resId) {
    return "Assets/ModelPic/Player/Fight/" + std::to_string(resId) + ".png";
}
