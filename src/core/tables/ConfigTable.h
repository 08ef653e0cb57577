// The part of a binary table that is the same for every row type. Use it through `ConfigDictionary`.
// It owns its records, which keep their addresses for as long as the table lives.
#pragma once

#include "core/fields/ValueType.h"
#include "engine/base/Bytes.h"

class ConfigTable {
public:
    ConfigTable(ConfigTable&&) noexcept;
    ConfigTable& operator=(ConfigTable&&) noexcept;
    ~ConfigTable();

    const std::vector<int>& ids() const; // ascending
    void Conver2ClassVo() const;         // turns every row into its record now

protected:
    ConfigTable(); // holds no rows
    ConfigTable(const ValueType& rowType, SharedBytes file, std::string_view name);

    std::span<const std::shared_ptr<void>> records(int id) const;

private:
    struct Contents;
    std::unique_ptr<Contents> contents;
};
