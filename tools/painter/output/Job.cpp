/*
 * Plans the work: descriptions are flattened and merged by file name, then each becomes a job with
 * its files, its hash, the pictures it needs and the function that makes it. Merging comes first,
 * since a job's hash and pictures must cover everything its atlas holds.
 */
#include "output/Job.h"

#include "drawing/Element.h"
#include "output/atlases.h"
#include "output/bitmapFont.h"
#include "sound/mp3.h"
#include "sound/synthesis.h"

namespace fs = std::filesystem;

namespace {

using Files = std::vector<std::string>;

// The path must be in its normal form, so "./a.png" and "b/../a.png" are refused. That gives one
// spelling for each file, which the search for duplicates relies on.
std::string checkedFileOf(const Node& node) {
    const fs::path path = node.required("file");
    if (path.is_absolute() || path != path.lexically_normal() || *path.begin() == "..")
        node.fail("must name a plain path below the asset folder");
    return node.required("file");
}

void collectByFile(std::vector<Node>& nodes, std::map<std::string, Node>& outputs) {
    for (auto& node : nodes) {
        if (node.tag == "group") {
            collectByFile(node.children, outputs);
            continue;
        }
        const auto file = checkedFileOf(node);
        // try_emplace leaves the node untouched if the name is already there, so it can still be
        // read below.
        const auto [entry, isNew] = outputs.try_emplace(file, std::move(node));
        Node& first = entry->second;
        if (isNew)
            continue;
        if (node.tag == "atlas" && first.tag == "atlas")
            std::ranges::move(node.children, std::back_inserter(first.children));
        else if (node.hash() != first.hash())
            node.fail("is a second, different " + file + "; the first is at " + first.place);
    }
}

Job jobFor(Node node, const std::vector<fs::path>& textFolders) {
    const std::string file = node.required("file");
    Job job{.files = {file}, .hash = node.hash()};
    // Adds the description beside the picture: "ui/icons.png" gives "ui/icons.xml". It must come
    // second, as makeAtlas() and makeFont() return the picture first.
    const auto addFileEnding = [&](const char* ending) {
        job.files.push_back(fs::path(file).replace_extension(ending).generic_string());
    };
    if (node.tag == "picture") {
        job.makeFiles = [file](const Node& picture, auto&) {
            return Files{Bitmap(Element::drawPicture(picture)).encodeFor(file)};
        };
    } else if (node.tag == "atlas" || node.tag == "effect") {
        addFileEnding(".xml");
        for (auto& [name, frame] : framesOf(node))
            job.pictures.push_back(std::move(frame));
        job.makeFiles = makeAtlas;
    } else if (node.tag == "font") {
        addFileEnding(".fnt");
        const auto characters = charactersFor(node, textFolders);
        // The characters come from texts outside the description, so they go into the hash too. A
        // new letter in a text then makes the font outdated.
        for (const char32_t character : characters)
            job.hash = hashOf(std::to_string(character), job.hash);
        job.makeFiles = [characters](const Node& font, auto&) { return makeFont(font, characters); };
    } else if (node.tag == "sound") {
        job.makeFiles = [](const Node& sound, auto&) { return Files{encodeMp3(synthesise(sound), sampleRate)}; };
    } else {
        node.fail("can't be a file by itself");
    }
    // Moved last, because the branches above still read the node.
    job.description = std::move(node);
    return job;
}

} // namespace

std::vector<Job> planJobs(std::vector<Node> descriptions, const std::vector<fs::path>& textFolders) {
    std::map<std::string, Node> outputs;
    collectByFile(descriptions, outputs);

    std::vector<Job> jobs;
    std::set<std::string> taken;
    for (auto& [name, node] : outputs) {
        const Job& job = jobs.emplace_back(jobFor(std::move(node), textFolders));
        // Catches clashes that the map can't see: atlases "a.png" and "a.jpg" are different
        // outputs, but both write "a.xml".
        for (const auto& file : job.files)
            if (!taken.insert(file).second)
                job.description.fail("writes " + file + ", which another output writes too");
    }
    return jobs;
}
