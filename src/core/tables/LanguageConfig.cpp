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
    return !wording.empty() && std::ranges::all_of(std::string_view("0123456789"), [&](char number) {
        const std::string place{'{', number, '}'};
        return (wording.find(place) == wording.npos) == (text.find(place) == text.npos);
    });
}

// A pack needn't have any.
Wordings readWordings() {
    const std::string file = ConfigManager::CONFIG_DATA_PATH + std::string("phrases.xml");
    Wordings read;
    try {
        if (const std::optional<Bytes> bytes = files::tryRead(GetPath::truePath(file))) {
            const pugi::xml_document table = xml::parse(*bytes, file);
            for (const pugi::xml_node row : table.document_element().children()) {
                const std::string text = row.attribute("id").value(), wording = row.attribute("name").value();
                if (fits(wording, text))
                    read[text] = wording;
            }
        }
    } catch (const XmlError& error) {
        LogFile::write(error.what());
        storedFiles::distrust(file);
    }
    return read;
}

void readTable(const std::string& path) {
    tables().emplace_back(std::make_shared<const Bytes>(files::read(path)), path);
}

void replaceAll(std::string& text, const std::string& wanted, const std::string& replacement) {
    for (auto place = text.find(wanted); place != text.npos; place = text.find(wanted, place + replacement.size()))
        text.replace(place, wanted.size(), replacement);
}

} // namespace

// Not through the file loader, whose own log lines ask for texts.
void LanguageConfig::Init() {
    wordings().reset();
    const std::string file = ConfigManager::CONFIG_BIN_PATH + std::string("lang.cfg");
    try {
        readTable(GetPath::truePath(file));
    } catch (const std::runtime_error&) {
        // The update screen needs its texts to bring a better copy.
        storedFiles::distrust(file);
        readTable(ConfigManager::APP_INSTAL_DIR() + file);
    }
}

const std::string& LanguageConfig::Get(int id) {
    static const std::string unknown = " ";
    if (tables().empty())
        Init();
    const LanguageCfg* row = tables().back().GetItem(id);
    return row ? row->name : unknown;
}

std::string LanguageConfig::substitute(int id, const std::vector<std::string>& values) {
    return fill(Get(id), values);
}

std::string LanguageConfig::wordingOf(std::string_view text) {
    if (!wordings())
        wordings() = readWordings();
    const auto wording = wordings()->find(text);
    return wording == wordings()->end() ? std::string(text) : wording->second;
}

std::string LanguageConfig::fill(std::string text, const std::vector<std::string>& values) {
    for (std::size_t i = 0; i < values.size(); ++i)
        replaceAll(text, "{" + std::to_string(i) + "}", values[i]);
    return text;
}
