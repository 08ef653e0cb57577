// Most texts that stand in the code are Chinese: the sample pack has to bring its own words for each of those.
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "support/testSystem.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <map>
#include <regex>
#include <set>

namespace {

std::string without(const std::string& text, const char* pattern) {
    return std::regex_replace(text, std::regex(pattern), "");
}

bool isChinese(const std::string& text) {
    static const std::regex letterOrSign(
        "[\xE4-\xE9][\x80-\xBF]{2}|\xE3\x80[\x80-\xBF]|\xEF(\xBC[\x80-\xBF]|\xBD[\x80-\x9E])");
    return std::regex_search(text, letterOrSign);
}

// Of a file with something to word.
std::set<std::string> textsIn(const std::string& file) {
    const std::string source(asText(files::read(file)));
    if (!isChinese(source) && source.find("phrase(") == source.npos)
        return {};
    const std::string code = without(source, R"re((Log::Add|SLOG::\w+|console::write|logTraffic)\([^;]*;)re");
    static const std::regex text(R"re("(?:[^"\\\n]|\\.)*"(?:\s*"(?:[^"\\\n]|\\.)*")*)re"); // with those that follow it
    std::set<std::string> texts;
    for (std::sregex_iterator next(code.begin(), code.end(), text), end; next != end; ++next)
        texts.insert(std::regex_replace(without(next->str(), R"("\s*"|^"|"$)"), std::regex(R"(\\n)"), "\n"));
    return texts;
}

std::set<std::string> placesIn(const std::string& text) {
    static const std::regex place(R"(\{\d\})");
    return {std::sregex_token_iterator(text.begin(), text.end(), place), {}};
}

} // namespace

TEST(Phrases, TheSampleHasWordsForEach) {
    constexpr std::string_view others[] = {
        "welfare/box/parcelRules.cpp",             // compares with a server's words
        "heroes/roster/MercInitCfgVo.cpp",         // a table's mark for the player's name
        "guide/tutorial/NewerGuideController.cpp", // names reasons in the log
        "boot/update/UnzipMgr.cpp",                // logs
        "engine/text/TextLayout.cpp",              // knows where a line may end
    };
    std::set<std::string> texts;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(SOURCE_FOLDER)) {
        const std::string file = entry.path().generic_string();
        const auto isThis = [&](std::string_view other) { return file.ends_with(other); };
        if (entry.is_regular_file() && std::ranges::none_of(others, isThis))
            texts.merge(textsIn(file));
    }

    std::map<std::string, std::string> wordings;
    const std::string file = buildFolder() / "pack/Assets/Config/LoadJIT/phrases.xml";
    const pugi::xml_document table = xml::parse(files::read(file));
    for (const pugi::xml_node row : table.document_element().children())
        wordings[row.attribute("id").value()] = row.attribute("name").value();

    for (const std::string& text : texts) {
        if (wordings.contains(text))
            EXPECT_EQ(placesIn(text), placesIn(wordings[text])) << text;
        else
            EXPECT_FALSE(isChinese(text)) << "no words for \"" << text << '"';
    }
    for (const auto& [text, wording] : wordings)
        EXPECT_TRUE(texts.contains(text)) << "words for \"" << text << "\", which stands nowhere";
}
