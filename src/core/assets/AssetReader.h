// Reads one asset file at a time and puts what it holds into the store. A description waits here until its picture
// has come too, and the two become an atlas or a font. The asset queue owns it.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Handler.h"
#include "engine/texture/Picture.h"

#include <map>
#include <string>

class AssetStore;
namespace pugi {
class xml_document;
}

class AssetReader : public Owner {
public:
    // After `unusable`, which gets the reason, nothing half-made of that asset is left. Neither is called for a file
    // that cannot be read: the file loader announces that.
    AssetReader(AssetStore& store, Handler<> loaded, Handler<const std::string&> unusable);

    void read(std::string newPath, std::string newAsset);
    void cancel() { dropHandlers(); }
    void clear();

private:
    void decodeAside(const SharedBytes& content);
    void onFile(const SharedBytes& content);
    void takePicture(ByteView content);
    void takeCompressedTexture(ByteView content);
    void takeDescription(ByteView content);
    void combineWithDescription();
    void finish();
    void reject(const std::string& reason);

    AssetStore& store;
    Handler<> loaded;
    Handler<const std::string&> unusable;
    std::string path, asset;
    std::optional<Picture> decoded;
    std::map<std::string, std::shared_ptr<pugi::xml_document>> descriptionsByAsset;
};
