/*
 * Turns file bytes into textures and gives each a restore handler that carries its path. When run,
 * the handler asks FileLoader for the file again and passes it to `uploadAgain`, which fills the
 * same texture. A picture that cannot be decoded throws when the texture is first made, but is
 * logged during a restore.
 */
#include "core/assets/assetTextures.h"

#include "core/assets/assetFiles.h"
#include "core/files/FileLoader.h"
#include "core/log/SLOG.h"
#include "engine/texture/Picture.h"

#include <stdexcept>

namespace {

Picture decodePicture(const std::string& path, ByteView content) {
    std::optional<Picture> picture = Picture::decode(content);
    if (!picture)
        throw std::runtime_error("Unsupported asset type: " + path + " is no picture");
    return std::move(*picture);
}

void uploadAgain(Texture& texture, const LoadedFile& file) {
    FileLoader::getInstance().clearFileStorage(file.url);
    try {
        // One restore handler serves both kinds of texture, so the path's ending has to choose the
        // upload here.
        if (assetFiles::kindOf(file.url) == assetFiles::Kind::CompressedTexture)
            texture.uploadKtx(*file.content);
        else
            texture.upload(decodePicture(file.url, *file.content));
    } catch (const std::exception& error) {
        // The exception ends here and does not pass into the code that delivered the file.
        SLOG::DEBUG(std::string("Texture restoration failed: ") + error.what());
    }
}

Texture::Restore restoreFrom(const std::string& path) {
    return {nullptr, [path](Texture& texture) {
                const auto upload = [&texture](const LoadedFile& file) { uploadAgain(texture, file); };
                FileLoader::getInstance().load(path, {&texture, upload});
            }};
}

} // namespace

Ref<Texture> assetTextures::fromPicture(const std::string& path, ByteView content) {
    return fromPicture(path, decodePicture(path, content));
}

Ref<Texture> assetTextures::fromPicture(const std::string& path, const Picture& decoded) {
    return Texture::fromPicture(decoded, restoreFrom(path));
}

Ref<Texture> assetTextures::fromCompressed(const std::string& path, ByteView content, Handler<> uploaded) {
    return Texture::fromKtx(content, restoreFrom(path), std::move(uploaded));
}
