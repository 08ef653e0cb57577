#include "ui/widgets/textureSearch.h"

#include "core/assets/GAssetsMgr.h"
#include "engine/display/DisplayObject.h"

Ref<Texture> textureSearch::find(DisplayObject& asker, std::string_view name, std::string_view atlasName) {
    if (name.empty())
        return nullptr;
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    if (!atlasName.empty()) {
        const bool unused = assets.referenceCount(atlasName) < 1;
        Ref<Texture> inAtlas = assets.getTextureFromAtlas(atlasName, name);
        if (unused && assets.hasTextureAltas(atlasName))
            asker.dispatchEventWith(TEXTURE_TAKEN, atlasName, true);
        if (inAtlas)
            return inAtlas;
    }
    Ref<Texture> texture = assets.getTexture(name);
    if (texture)
        asker.dispatchEventWith(TEXTURE_TAKEN, name, true);
    return texture;
}

bool textureSearch::takeReference(std::string_view name) {
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    return assets.getTextureAtlas(name) || assets.getTexture(name);
}

bool textureSearch::namesAPicture(std::string_view name) {
    return !name.empty() && name != "texture" && name != "undefined";
}
