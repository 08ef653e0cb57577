#include "tables.h"

#include "sources.h"

#include "engine/base/numbers.h"
#include "engine/data/Value.h"

#include <algorithm>
#include <cmath>

namespace {

// Texts up to this number that nobody has written yet show their number, so that a gap is seen on the screen.
constexpr int lastTextNumber = 2500;

// The rows of one shared table by key, with the file that gave each.
class MergedRows {
public:
    explicit MergedRows(const char* keyColumn) : keyColumn(keyColumn) {}

    // Appends the row unless the very same one is there already; throws when another has its key.
    void add(pugi::xml_node row, pugi::xml_node parent, const std::string& file) {
        const std::string key = row.attribute(keyColumn).value();
        Columns columns;
        for (const pugi::xml_attribute column : row.attributes())
            columns[column.name()] = column.value();
        const auto [known, isNew] = rows.try_emplace(key, columns, file);
        if (isNew)
            parent.append_copy(row);
        else if (known->second.first != columns)
            throw std::runtime_error(known->second.second + " and " + file + " give different rows for " + key);
    }

private:
    using Columns = std::map<std::string, std::string>;

    const char* keyColumn;
    std::map<std::string, std::pair<Columns, std::string>> rows;
};

// A `component` is the style sheet's group of rows; any other child of a root is a row.
pugi::xml_document merge(const std::string& folder, const char* keyColumn) {
    pugi::xml_document merged;
    pugi::xml_node root = merged.append_child("root");
    MergedRows rows(keyColumn);
    for (const std::string& name : filesBelow(folder)) {
        const pugi::xml_document source = readXml(folder + name);
        for (const pugi::xml_node child : source.document_element().children()) {
            if (std::string_view(child.name()) != "component") {
                rows.add(child, root, folder + name);
                continue;
            }
            pugi::xml_node group = root.append_copy(child);
            group.remove_children();
            for (const pugi::xml_node style : child.children())
                rows.add(style, group, folder + name);
        }
    }
    return merged;
}

// A row for a text that stands in the code.
bool isPhrase(pugi::xml_node text) {
    return std::isnan(parseNumber(text.attribute("id").value()));
}

pugi::xml_document phrasesOf(pugi::xml_node texts) {
    pugi::xml_document phrases;
    pugi::xml_node root = phrases.append_child("root");
    for (const pugi::xml_node text : texts.children())
        if (isPhrase(text))
            root.append_copy(text);
    return phrases;
}

Bytes languageTable(pugi::xml_node texts) {
    std::map<int, std::string> byNumber;
    for (int number = 1; number <= lastTextNumber; ++number)
        byNumber[number] = 'T' + std::to_string(number);
    for (const pugi::xml_node text : texts.children())
        if (!isPhrase(text))
            byNumber[text.attribute("id").as_int()] = text.attribute("name").value();

    Value::Array rows;
    for (const auto& [number, text] : byNumber)
        rows.emplace_back(Value::Object{{"id", number}, {"name", text}});
    return encodeTable(std::move(rows));
}

// A text is stored as a number only when that number reads back as the same text.
Value plainCell(const std::string& text) {
    const int whole = toInt32(parseNumber(text));
    return std::to_string(whole) == text ? Value(whole) : Value(text);
}

Value jsonCell(const std::string& text) {
    if (auto value = Value::fromJson(text))
        return *value;
    throw std::runtime_error(text + " is no JSON");
}

Bytes binaryTable(pugi::xml_node table) {
    const std::string jsonColumns = ' ' + std::string(table.attribute("json").value()) + ' ';
    Value::Array rows;
    for (const pugi::xml_node item : table.children()) {
        Value::Object row;
        for (const pugi::xml_attribute column : item.attributes()) {
            const bool isJson = jsonColumns.find(' ' + std::string(column.name()) + ' ') != std::string::npos;
            row.emplace_back(column.name(), isJson ? jsonCell(column.value()) : plainCell(column.value()));
        }
        rows.emplace_back(std::move(row));
    }
    return encodeTable(std::move(rows), table.attribute("key").as_string("id"), table.attribute("grouped").as_bool());
}

void packTable(const std::string& folder, const std::string& name, Output& output) try {
    const pugi::xml_document table = readXml(folder + name);
    if (name.starts_with("BIN/"))
        output.write("Assets/Config/" + withEnding(name, ".cfg"), binaryTable(table.document_element()));
    else
        output.write("Assets/Config/" + name, xmlBytes(table));
} catch (const std::exception& error) {
    throw std::runtime_error(folder + name + ": " + error.what());
}

} // namespace

void packTables(const std::string& sample, Output& output) {
    const pugi::xml_document texts = merge(sample + "/texts/", "id");
    output.write("Assets/Config/BIN/LoadJIT/lang.cfg", languageTable(texts.first_child()));
    output.write("Assets/Config/LoadJIT/phrases.xml", xmlBytes(phrasesOf(texts.first_child())));
    output.write("Assets/Config/LoadJIT/sys.xml", xmlBytes(merge(sample + "/values/", "id")));
    output.write("Assets/Ui/skin/uiCss.xml", xmlBytes(merge(sample + "/styles/", "name")));
    for (const std::string& name : filesBelow(sample + "/tables/"))
        packTable(sample + "/tables/", name, output);
}
