// A model's table: rows that never change, read at the first question and kept for the run.
//
//     Table<std::map<int, LevelRow>> levels;    findIn(*levels, 7)
//
//     LevelMgr::LevelMgr()
//         : levels([] { return XMLParser::parseItemToDic(&LevelRow::id, {"levels.xml", "item"}); }) {}
#pragma once

#include "core/log/SLOG.h"

#include <functional>
#include <optional>
#include <string>

template <class Rows>
class Table {
public:
    explicit Table(std::function<Rows()> read) : read(std::move(read)) {}

    // Throws while the rows can't be read, and tries again at the next question.
    const Rows& operator*() const {
        if (!rows)
            rows = read();
        return *rows;
    }
    const Rows* operator->() const { return &**this; }
    bool isRead() const { return rows.has_value(); }

    // For whoever goes on without them: a failure is logged, and the next question tries again.
    const Rows& orNone() const {
        static const Rows none;
        try {
            return **this;
        } catch (const std::exception& error) {
            SLOG::ERROR(std::string("a table is not read: ") + error.what());
            return none;
        }
    }

private:
    std::function<Rows()> read;
    mutable std::optional<Rows> rows;
};
