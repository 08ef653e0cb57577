/*
 * Gathers the words of all struct descriptions and of the names in attribute("...") calls, then
 * throws at the first table column that is not among them. The words form one set, so a column
 * passes if its name occurs for any record, not necessarily the one its table is read into.
 */
#include "columns.h"

#include "sources.h"

#include "engine/files/files.h"

#include <cctype>
#include <set>

namespace {

using Words = std::set<std::string, std::less<>>;

void addWords(std::string_view text, Words& words) {
    std::string word;
    for (const char character : text) {
        if (std::isalnum(static_cast<unsigned char>(character)) || character == '_')
            word += character;
        else if (!word.empty())
            words.insert(std::exchange(word, {}));
    }
    // The last word has no separator behind it. If the text ends with one, this adds an empty
    // string, which no column is called.
    words.insert(word);
}

void addWordsBetween(std::string_view start, std::string_view end, std::string_view text, Words& words) {
    for (std::size_t at = text.find(start); at != text.npos; at = text.find(start, at)) {
        at += start.size();
        // The description "Row, (), (id, level" gives Row, id and level. Without an end mark the
        // length is huge, and substr cuts it to the rest of the text.
        addWords(text.substr(at, text.find(end, at) - at), words);
    }
}

Words columnsOf(const std::vector<std::string>& codeFolders) {
    Words known;
    for (const std::string& folder : codeFolders)
        for (const std::string& name : filesBelow(folder)) {
            if (name.starts_with("net/records/"))
                continue;
            const Bytes source = files::read(folder + name);
            addWordsBetween("BOOST_DESCRIBE_STRUCT(", "))", asText(source), known);
            addWordsBetween("attribute(\"", "\"", asText(source), known); // before the game is loaded, without a record
        }
    return known;
}

} // namespace

void checkColumns(const std::string& tables, const std::vector<std::string>& codeFolders) {
    const Words known = columnsOf(codeFolders);
    for (const std::string& name : filesBelow(tables)) {
        const pugi::xml_document table = readXml(tables + name);
        for (const pugi::xml_node row : table.document_element().children())
            for (const pugi::xml_attribute column : row.attributes())
                if (!known.contains(std::string_view(column.name())))
                    throw std::runtime_error(tables + name + ": no record has a field for the column " + column.name());
    }
}
