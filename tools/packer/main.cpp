// The packer's command line. `tools/pack` runs it; pictures and sounds are the painter's.
#include "columns.h"
#include "layouts.h"
#include "mapDrawing.h"
#include "release.h"
#include "sources.h"
#include "tables.h"

#include "engine/data/Value.h"
#include "engine/data/compression.h"
#include "engine/files/files.h"

#include <cstdio>

namespace {

// Lists what is called by hand; main takes further commands that are not shown here.
constexpr auto usage = R"(usage: tools/pack                    builds the sample pack
       tools/pack --value IN.json OUT  writes one JSON value in the client's binary form
       tools/pack --show IN            prints such a file, compressed or not
)";

void packMaps(const std::string& folder, Output& output) {
    for (const std::string& name : filesBelow(folder))
        try {
            // The map's id is the number its file name begins with: 1001.xml gives 1001. A name
            // without one makes stoi throw, which is reported with the path like any other error.
            const pugi::xml_document file = mapFileFrom(readXml(folder + name).document_element(), std::stoi(name));
            output.write("Assets/scene/xmlNew/" + name, xmlBytes(file));
        } catch (const std::exception& error) {
            throw std::runtime_error(folder + name + ": " + error.what());
        }
}

// All steps share one Output, so a name produced by two of them is an error. It must be finished
// only after the last step, because whatever the earlier run wrote and this one has not yet
// written is removed then. A step that throws leaves the earlier files in place.
void packSample(const std::string& sample, const std::string& folder) {
    Output output(folder);
    output.write("Assets/config.xml", files::read(sample + "/config.xml"));
    for (const std::string& name : filesBelow(sample + "/files/"))
        output.write(name, files::read(sample + "/files/" + name));
    packTables(sample, output);
    packLayouts(sample, output);
    packMaps(sample + "/maps/", output);
    output.finish();
}

void writeValue(const std::string& jsonPath, const std::string& path) {
    const auto value = Value::fromJson(asText(files::read(jsonPath)));
    if (!value)
        throw std::runtime_error(jsonPath + " holds no JSON value");
    files::write(path, value->encode());
}

void showValue(const std::string& path) {
    const Bytes bytes = files::read(path);
    // Bytes that don't inflate are taken for an uncompressed value and decoded as they are.
    const auto value = Value::decode(compression::inflate(bytes).value_or(bytes));
    if (!value)
        throw std::runtime_error(path + " holds no value in the binary form");
    std::puts(value->toJson(2).c_str());
}

} // namespace

// Exits with 0 when the command succeeded, 1 when it threw and 2 when the command line fits none,
// so a calling script can tell them apart.
int main(int argc, char** argv) try {
    const std::vector<std::string> words(argv + 1, argv + argc);
    const auto is = [&](std::string_view command, std::size_t arguments) {
        // The count must match exactly, so a missing or surplus argument leads to the usage text.
        // It is compared first, which keeps words[0] from being read when there are no words.
        return words.size() == arguments + 1 && words[0] == command;
    };
    if (is("--sample", 2))
        packSample(words[1], words[2]);
    else if (is("--columns", 3))
        checkColumns(words[1], {words[2], words[3]});
    else if (is("--public-key", 2))
        writePublicKey(words[1], words[2]);
    else if (is("--release", 4))
        packRelease({.pack = words[1], .modules = words[2], .keyFile = words[3]}, words[4]);
    else if (is("--value", 2))
        writeValue(words[1], words[2]);
    else if (is("--show", 1))
        showValue(words[1]);
    else {
        std::fputs(usage, stderr);
        return 2;
    }
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "pack: %s\n", error.what());
    return 1;
}
