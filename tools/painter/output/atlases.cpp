/*
 * Makes the sheet and the description of an atlas or effect. framesOf() names the pictures,
 * makeAtlas() loads them from the store, trims them, lets equal ones share a place and writes
 * where each lies. The planning of jobs calls framesOf() as well, and both calls must give the
 * same nodes, because a node's hash finds its stored picture.
 */
#include "output/atlases.h"

#include "description/formula.h"
#include "output/Sheet.h"

#include <algorithm>

namespace {

// The client takes a last frame of 4 x 4 pixels or less for the anchor, so no trimmed frame may be that small.
constexpr int anchorSide = 2, smallestTrimmed = 6;

// whole is the full frame and kept the part of it that goes onto the sheet, both in the picture's
// own coordinates. picture is the index into the sheet's places.
struct Frame {
    std::string name;
    Area kept, whole;
    std::size_t picture = 0; // frames that look alike share one
};

std::string stemOf(const Node& atlas) {
    return std::filesystem::path(atlas.required("file")).stem().string();
}

void collectPictures(const Node& parent, std::map<std::string, Node>& pictures) {
    // The child is a copy because its name is taken off below.
    for (Node child : parent.children) {
        if (child.tag == "group") {
            collectPictures(child, pictures);
            continue;
        }
        const std::string name = child.required("name");
        if (name.find_first_of("<>&\"") != name.npos)
            child.fail("can't be named " + name);
        // Without the name the hash depends only on the rest, so one picture under two names is
        // drawn once. The same name twice is accepted if the hashes agree.
        child.attributes.erase("name");
        const Node& first = pictures.emplace(name, child).first->second;
        if (first.hash() != child.hash())
            child.fail("is a second, different picture named " + name + "; the first is at " + first.place);
    }
}

std::map<std::string, Node> framesOfEffect(const Node& effect) {
    std::map<std::string, Node> frames;
    for (Node frame : effect.children) {
        // The frame's attributes are replaced by those of the effect, so that all frames share
        // trimming and size. Trimming is on unless the effect says otherwise.
        frame.attributes = {{"trim", effect.text("trim", "1")}};
        for (const std::string name : {"w", "h", "size"})
            if (effect.has(name))
                frame.attributes[name] = effect.text(name);
        // Adding 10000 and dropping the first digit pads the number: frame 7 of "fx/spark.png" is
        // "spark_0007". The map sorts by name, and the padding keeps frame 10 behind frame 9.
        frames[stemOf(effect) + '_' + std::to_string(10000 + frames.size()).substr(1)] = frame;
    }
    if (frames.empty())
        effect.fail("needs a frame or more");
    return frames;
}

// One clear pixel stays all round, so that the smoothed edge is that of the whole picture.
Area trimmedArea(const Bitmap& picture) {
    Area kept = picture.paintedArea().grown(1).within(picture.area());
    // A single painted pixel amid a large picture grows from 3 x 3 to 5 x 5 to 7 x 7. The second
    // condition ends the loop for pictures that are themselves smaller than the limit.
    while (std::max(kept.width(), kept.height()) < smallestTrimmed && kept != picture.area())
        kept = kept.grown(1).within(picture.area());
    return kept;
}

Frame anchorOf(const Node& effect, const Area& whole) {
    const auto point = split(effect.text("anchor"));
    if (point.size() != 2)
        effect.fail("has an anchor that isn't \"x y\"");
    const Area kept =
        Area{0, 0, anchorSide, anchorSide}.moved(rounded(evaluate(point[0])), rounded(evaluate(point[1])));
    // describe() gives positions as distances from the top left corner of the whole frame, which
    // must therefore stay at (0, 0). To the right and below there is room: a 64 x 64 frame with
    // its anchor at "70 10" gets a whole of 72 x 64.
    if (kept.left < 0 || kept.top < 0)
        effect.fail("has its anchor left of or above its frames");
    return {stemOf(effect) + "_anchor", kept, whole.joined(kept)};
}

std::string describe(const Frame& frame, const Area& place) {
    std::vector<std::pair<const char*, int>> numbers = {
        {"x", place.left}, {"y", place.top}, {"width", place.width()}, {"height", place.height()}};
    // Only a frame that lost something needs its offset and full size.
    if (frame.kept != frame.whole)
        numbers.insert(numbers.end(), {{"left", frame.kept.left},
                                       {"top", frame.kept.top},
                                       {"fullWidth", frame.whole.width()},
                                       {"fullHeight", frame.whole.height()}});
    return xmlLine("  <frame name=\"" + frame.name + '"', numbers);
}

} // namespace

std::map<std::string, Node> framesOf(const Node& atlas) {
    if (atlas.tag == "effect")
        return framesOfEffect(atlas);
    std::map<std::string, Node> pictures;
    collectPictures(atlas, pictures);
    return pictures;
}

std::vector<std::string> makeAtlas(const Node& atlas, const PictureStore& store) {
    std::vector<Frame> frames;
    std::vector<Bitmap> pictures;
    // Gives the newest frame its picture, so the frame must be pushed first. If no equal picture
    // is found, the index is the size of the list, which is just where the new one lands.
    const auto keep = [&](Bitmap pixels) {
        frames.back().picture = std::size_t(std::ranges::find(pictures, pixels) - pictures.begin());
        if (frames.back().picture == pictures.size())
            pictures.push_back(std::move(pixels));
    };
    for (const auto& [name, node] : framesOf(atlas)) {
        const Bitmap picture = store.load(node);
        frames.push_back({name, node.number("trim", 0) != 0 ? trimmedArea(picture) : picture.area(), picture.area()});
        keep(picture.cut(frames.back().kept));
    }
    // The anchor must be the last frame, and its picture is a clear one of 2 x 2 pixels.
    if (atlas.has("anchor")) {
        frames.push_back(anchorOf(atlas, frames.front().whole));
        keep(Bitmap(anchorSide, anchorSide));
    }

    const Sheet sheet(pictures);
    // The name goes in without its folder, as the description lies beside the picture.
    const auto fileName = std::filesystem::path(atlas.required("file")).filename().string();
    std::string description = "<TextureAtlas imagePath=\"" + fileName + "\">\n";
    for (const Frame& frame : frames)
        description += describe(frame, sheet.places[frame.picture]);
    return {sheet.bitmap.encodeFor(fileName), description + "</TextureAtlas>\n"};
}
