// The making of one output: a picture, an atlas, an effect, a font or a sound.
// A plain value.
#pragma once

#include "output/PictureStore.h"

#include <functional>

struct Job {
    Node description;
    std::vector<std::string> files; // below the asset folder
    Hash hash;                      // of all that decides their content
    std::vector<Node> pictures;     // must be in the store before the files are made
    std::function<std::vector<std::string>(const Node& description, const PictureStore&)> makeFiles;
};

// Merges what several descriptions add to one atlas, and refuses two different things under one file name.
std::vector<Job> planJobs(std::vector<Node> descriptions, const std::vector<std::filesystem::path>& textFolders);
