/*
 * Takes one file through loading, decoding and storing. The callbacks share `path` and `asset`, so
 * a second `read` has to wait until the first has ended. Pictures are decoded as side work, while
 * other kinds go straight to `onFile`. From there the way leads to `finish`, which pairs a picture
 * with its description, or to `reject`, which removes both.
 */
#include "core/assets/AssetReader.h"

#include "core/assets/AssetStore.h"
#include "core/assets/assetFiles.h"
#include "core/assets/assetTextures.h"
#include "core/files/FileLoader.h"
#include "core/files/storedFiles.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "engine/loop/SideWork.h"
#include "engine/text/BitmapFont.h"
#include "engine/text/fonts.h"
#include "engine/texture/TextureAtlas.h"

using assetFiles::Kind;

namespace {

constexpr std::string_view ATLAS_ROOT = "TextureAtlas";
constexpr std::string_view FONT_ROOT = "font";

} // namespace

AssetReader::AssetReader(AssetStore& store, Handler<> loaded, Handler<const std::string&> unusable)
    : store(store), loaded(std::move(loaded)), unusable(std::move(unusable)) {}

// The bytes are decoded here: the file loader would also run a file that turns out to be a code module.
void AssetReader::read(std::string newPath, std::string newAsset) {
    path = std::move(newPath);
    asset = std::move(newAsset);
    const auto onRead = [this](const LoadedFile& file) {
        // The file cache never evicts: left there, the bytes would outlast the asset and escape its budget.
        FileLoader::getInstance().clearFileStorage(file.url);
        if (assetFiles::kindOf(path) == Kind::Picture)
            decodeAside(file.content);
        else
            onFile(file.content);
    };
    try {
        FileLoader::getInstance().load(path, {this, onRead});
    } catch (const FileError& refusedPath) {
        // Runs inside `read`, so the owner hears of the failure before that call returns.
        reject(refusedPath.what());
    }
}

void AssetReader::clear() {
    cancel();
    descriptionsByAsset.clear();
}

void AssetReader::decodeAside(const SharedBytes& content) {
    // Holds on to the bytes, which `onFile` needs again after the decoding.
    const auto onDecoded = [this, content](std::optional<Picture>& picture) {
        decoded = std::move(picture);
        onFile(content);
    };
    SideWork::getInstance().run([content] { return Picture::decode(*content); }, {this, onDecoded});
}

void AssetReader::onFile(const SharedBytes& content) {
    const Kind kind = assetFiles::kindOf(path);
    const auto take = [&](const SharedBytes& bytes) {
        switch (kind) {
        case Kind::CompressedTexture: return takeCompressedTexture(*bytes);
        case Kind::Picture: return takePicture(*bytes);
        case Kind::Description: return takeDescription(*bytes);
        case Kind::Sound: store.add(asset, Sound{asset, bytes});
        }
    };
    try {
        // An exception from `take` that comes out of here becomes the reason given to `unusable`.
        storedFiles::use(path, content, {nullptr, take});
    } catch (const std::exception& error) {
        return reject(error.what());
    }
    if (kind != Kind::CompressedTexture) // which finishes after its upload
        finish();
}

// Without the decoded picture, these are the bytes of the copy that takes a damaged one's place.
void AssetReader::takePicture(ByteView content) {
    // Emptied as it is taken, so that a second call for the same file decodes the bytes it is
    // given.
    const std::optional<Picture> picture = std::exchange(decoded, std::nullopt);
    store.add(asset, picture ? assetTextures::fromPicture(path, *picture) : assetTextures::fromPicture(path, content));
}

void AssetReader::takeCompressedTexture(ByteView content) {
    const Ref<Texture> texture = assetTextures::fromCompressed(path, content, {this, &AssetReader::finish});
    if (!texture)
        throw std::runtime_error("Unsupported asset type: no compressed texture");
    // The name is taken, so the new texture is not kept and its upload is not waited for.
    if (!store.add(asset, texture))
        finish();
}

void AssetReader::takeDescription(ByteView content) {
    auto description = std::make_shared<pugi::xml_document>(xml::parse(content, path));
    const std::string root = description->document_element().name();
    // Checked here so that `combineWithDescription` can take whatever is not an atlas for a font.
    if (root != ATLAS_ROOT && root != FONT_ROOT)
        throw std::runtime_error("XML contents not recognized: " + root);
    descriptionsByAsset[asset] = std::move(description);
}

void AssetReader::combineWithDescription() {
    // Picture and description may come in either order: the first finds its partner missing and
    // stays where it is. The description is extracted only once the texture is known, or it would
    // be lost.
    const Ref<Texture> texture = store.looseTexture(asset);
    if (!texture)
        return;
    const auto description = descriptionsByAsset.extract(asset);
    if (!description)
        return;
    // Not disposed, since the atlas or font goes on using it. Its bytes leave the store's count
    // here, and `add` counts them again for an atlas.
    store.removeTexture(asset, false);
    const pugi::xml_node root = description.mapped()->document_element();
    if (root.name() == ATLAS_ROOT)
        store.add(asset, make<TextureAtlas>(texture, root));
    else
        fonts::registerBitmapFont(make<BitmapFont>(texture, root));
}

void AssetReader::finish() {
    try {
        combineWithDescription();
    } catch (const std::exception& error) {
        return reject(error.what());
    }
    cancel();
    loaded();
}

void AssetReader::reject(const std::string& reason) {
    // Everything is cleared away before the report, because a group that fails may ask for the
    // asset again from its callback.
    cancel();
    descriptionsByAsset.erase(asset);
    store.removeTexture(asset, false);
    unusable(reason);
}
