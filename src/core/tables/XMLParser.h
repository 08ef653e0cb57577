// Reads XML tables into described records: every child of the root is a row, every attribute a column. The caller
// keeps the result. A missing or malformed file throws, and so does a list column that no list option names.
#pragma once

#include "core/fields/FieldRef.h"
#include "engine/base/Bytes.h"
#include "engine/base/Handler.h"

#include <map>

namespace pugi {
class xml_node;
}

class XMLParser {
public:
    // A file's name in "Assets/Config/LoadJIT/", or the root of a document that is parsed already.
    struct Source {
        Source(const std::convertible_to<std::string_view> auto& fileName, std::string_view rowName = {})
            : fileName(fileName), rowName(rowName) {}
        Source(const pugi::xml_node& root) : root(&root) {}

        std::string_view fileName;
        std::string_view rowName; // when given, elements of other names are no rows
        const pugi::xml_node* root = nullptr;
    };

    // A column's name alone splits "[1,2]" at its commas, without brackets and braces. With a function, the field
    // gets what that makes of the text: `{"randomGroup", {"cost", &parseCost}}`.
    struct ListOption {
        ListOption(const char* column) : column(column) {}
        template <class T>
        ListOption(const char* column, T (*convert)(std::string_view))
            : column(column), type(&valueType<T>), fill(nullptr, [convert](void* field, std::string_view text) {
                  *static_cast<T*>(field) = convert(text);
              }) {}

        std::string_view column;
        const ValueType* type = nullptr;
        Handler<void*, std::string_view> fill;
    };
    using ListOptions = std::initializer_list<ListOption>;

    template <class Row>
    static std::vector<Row> parseItemToArray(Source source, ListOptions options = {}) {
        std::vector<Row> rows;
        parseItemToArray(source, rows, options);
        return rows;
    }

    // Appends to the rows that are there.
    template <class Row>
    static void parseItemToArray(Source source, std::vector<Row>& rows, ListOptions options = {}) {
        readRows(source, options, &rows, &append<Row>);
    }

    // `parseItemToDic(&Gate::id, "sys_open.xml")`. Of two rows with one key the later stays.
    template <class Row, class Key>
    static std::map<Key, Row> parseItemToDic(Key Row::*key, Source source, ListOptions options = {}) {
        std::map<Key, Row> table;
        for (Row& row : parseItemToArray<Row>(source, options))
            table.insert_or_assign(Key(row.*key), std::move(row));
        return table;
    }

    // Rows with one key stay together, in the order of the file.
    template <class Row, class Key>
    static std::map<Key, std::vector<Row>> parseItem2DicArr(Key Row::*key, Source source) {
        std::map<Key, std::vector<Row>> table;
        for (Row& row : parseItemToArray<Row>(source))
            table[row.*key].push_back(std::move(row));
        return table;
    }

    // Through the file loader's queue, without override folders. A cached file is answered inside the call.
    template <class Row>
    static void asynParseItemToArray(std::string_view fileName, Handler<std::vector<Row>&> done) {
        requestRoot(fileName, {nullptr, [done](const pugi::xml_node& root) {
                                   auto rows = parseItemToArray<Row>(root);
                                   done(rows);
                               }});
    }

    // Fills one record from an element's attributes. A flag is true whenever its attribute is there, even as "0".
    static void XMLList2Object(FieldRef record, const pugi::xml_node& element, ListOptions options = {});

private:
    template <class Row>
    static FieldRef append(void* rows) {
        return FieldRef::of(static_cast<std::vector<Row>*>(rows)->emplace_back());
    }

    static void readRows(Source source, ListOptions options, void* rows, FieldRef (*append)(void* rows));
    static void requestRoot(std::string_view fileName, Handler<const pugi::xml_node&> arrived);
};
