/*
 * Measures how long it takes to open an encoded table of 10,000 rows, and to find one row in a
 * table that is already open. Both build the table before their timed loop.
 */
#include "engine/data/ValueFile.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int rowCount = 10'000, columnCount = 20, textColumns = 3;

SharedBytes bigTable() {
    Value::Array rows(rowCount);
    for (int id = 0; id < rowCount; ++id) {
        rows[id].set("id", id);
        // Column 0 is the id, 1 to 3 are texts and 4 to 19 are numbers.
        for (int column = 1; column < columnCount; ++column)
            rows[id].set("column" + std::to_string(column),
                         column <= textColumns ? Value("Text of row " + std::to_string(id)) : Value(id * column));
    }
    return std::make_shared<const Bytes>(encodeTable(std::move(rows)));
}

void verifyAndOpenTable(benchmark::State& state) {
    const SharedBytes bytes = bigTable();
    for (auto _ : state)
        benchmark::DoNotOptimize(ValueFile::open(bytes).value());
}
BENCHMARK(verifyAndOpenTable)->Unit(benchmark::kMillisecond);

void readOneTableRow(benchmark::State& state) {
    const ValueFile table = ValueFile::open(bigTable()).value();
    int id = 0;
    // 7919 shares no factor with 10,000, so the ids jump about (7919, 5838, 3757) and every row
    // comes up once before one repeats.
    for (auto _ : state)
        benchmark::DoNotOptimize(table.find(id = (id + 7919) % rowCount));
}
BENCHMARK(readOneTableRow)->Unit(benchmark::kMicrosecond);

} // namespace
