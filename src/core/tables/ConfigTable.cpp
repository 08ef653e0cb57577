/*
 * Turns the rows of a binary file into typed records, one id at a time. A lookup first tries the
 * records already made, and otherwise reads the entry from the file, fills new records, keeps them
 * and then logs their columns. Converting the whole table is the same lookup run over all ids.
 */
#include "core/tables/ConfigTable.h"

#include "core/fields/recordValues.h"
#include "core/log/SLOG.h"
#include "engine/data/ValueFile.h"

#include <stdexcept>
#include <unordered_map>

namespace {

std::span<const Value> rowsOf(const Value& entry) {
    if (entry.kind() == Value::Kind::Array)
        return entry.array();
    // An entry that is not an array counts as a single row, or as none if its flag is false. The
    // span points at the caller's value, which must outlive it.
    return {&entry, entry.toFlag() ? 1u : 0u};
}

// A line for each column, all in one go: a first page reads hundreds of rows.
void logColumns(const RecordType& type, const Value& row) {
    std::string lines;
    for (const auto& [name, value] : row.object())
        if (type.find(name))
            lines.append(lines.empty() ? "" : "\n").append(name).append(":'").append(value.toText()).append("'");
    if (!lines.empty())
        SLOG::INFO(lines);
}

} // namespace

// Lives behind a pointer, so moving a table leaves its records where they are. The row type is
// held by reference and must outlive the table.
struct ConfigTable::Contents {
    const ValueType& rowType;
    ValueFile file;
    std::unordered_map<int, std::vector<std::shared_ptr<void>>> converted;
};

ConfigTable::ConfigTable() = default;
ConfigTable::ConfigTable(ConfigTable&&) noexcept = default;
ConfigTable& ConfigTable::operator=(ConfigTable&&) noexcept = default;
ConfigTable::~ConfigTable() = default;

ConfigTable::ConfigTable(const ValueType& rowType, SharedBytes file, std::string_view name) {
    auto opened = ValueFile::open(std::move(file));
    if (!opened)
        throw std::runtime_error(std::string(name) + " is damaged or holds no table");
    contents = std::make_unique<Contents>(rowType, std::move(*opened));
}

const std::vector<int>& ConfigTable::ids() const {
    static const std::vector<int> none;
    return contents ? contents->file.ids() : none;
}

void ConfigTable::Conver2ClassVo() const {
    for (const int id : ids())
        records(id);
}

std::span<const std::shared_ptr<void>> ConfigTable::records(int id) const {
    // True for a default-constructed table and for one that has been moved from.
    if (!contents)
        return {};
    if (const auto known = contents->converted.find(id); known != contents->converted.end())
        return known->second;

    const Value entry = contents->file.find(id);
    std::vector<std::shared_ptr<void>> made;
    for (const Value& row : rowsOf(entry)) {
        made.push_back(contents->rowType.create());
        assignValue({made.back().get(), contents->rowType}, row);
    }
    // An id without rows is not kept, so it is looked up in the file again each time.
    if (made.empty())
        return {};

    // Kept before anything is logged, since showing a log line may ask the language table for this very row.
    const auto& kept = contents->converted[id] = std::move(made);
    // Logging may convert other ids meanwhile; `kept` stays valid, as an unordered_map does not
    // move its elements when it grows.
    for (const Value& row : rowsOf(entry))
        logColumns(contents->rowType.record(), row);
    return kept;
}
