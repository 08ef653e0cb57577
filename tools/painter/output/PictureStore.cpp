/*
 * Saves each drawn picture as raw pixels in a file named after its hash, and reads it back when an
 * atlas is made. drawIfMissing() must have run for a picture before load().
 */
#include "output/PictureStore.h"

#include "drawing/Element.h"
#include "output/files.h"

#include <cstring>

PictureStore::PictureStore(std::filesystem::path folder, Hash painterVersion)
    : folder(std::move(folder)), painterVersion(painterVersion) {}

// A file is the width on a line of its own, then the pixels.
void PictureStore::drawIfMissing(const Node& picture) const {
    const auto path = pathOf(picture.hash());
    if (exists(path))
        return;
    const Bitmap bitmap(Element::drawPicture(picture));
    std::string file = std::to_string(bitmap.width) + '\n';
    file.append(reinterpret_cast<const char*>(bitmap.pixels.data()), bitmap.pixels.size() * sizeof(Bitmap::Pixel));
    writeFile(path, file);
}

Bitmap PictureStore::load(const Node& picture) const {
    const auto file = readFile(pathOf(picture.hash()));
    // For "3\n" and 24 bytes, the pixels start at 2, and 24 / 4 / 3 gives 2 rows. A width of 0 is
    // raised to 1 so that the division works for an empty picture.
    const auto start = file.find('\n') + 1;
    const int width = std::max(std::stoi(file), 1);
    Bitmap bitmap(width, static_cast<int>((file.size() - start) / sizeof(Bitmap::Pixel)) / width);
    std::memcpy(bitmap.pixels.data(), file.data() + start, bitmap.pixels.size() * sizeof(Bitmap::Pixel));
    return bitmap;
}

void PictureStore::keepOnly(const std::set<Hash>& pictures) const {
    std::set<std::filesystem::path> wanted;
    for (const Hash picture : pictures)
        wanted.insert(pathOf(picture));
    for (const auto& path : filesBelow(folder))
        if (!wanted.contains(path))
            remove(path);
}

// With the version in the name, a changed painter finds none of the old pictures, and keepOnly()
// clears them away.
std::filesystem::path PictureStore::pathOf(Hash picture) const {
    return folder / std::to_string(picture ^ painterVersion);
}
