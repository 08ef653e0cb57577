// The binary form is FlexBuffers. A dictionary is a pair: a typed vector of ascending ids, then the vector of their
// entries. Arrays are never written as typed vectors, so the two cannot be mistaken for each other.
#include "engine/data/Value.h"
#include "engine/data/ValueFile.h"
#include "engine/data/valueCheck.h"

#include <flatbuffers/flexbuffers.h>

#include <algorithm>
#include <charconv>
#include <stdexcept>

namespace {

using flexbuffers::Reference;

// Declared ahead because containers write what they hold through it. The depth counts the
// containers already open around the value.
void write(flexbuffers::Builder& out, const Value& value, int depth);

void writeObject(flexbuffers::Builder& out, const Value::Object& members, int depth) {
    out.Map([&] {
        for (const auto& [key, member] : members) {
            // Keys are stored with a zero byte as their end, so one inside would cut the key
            // short.
            if (key.find('\0') != key.npos)
                throw std::invalid_argument("The binary form cannot hold a key with a zero byte");
            out.Key(key);
            write(out, member, depth);
        }
    });
}

// The map gives its ids in ascending order, as the readers demand. {3: "a", 7: "b"} becomes [[3,
// 7], ["a", "b"]].
void writeDictionary(flexbuffers::Builder& out, const Value::Dictionary& entries, int depth) {
    std::vector<std::int32_t> ids;
    for (const auto& entry : entries)
        ids.push_back(entry.first);
    out.Vector([&] {
        out.Vector(ids);
        out.Vector([&] {
            for (const auto& entry : entries)
                write(out, entry.second, depth);
        });
    });
}

void write(flexbuffers::Builder& out, const Value& value, int depth) {
    // Relies on the order of Kind, where the containers come last. An outermost container gets
    // depth 1, so 30 inside each other pass and the next one throws.
    if (value.kind() >= Value::Kind::Array && ++depth > Value::maxDepth)
        throw std::invalid_argument("The value is nested too deeply for the binary form");
    switch (value.kind()) {
    case Value::Kind::Null: out.Null(); break;
    case Value::Kind::Flag: out.Bool(value.toFlag()); break;
    case Value::Kind::Integer: out.Int(value.toInt64()); break;
    case Value::Kind::Real: out.Double(value.toNumber()); break;
    case Value::Kind::Text: out.String(value.toText()); break;
    case Value::Kind::Object: writeObject(out, value.object(), depth); break;
    case Value::Kind::Dictionary: writeDictionary(out, value.dictionary(), depth); break;
    case Value::Kind::Array:
        out.Vector([&] {
            for (const Value& element : value.array())
                write(out, element, depth);
        });
    }
}

struct Damaged : std::runtime_error {
    Damaged() : std::runtime_error("The binary value is damaged") {}
};

// Ends the reading from any depth. Value::decode and ValueFile::open turn the exception into an
// empty result; ValueFile::find lets it through.
void require(bool sound) {
    if (!sound)
        throw Damaged();
}

Reference rootOf(ByteView bytes) {
    return flexbuffers::GetRoot(bytes.data(), bytes.size());
}

Reference verifiedRoot(ByteView bytes) {
    require(isSafeToRead(bytes));
    return rootOf(bytes);
}

// An index past the end gives a null reference, so an empty array is no dictionary.
bool isDictionary(Reference value) {
    return value.IsUntypedVector() && value.AsVector()[0].GetType() == flexbuffers::FBT_VECTOR_INT;
}

// A map read as a vector gives its values in the order of its keys, so an object and a dictionary
// can be indexed alike.
flexbuffers::Vector entriesOf(Reference dictionary) {
    return dictionary.IsMap() ? dictionary.AsVector() : dictionary.AsVector()[1].AsVector();
}

std::vector<int> idsOf(Reference dictionary) {
    const auto pair = dictionary.AsVector();
    const auto written = pair[0].AsTypedVector();
    require(pair.size() == 2 && pair[1].IsUntypedVector() && entriesOf(dictionary).size() == written.size());
    std::vector<int> ids(written.size());
    for (std::size_t i = 0; i < ids.size(); ++i) {
        const std::int64_t id = written[i].AsInt64();
        ids[i] = static_cast<int>(id);
        // The id must survive the narrowing: 4294967301 would become 5 and is refused. Strictly
        // ascending ids are what the binary search in ValueFile::find needs, and they rule out
        // duplicates.
        require(ids[i] == id && (i == 0 || ids[i - 1] < id));
    }
    return ids;
}

// The views point into the encoded bytes and must not outlive them. Strict order rules out a key
// that comes twice.
std::vector<std::string_view> keysOf(const flexbuffers::Map& object) {
    const auto written = object.Keys();
    std::vector<std::string_view> keys(written.size());
    for (std::size_t i = 0; i < keys.size(); ++i) {
        keys[i] = written[i].AsKey();
        require(i == 0 || keys[i - 1] < keys[i]);
    }
    return keys;
}

Value read(Reference value, int depth);

Value readArray(Reference array, int depth) {
    const auto written = array.AsVector();
    Value::Array elements;
    elements.reserve(written.size());
    for (std::size_t i = 0; i < written.size(); ++i)
        elements.push_back(read(written[i], depth));
    return elements;
}

Value readObject(const flexbuffers::Map& object, int depth) {
    const auto keys = keysOf(object);
    const auto written = object.Values();
    Value::Object members;
    members.reserve(keys.size());
    for (std::size_t i = 0; i < keys.size(); ++i)
        members.emplace_back(keys[i], read(written[i], depth));
    return members;
}

Value readDictionary(Reference dictionary, int depth) {
    const auto ids = idsOf(dictionary);
    const auto written = entriesOf(dictionary);
    Value::Dictionary entries;
    // The ids ascend, so each entry belongs at the end and the hint spares a search.
    for (std::size_t i = 0; i < ids.size(); ++i)
        entries.emplace_hint(entries.end(), ids[i], read(written[i], depth));
    return entries;
}

// The counterpart of the limit in write: called once for each container entered, it refuses to go
// beyond the same depth.
int deeper(int depth) {
    require(depth < Value::maxDepth);
    return depth + 1;
}

// Of verified bytes only.
Value read(Reference value, int depth) {
    switch (value.GetType()) {
    case flexbuffers::FBT_NULL: return {};
    case flexbuffers::FBT_BOOL: return value.AsBool();
    case flexbuffers::FBT_INT: return value.AsInt64();
    case flexbuffers::FBT_FLOAT: return value.AsDouble();
    case flexbuffers::FBT_STRING: return value.AsString().str();
    case flexbuffers::FBT_MAP: return readObject(value.AsMap(), deeper(depth));
    case flexbuffers::FBT_VECTOR:
        return isDictionary(value) ? readDictionary(value, deeper(depth)) : readArray(value, deeper(depth));
    // Types that write does not produce are refused, even where the library could convert them.
    default: throw Damaged();
    }
}

// Maps each id to the index of its key. Keys sorted as texts put "10" before "9", which gives {9:
// 1, 10: 0}.
std::map<int, std::size_t> placesByIntegerKey(const std::vector<std::string_view>& keys) {
    std::map<int, std::size_t> places;
    for (const std::string_view key : keys) {
        int id = 0;
        std::from_chars(key.data(), key.data() + key.size(), id);
        // Writing the id back must give the same key. This refuses "07" and "-0", and also letters
        // and numbers too big for an int, which leave the id at 0.
        require(std::to_string(id) == key);
        places.emplace(id, places.size());
    }
    return places;
}

} // namespace

