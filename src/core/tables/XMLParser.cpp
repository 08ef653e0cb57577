/*
 * Fills records from XML elements by matching attribute names to field names. The rows come from a
 * file that is read and parsed here, or from a node that the caller has parsed already. Either way
 * readRows appends one record for each accepted element, and XMLList2Object chooses a conversion
 * for each attribute: by the field's kind, or by a list option that names the column. The
 * asynchronous way differs only in how the root is obtained.
 */
#include "core/tables/XMLParser.h"

#include "core/config/ConfigManager.h"
#include "core/fields/recordValues.h"
#include "core/files/FileLoader.h"
#include "core/files/storedFiles.h"
#include "core/log/SLOG.h"
#include "engine/data/xml.h"

#include <algorithm>

namespace {

std::string tablePath(std::string_view fileName) {
    return ConfigManager::CONFIG_DATA_PATH + std::string(fileName);
}

pugi::xml_document parseTable(std::string_view fileName, const SharedBytes& content) {
    pugi::xml_document document;
    storedFiles::use(tablePath(fileName), content,
                     {nullptr, [&](const SharedBytes& bytes) { document = xml::parse(*bytes, fileName); }});
    return document;
}

// Nesting is flattened, as brackets and braces are dropped wherever they stand: "[[1,2],[3,4]]"
// gives four parts. An empty text gives one empty part, because the list starts with one.
Value splitList(std::string_view text) {
    std::vector<std::string> parts(1);
    for (const char character : text) {
        if (character == ',')
            parts.emplace_back();
        else if (std::string_view("{}[]").find(character) == std::string_view::npos)
            parts.back() += character;
    }
    return Value::Array(parts.begin(), parts.end());
}

void setByType(FieldRef field, std::string_view column, std::string_view text) {
    if (field.kind() == FieldKind::List)
        throw std::invalid_argument("The list column " + std::string(column) + " has no list option");
    assignValue(field, field.kind() == FieldKind::Bool ? Value(true) : Value(text));
}

// The option's function writes through an untyped address, so the types must be compared before it
// is called; a mismatch would write one type over the memory of another.
void setByOption(FieldRef field, const XMLParser::ListOption& option, std::string_view text) {
    if (!option.type)
        assignValue(field, splitList(text));
    else if (*option.type == field.type())
        option.fill(field.address(), text);
    else
        throw std::invalid_argument("The function for the column " + std::string(option.column) +
                                    " gives another type than its field has");
}

} // namespace

void XMLParser::XMLList2Object(FieldRef record, const pugi::xml_node& element, ListOptions options) {
    for (const pugi::xml_attribute& attribute : element.attributes()) {
        const std::string_view column = attribute.name();
        const auto field = record.find(column);
        // A table may have columns that the record lacks. In turn, a field without an attribute
        // keeps the value it had.
        if (!field)
            continue;
        const auto* option = std::ranges::find(options, column, &ListOption::column);
        if (option == options.end())
            setByType(*field, column, attribute.value());
        else
            setByOption(*field, *option, attribute.value());
    }
}

void XMLParser::readRows(Source source, ListOptions options, void* rows, FieldRef (*append)(void*)) {
    SLOG::RE();
    // Nodes only point into their document, so it is declared outside the branch and lives until
    // the last row is filled.
    pugi::xml_document document;
    if (!source.root)
        document = parseTable(source.fileName, FileLoader::getInstance().readFile(tablePath(source.fileName)));
    for (const pugi::xml_node& row : source.root ? *source.root : document.document_element()) {
        // Comments and text between the rows are nodes too and must not become records. Each
        // record is filled before the next is appended, since growing the vector can move the
        // earlier ones.
        if (row.type() == pugi::node_element && (source.rowName.empty() || source.rowName == row.name()))
            XMLList2Object(append(rows), row, options);
    }
    SLOG::PE(source.fileName);
}

void XMLParser::requestRoot(std::string_view fileName, Handler<const pugi::xml_node&> arrived) {
    SLOG::RE();
    FileLoader::getInstance().load(tablePath(fileName),
                                   {nullptr, [arrived, name = std::string(fileName)](const LoadedFile& file) {
                                        // The parsed document is a temporary that lives until the
                                        // handler returns, so the handler must not keep the node.
                                        // The name is copied because the file may arrive after the
                                        // caller's text is gone.
                                        arrived(parseTable(name, file.content).document_element());
                                    }});
    SLOG::PE(fileName);
}
