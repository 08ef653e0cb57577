// Lets an asset be found by its path, by its path without the ending (its asset name) or by its bare file name.
// The asset manager owns it and tells it every path that is asked for.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

class AssetNames {
public:
    // Gives the path's asset name. A bare name belongs to the first path that brings it.
    std::string record(std::string_view path);

    // The asset name of a path. A bare name stays as it is, and so does the empty text.
    static std::string direct(std::string_view name);

    // The key in the store: a known bare name gives its asset name. With `prefix`, its beginning is enough.
    std::string resolve(std::string_view name, bool prefix = false) const;

    std::vector<std::string> filesOf(const std::string& asset) const; // as last recorded

private:
    struct Files {
        std::string picture, description;
    };

    std::map<std::string, Files> filesByAsset;
    std::map<std::string, std::string, std::less<>> assetByShortName;
};