Bytes Value::encode() const {
    flexbuffers::Builder out;
    write(out, *this, 0);
    // Duplicates come to light when the library sorts the keys at the end of each map, so the
    // question makes sense only after writing.
    if (out.HasDuplicateKeys())
        throw std::invalid_argument("An object holds one key twice");
    out.Finish();
    return out.GetBuffer();
}

std::optional<Value> Value::decode(ByteView bytes) try { return read(verifiedRoot(bytes), 0); } catch (const Damaged&) {
    return std::nullopt;
}

std::optional<ValueFile> ValueFile::open(SharedBytes bytes) try {
    require(bytes != nullptr);
    ValueFile file;
    const Reference root = verifiedRoot(*bytes);
    // An object needs places because its entries lie in text order; for a dictionary they stay
    // empty, as ids and entries share one order.
    if (root.IsMap()) {
        for (const auto& [id, place] : placesByIntegerKey(keysOf(root.AsMap()))) {
            file.sortedIds.push_back(id);
            file.places.push_back(place);
        }
    } else {
        require(isDictionary(root));
        file.sortedIds = idsOf(root);
    }
    // Moved last, since the root refers to these bytes until the ids are copied out.
    file.bytes = std::move(bytes);
    return file;
} catch (const Damaged&) {
    return std::nullopt;
}

Value ValueFile::find(int id) const {
    const auto found = std::ranges::lower_bound(sortedIds, id);
    if (found == sortedIds.end() || *found != id)
        return {};
    const std::size_t index = found - sortedIds.begin();
    // Opening has verified the bytes, so the root is simply located again. With the keys "10" and
    // "9", id 9 has index 0 and place 1. The depth starts at 1 because the entry already lies
    // inside one container.
    return read(entriesOf(rootOf(*bytes))[places.empty() ? index : places[index]], 1);
}
