/*
 * Loads the files of the UI kit without waiting for one before asking for the next, and installs
 * them together when the last has arrived. Each file comes from the FileLoader to onRead; the PNG
 * pictures are decoded through SideWork, and then every file ends in keep, which gathers them in
 * one shared map. The style sheet, the font and the atlas are then installed in that order before
 * `ready` is called. The map is keyed by the path constants, by which the install functions find
 * their files.
 */
#include "ui/style/uiKit.h"

#include "core/assets/GAssetsMgr.h"
#include "core/assets/assetTextures.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileLoader.h"
#include "core/log/SLOG.h"
#include "engine/data/xml.h"
#include "engine/loop/SideWork.h"
#include "engine/text/BitmapFont.h"
#include "engine/text/TextFormat.h"
#include "engine/text/fonts.h"
#include "engine/texture/Picture.h"
#include "engine/texture/TextureAtlas.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"

#include <map>

namespace {

constexpr std::string_view atlasPicture = "Assets/Ui/skin/uiTexture.png";
constexpr std::string_view atlasDescription = "Assets/Ui/skin/uiTexture.xml";
constexpr std::string_view styleSheet = "Assets/Ui/skin/uiCss.xml";
constexpr std::string_view fontPicture = "Assets/font/QL_Font.png";
constexpr std::string_view fontDescription = "Assets/font/QL_Font.fnt";
// load both requests this list and counts up to its size, so a path added here is waited for as
// well.
constexpr std::string_view kitFiles[] = {atlasPicture, atlasDescription, styleSheet, fontPicture, fontDescription};

using Files = std::map<std::string_view, LoadedFile>;

LoadedFile decoded(LoadedFile file) {
    // A picture that cannot be decoded is not an error yet: the file goes on without one, and
    // textureOf throws when the kit is installed.
    if (std::optional<Picture> picture = Picture::decode(*file.content))
        file.picture = std::make_shared<const Picture>(std::move(*picture));
    return file;
}

Ref<Texture> textureOf(const LoadedFile& file) {
    if (!file.picture)
        throw std::runtime_error(file.url + " is no picture");
    return assetTextures::fromPicture(file.url, *file.picture);
}

pugi::xml_document documentOf(const LoadedFile& file) {
    return xml::parse(*file.content, file.url);
}

void installFont(const Files& files) {
    const Ref<Texture> texture = textureOf(files.at(fontPicture));
    GAssetsMgr::getInstance().addTexture(gameFontName, texture);
    // The parsed document is a temporary that ends with this statement, and the node points into
    // it. The font therefore has to take what it needs in its constructor; the same holds for the
    // atlas in installAtlas.
    fonts::registerBitmapFont(make<BitmapFont>(texture, documentOf(files.at(fontDescription)).document_element()),
                              gameFontName);
}

void installAtlas(const Files& files) {
    const auto atlas = make<TextureAtlas>(textureOf(files.at(atlasPicture)),
                                          documentOf(files.at(atlasDescription)).document_element());
    GAssetsMgr::getInstance().addTextureAtlas(ConfigManager::UiTextureName, atlas);
    GAssetsMgr::getInstance().retain(ConfigManager::UiTextureName); // for good: no file would bring it back
    // Added before it is chosen, because initUiAtls looks the atlas up by name and changes nothing
    // when the name is unknown.
    TextureManager::getInstance().addTextureAtls(ConfigManager::UiTextureName, atlas);
    TextureManager::getInstance().initUiAtls(ConfigManager::UiTextureName);
}

} // namespace

void uiKit::load(Handler<> ready) {
    // Shared by the callbacks, which outlive this call; the map goes away with the last of them.
    const auto arrived = std::make_shared<Files>();
    for (const std::string_view path : kitFiles) {
        const auto keep = [arrived, path, ready](const LoadedFile& file) {
            arrived->emplace(path, file);
            // The first four files to arrive return here. With the fifth the map is complete, so
            // the lookups with `at` below find their entries.
            if (arrived->size() < std::size(kitFiles))
                return;
            CssManager::getInstance().initCss(*arrived->at(styleSheet).content);
            installFont(*arrived);
            installAtlas(*arrived);
            ready();
        };
        const auto onRead = [path, keep](const LoadedFile& file) {
            SLOG::DEBUG(path);
            FileLoader::getInstance().clearFileStorage(path);
            // The job for SideWork captures its own copy of the file, because the reference is
            // only good during this call and the decoding may come later.
            if (path.ends_with(".png"))
                SideWork::getInstance().run([file] { return decoded(file); }, {nullptr, keep});
            else
                keep(file);
        };
        FileLoader::getInstance().load(path, {nullptr, onRead});
    }
}
