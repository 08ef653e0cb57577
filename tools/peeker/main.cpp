// Draws layouts of a built pack into pictures, with the client's own widgets and renderer.
#include "PackIndex.h"
#include "Studio.h"
#include "drawSheet.h"
#include "showLayout.h"

#include <cstdio>
#include <filesystem>

namespace {

constexpr const char* usage = R"(usage: peek NAME.ui... OUT.png   one picture, later layouts over earlier ones
       peek NAME.ui... FOLDER    a picture for each
       peek --all FOLDER         a picture for every layout of the pack
       peek --screen NAME OUT.png  a screen of the running client, with the practice server's data
       peek --room ROOM OUT.png    all screens of a file or folder of tests/screens, each under its name
       peek --sheet A.png... OUT.png  any pictures on such a sheet
Layouts are named by their paths below Assets/Ui/.
)";

// One picture to write and the layouts that it shows, the lowest first.
struct Shot {
    std::vector<std::string> layouts;
    std::string pngFile;
};

// A target that ends in ".png" takes the layouts together. Otherwise it is a folder that mirrors
// their paths: "a/b.ui" into "out" becomes "out/a/b.png".
std::vector<Shot> planShots(const std::vector<std::string>& layouts, const std::string& out) {
    if (out.ends_with(".png"))
        return {{layouts, out}};
    std::vector<Shot> shots;
    for (const std::string& layout : layouts)
        shots.push_back({{layout}, (std::filesystem::path(out) / layout).replace_extension(".png")});
    return shots;
}

// Reports its own failure, so that one bad layout doesn't end the run. Clearing first removes what
// an earlier shot, even a failed one, left on the stage.
bool take(const Shot& shot, Studio& studio, const PackIndex& pack) try {
    studio.clear();
    for (const std::string& layout : shot.layouts)
        showLayout(studio, pack, layout);
    studio.shoot(shot.pngFile);
    return true;
} catch (const std::exception& error) {
    std::fprintf(stderr, "peek: %s\n", error.what());
    return false;
}

} // namespace

// The script puts the pack's folder before its own arguments.
int main(int argc, char** argv) try {
    // The least is program, pack folder, one name and a target. A last argument that ends in ".ui"
    // means that the target was forgotten.
    if (argc < 4 || std::string_view(argv[argc - 1]).ends_with(".ui")) {
        std::fputs(usage, stderr);
        return 2;
    }
    // Throws if the folder doesn't exist. The empty part appends the slash that `PackIndex` counts
    // on.
    const std::string packFolder = std::filesystem::canonical(argv[1]) / "";
    if (std::string_view(argv[2]) == "--sheet") {
        Studio studio(packFolder);
        // What lies between the option and the target; `drawSheet` refuses an empty list.
        drawSheet(studio, {argv + 3, argv + argc - 1}, argv[argc - 1]);
        return 0;
    }

    const PackIndex pack(packFolder);
    std::vector<std::string> layouts(argv + 2, argv + argc - 1);
    if (layouts.front() == "--all")
        layouts = pack.layouts();
    if (layouts.empty())
        throw std::runtime_error("the pack has no layouts");

    // Opened after the checks above, so that a pack without layouts fails before the engine
    // starts.
    Studio studio(packFolder);
    bool allTaken = true;
    for (const Shot& shot : planShots(layouts, argv[argc - 1]))
        allTaken &= take(shot, studio, pack);
    // 1 means that some picture failed, though the others are written; 2 is kept for wrong usage.
    return allTaken ? 0 : 1;
} catch (const std::exception& error) {
    std::fprintf(stderr, "peek: %s\n", error.what());
    return 1;
}
