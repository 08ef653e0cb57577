// Where the layouts, atlases and loose pictures of a built pack lie. It lists the folder once.
// All paths that it gives begin with "Assets/".
#pragma once

#include <set>
#include <string>
#include <vector>

class PackIndex {
public:
    explicit PackIndex(const std::string& packFolder);

    std::vector<std::string> layouts() const; // below "Assets/Ui/", as views name them

    // By bare file name or by path. Empty when the pack has none.
    std::vector<std::string> atlasFiles(std::string_view name) const;
    std::string loosePicture(std::string_view name) const;

private:
    std::vector<std::string> picturesNamed(std::string_view name) const;

    std::set<std::string> paths;
};
