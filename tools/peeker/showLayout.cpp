/*
 * Loads what a layout needs, then builds it and adds it to the stage. The element tree is walked
 * beforehand, so a missing style or picture throws before any widget exists. What is loaded
 * already is skipped, which lets several layouts on one stage share their assets.
 */
#include "showLayout.h"

#include "PackIndex.h"
#include "Studio.h"

#include "core/assets/GAssetsMgr.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/notify/notifications.h"
#include "engine/app/Engine.h"
#include "ui/layout/CreatePanel.h"
#include "ui/style/CssManager.h"
#include "ui/widgets/textureSearch.h"

namespace {

constexpr const char* pictureAttributes[] = {"texture", "upTexture", "downTexture", "selectTexture"};
constexpr std::string_view hudAtlas = "main"; // the bars around every page keep it loaded

std::runtime_error missing(std::string_view what, std::string_view name) {
    return std::runtime_error("the pack has no " + std::string(what) + " \"" + std::string(name) + '"');
}

void loadAtlas(Studio& studio, const PackIndex& pack, std::string_view name) {
    // An empty name means that there is no atlas to load.
    if (name.empty() || GAssetsMgr::getInstance().hasTextureAltas(name))
        return;
    const std::vector<std::string> files = pack.atlasFiles(name);
    if (files.empty())
        throw missing("atlas", name);
    studio.load(files);
}

// Looks in what is loaded, then among the pack's loose pictures, and last in the HUD's atlas,
// which is loaded only when a picture is found nowhere else.
void loadPicture(Studio& studio, const PackIndex& pack, std::string_view name) {
    if (!textureSearch::namesAPicture(name) || GAssetsMgr::getInstance().hasTexture(name))
        return;
    if (const std::string file = pack.loosePicture(name); !file.empty())
        return studio.load({file});
    loadAtlas(studio, pack, hudAtlas);
    if (!GAssetsMgr::getInstance().hasTexture(name))
        throw missing("picture", name);
}

// Checks the element itself before its children, so the error names the outermost thing missing on
// that branch.
void provideFor(Studio& studio, const PackIndex& pack, const Element& element) {
    if (const std::string_view style = element.text("styleName"); !style.empty() && !CssManager::getStyle(style))
        throw missing("style", style);
    for (const char* attribute : pictureAttributes)
        loadPicture(studio, pack, element.text(attribute));
    for (const Element& child : element.children())
        provideFor(studio, pack, child);
}

} // namespace

void showLayout(Studio& studio, const PackIndex& pack, const std::string& layoutPath) try {
    const Ref<const Layout> layout =
        Layout::fromFile(FileLoader::getInstance().readFile(ConfigManager::UI_FILE_PATH + layoutPath));
    // Must come before the walk, which otherwise would look elsewhere for pictures that this atlas
    // holds.
    loadAtlas(studio, pack, layout->atlasName());
    provideFor(studio, pack, layout->top());
    const Ref<Sprite> skin = CreatePanel::getComponent2(*layout);
    skin->broadcastEventWith(TextureEventDefine::TEXTURE_REFILL);
    Engine::getInstance().stage().addChild(skin);
} catch (const std::exception& error) {
    // Puts the layout's path in front, as in: a/b.ui: the pack has no style "x".
    throw std::runtime_error(layoutPath + ": " + error.what());
}
