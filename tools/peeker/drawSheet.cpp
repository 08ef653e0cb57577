/*
 * Builds a grid of stage-sized tiles, filled row by row. For each picture the studio's stage is
 * emptied, given the name and the scaled picture, and photographed, and the result is pasted into
 * the sheet. Afterwards the stage still holds the last tile and keeps the paper colour.
 */
#include "drawSheet.h"

#include "Studio.h"

#include "engine/app/Engine.h"
#include "engine/display/Image.h"
#include "engine/files/files.h"
#include "engine/text/TextField.h"

#include <algorithm>
#include <cmath>
#include <filesystem>

namespace {

constexpr int tileWidth = Engine::logicalWidth, tileHeight = Engine::logicalHeight;
constexpr double nameHeight = 56, nameSize = 32, margin = 8;
constexpr std::uint32_t paperColor = 0xFFFFFFFF, inkColor = 0x000000;

Picture drawTile(Studio& studio, const std::filesystem::path& file) {
    const std::optional<Picture> picture = Picture::decode(files::read(std::filesystem::absolute(file)));
    if (!picture)
        throw std::runtime_error(file.string() + " is no picture");

    studio.clear();
    Stage& stage = Engine::getInstance().stage();
    stage.add<TextField>(tileWidth, nameHeight, file.stem().string(), deviceFontName, nameSize, inkColor, true)
        ->setAutoScale(true);
    const Ref<Image> image = stage.add<Image>(Texture::fromPicture(*picture));
    // The smaller ratio makes both sides fit: of 0.5 and 0.8 it takes 0.5.
    image->setScale(
        std::min((tileWidth - 2 * margin) / image->width(), (tileHeight - nameHeight - margin) / image->height()));
    image->setPosition((tileWidth - image->width()) / 2, nameHeight);
    return studio.picture();
}

} // namespace

void drawSheet(Studio& studio, const std::vector<std::string>& pictureFiles, const std::string& pngFile) {
    // Without pictures there would be no columns to divide by.
    if (pictureFiles.empty())
        throw std::runtime_error("there is no picture for the sheet");
    const int count = static_cast<int>(pictureFiles.size());
    // Aims at a square sheet: for 10 tiles twice as tall as wide, the root of 20 rounds up to 5
    // columns, which makes 2 rows.
    const int columnsOfASquare = static_cast<int>(std::ceil(std::sqrt(1.0 * count * tileHeight / tileWidth)));
    // A single tall tile would get 2 columns, one of them empty, without the cap.
    const int columns = std::min(count, columnsOfASquare), rows = (count + columns - 1) / columns;

    Engine::getInstance().stage().setColor(paperColor & 0xFFFFFF);
    Picture sheet = Picture::filled(columns * tileWidth, rows * tileHeight, paperColor);
    for (int index = 0; index < count; ++index)
        sheet.paste(index % columns * tileWidth, index / columns * tileHeight, drawTile(studio, pictureFiles[index]));
    files::write(std::filesystem::absolute(pngFile), sheet.encodePng());
}
