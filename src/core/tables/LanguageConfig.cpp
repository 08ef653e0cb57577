/*
 * Serves texts by number from a binary table and rewords phrases from an optional XML file, both
 * read on first use. `Init` adds a fresh table and drops the wordings, which the next phrase reads
 * again. Numbered texts are filled by repeated replacement, whereas phrases are cut into parts
 * first so that inserted values are not scanned for places.
 */
#include "core/tables/LanguageConfig.h"

#include "core/config/ConfigManager.h"
#include "core/files/GetPath.h"
#include "core/files/storedFiles.h"
#include "core/log/LogFile.h"
#include "core/tables/ConfigDictionary.h"
#include "engine/base/singleton.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"

#include <algorithm>
#include <map>
#include <optional>

namespace {

struct LanguageCfg {
    int id = 0;
    std::string name;
};
BOOST_DESCRIBE_STRUCT(LanguageCfg, (), (id, name))

// The last one is in use. Earlier ones stay, as callers may still hold their texts.
std::vector<ConfigDictionary<LanguageCfg>>& tables() {
    static auto& instance = forever(new std::vector<ConfigDictionary<LanguageCfg>>);
    return instance;
}

using Wordings = std::map<std::string, std::string, std::less<>>;

// Nothing until the first phrase is asked for.
std::optional<Wordings>& wordings() {
    static auto& instance = forever(new std::optional<Wordings>);
    return instance;
}

// A wording without its text's places would keep a price from the player.
bool fits(const std::string& wording, const std::string& text) {
    // Compares only whether each of "{0}" to "{9}" occurs, not how often or in what order. For
    // "Costs {0}", the wording "Price {0}" fits and "Price" does not.
    return !wording.empty() && std::ranges::all_of(std::string_view("0123456789"), [&](char number) {
        const std::string place{'{', number, '}'};
        return (wording.find(place) == wording.npos) == (text.find(place) == text.npos);
    });
}

// The updated copy unless that is damaged, else the installed one: the update screen needs its texts to bring a better
// copy. Not through the file loader, whose own log lines ask for texts.
template <class Parse>
auto readTable(const std::string& file, Parse parse) {
    // The parse runs inside the try, so damaged content leads to the installed copy just as a
    // failed read does. A failure of the installed copy goes on to the caller.
    try {
        return parse(files::read(GetPath::truePath(file)));
    } catch (const std::runtime_error&) {
        storedFiles::distrust(file);
        return parse(files::read(ConfigManager::APP_INSTAL_DIR() + file));
    }
}

// A pack needn't have any.
Wordings readWordings() {
    const std::string file = ConfigManager::CONFIG_DATA_PATH + std::string("phrases.xml");
    Wordings read;
    try {
        const auto table = readTable(file, [&](const Bytes& bytes) { return xml::parse(bytes, file); });
        for (const pugi::xml_node row : table.document_element().children()) {
            const std::string text = row.attribute("id").value(), wording = row.attribute("name").value();
            // A rejected wording is skipped, so its text is shown as it stands in the code.
            if (fits(wording, text))
                read[text] = wording;
        }
    } catch (const std::runtime_error& error) {
        // The failure ends here and the rows read so far are returned, which means phrases still
        // work without the file.
        LogFile::write(error.what());
    }
    return read;
}

void replaceAll(std::string& text, const std::string& wanted, const std::string& replacement) {
    // The search goes on behind the inserted text. Otherwise a value that contains its own place,
    // such as "{0}!" for "{0}", would be replaced without end.
    for (auto place = text.find(wanted); place != text.npos; place = text.find(wanted, place + replacement.size()))
        text.replace(place, wanted.size(), replacement);
}

} // namespace

void LanguageConfig::Init() {
    wordings().reset();
    const std::string file = ConfigManager::CONFIG_BIN_PATH + std::string("lang.cfg");
    // The table is added only once it has been read, so after a failure the previous one stays in
    // use.
    tables().push_back(readTable(file, [&](Bytes bytes) {
        return ConfigDictionary<LanguageCfg>(std::make_shared<const Bytes>(std::move(bytes)), file);
    }));
}

const std::string& LanguageConfig::Get(int id) {
    static const std::string unknown = " ";
    if (tables().empty())
        Init();
    const LanguageCfg* row = tables().back().GetItem(id);
    return row ? row->name : unknown;
}

std::string LanguageConfig::substitute(int id, const std::vector<std::string>& values) {
    std::string text = Get(id);
    // Values go in by ascending number over the whole text: with "{1}" and "x" as values, "{0}"
    // becomes "{1}" and then "x".
    for (std::size_t i = 0; i < values.size(); ++i)
        replaceAll(text, "{" + std::to_string(i) + "}", values[i]);
    return text;
}

std::string LanguageConfig::wordingOf(std::string_view text) {
    // Even an empty result counts as read, so a missing file is not tried again until `Init`
    // resets it.
    if (!wordings())
        wordings() = readWordings();
    const auto wording = wordings()->find(text);
    return wording == wordings()->end() ? std::string(text) : wording->second;
}

std::string LanguageConfig::fill(const std::string& text, const std::vector<std::string>& values) {
    std::string filled;
    for (const auto& [words, value] : partsOf(text, values.size()))
        filled += words + (value ? values[*value] : "");
    return filled;
}

// Cuts "Buy {0} now" with one value into "Buy " with value 0 and " now" with none. A place whose
// number has no value stays in the words.
std::vector<LanguageConfig::Part> LanguageConfig::partsOf(const std::string& text, std::size_t values) {
    constexpr std::size_t placeLength = 3; // "{0}"
    std::vector<Part> parts;
    std::size_t begin = 0;
    for (auto place = text.find('{'); place != text.npos; place = text.find('{', place + 1)) {
        // A character below '0' wraps to a huge number and fails the comparison. At the end of the
        // text the terminator does the same, so the next index is read only after a digit in
        // range.
        const std::size_t value = text[place + 1] - '0';
        if (value < values && text[place + 2] == '}') {
            parts.push_back({text.substr(begin, place - begin), value});
            begin = place + placeLength;
        }
    }
    // Added even when empty, so the result has at least one part and the last has no value.
    parts.push_back({text.substr(begin), std::nullopt});
    return parts;
}
