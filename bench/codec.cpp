// 10,000 records of 12 fields, one of them a text: as one list, and each as a body of its own.
#include "net/wire/codec.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int recordCount = 10'000;

struct Entry {
    int a_id{};
    Int16 b_cfg;
    unsigned c_owner{};
    Int8 d_bound, e_state;
    Int16 f_count, g_level;
    Int8 h_rank;
    Int32 i_exp;
    Text j_name;
    int k_attack{}, l_defence{};
};
// Only the members named here are described, so a new field of `Entry` has to be added to this
// list too.
BOOST_DESCRIBE_STRUCT(Entry, (),
                      (a_id, b_cfg, c_owner, d_bound, e_state, f_count, g_level, h_rank, i_exp, j_name, k_attack,
                       l_defence))

List<Entry> entries() {
    List<Entry> list;
    for (int id = 0; id < recordCount; ++id)
        list.push_back({id, id % 3000, 7, 1, 2, 99, 40, 3, id * 7, "Sword " + std::to_string(id), id * 3, id * 2});
    return list;
}

void encodeList(benchmark::State& state) {
    const List<Entry> list = entries();
    for (auto _ : state)
        benchmark::DoNotOptimize(packageData(FieldView::of(list)));
}
BENCHMARK(encodeList)->Unit(benchmark::kMillisecond);

void encodeEach(benchmark::State& state) {
    const List<Entry> list = entries();
    // One iteration encodes all 10,000 records, so its time compares directly with that of
    // `encodeList`.
    for (auto _ : state)
        for (const Entry& entry : list)
            benchmark::DoNotOptimize(packageData(FieldView::of(entry)));
}
BENCHMARK(encodeEach)->Unit(benchmark::kMillisecond);

void decodeList(benchmark::State& state) {
    // The temporary list lives until the end of this statement, which is as long as the view on it
    // is needed.
    const CustomByteArray encoded = packageData(FieldView::of(entries()));
    for (auto _ : state) {
        // Each pass gets a new body and an empty list, so none starts from what the last one left.
        // Making them is part of the time.
        CustomByteArray body(encoded.bytes());
        List<Entry> list;
        mappingObject(FieldRef::of(list), body);
        benchmark::DoNotOptimize(list);
    }
}
BENCHMARK(decodeList)->Unit(benchmark::kMillisecond);

void decodeEach(benchmark::State& state) {
    std::vector<CustomByteArray> encoded;
    // Encoded before the timed loop, one body for each record, so that only the decoding counts.
    for (const Entry& entry : entries())
        encoded.push_back(packageData(FieldView::of(entry)));
    for (auto _ : state) {
        for (const CustomByteArray& bytes : encoded) {
            CustomByteArray body(bytes.bytes());
            Entry entry;
            mappingObject(FieldRef::of(entry), body);
            benchmark::DoNotOptimize(entry);
        }
    }
}
BENCHMARK(decodeEach)->Unit(benchmark::kMillisecond);

} // namespace
