#include "engine/data/ValueFile.h"

#include <flatbuffers/flexbuffers.h>
#include <gtest/gtest.h>

#include <ctime>
#include <numeric>
#include <random>

namespace {

Value json(std::string_view text) {
    return Value::fromJson(text).value();
}

std::optional<ValueFile> open(Bytes bytes) {
    return ValueFile::open(std::make_shared<const Bytes>(std::move(bytes)));
}

Value nested(int depth) {
    return depth == 0 ? Value("core") : Value(Value::Dictionary{{1, nested(depth - 1)}});
}

template <class Fill>
Bytes handMade(Fill fill) {
    flexbuffers::Builder out;
    fill(out);
    out.Finish();
    return out.GetBuffer();
}

TEST(Value, SurvivesTheBinaryForm) {
    const Value cases[] = {
        json(R"([null, true, -1, 4294967295, -9007199254740993, 0.1, "", "英灵", "a\u0000b"])"),
        json(R"({"": {}, "a": [], "b": [[1, 2], [3, 4]]})"), // a pair of lists is no dictionary
        Value::Dictionary{},
        Value::Dictionary{{-5, "low"}, {2'000'000'000, Value::Dictionary{{7, 7}}}},
        Value::Array(5000),
        nested(Value::maxDepth),
        Value(),
    };
    for (const Value& value : cases)
        EXPECT_TRUE(Value::decode(value.encode()) == value) << value.toJson();
}

TEST(Value, RefusesToWriteWhatItCouldNotRead) {
    EXPECT_THROW(nested(Value::maxDepth + 1).encode(), std::invalid_argument);
    EXPECT_THROW(json(R"({"a\u0000": 1})").encode(), std::invalid_argument);
    EXPECT_THROW(Value(Value::Object{{"a", 1}, {"a", 2}}).encode(), std::invalid_argument);
}

TEST(Value, JsonKeepsTheOrderOfMembers) {
    Value value = json(R"({"z": 1, "a": [true, 2.5], "m": "x"})");
    value.set("a", Value::Dictionary{{10, nullptr}, {9, value["a"]}});
    value.set("b", value["missing"]);
    EXPECT_EQ(value.toJson(), R"({"z":1,"a":{"9":[true,2.5],"10":null},"m":"x","b":null})");
}

// In quadratic time they would take minutes.
TEST(Value, LongJsonIsReadInLinearTime) {
    std::string list = "[{}", object = R"({"0":"first")";
    for (int i = 1; i < 300'000; ++i) {
        list += ",{}";
        object += ",\"" + std::to_string(i) + "\":0";
    }
    const std::clock_t began = std::clock();
    EXPECT_EQ(json(list + "]").array().size(), 300'000u);
    const Value members = json(object + R"(,"0":"again"})");
    EXPECT_LT(std::clock() - began, 10 * CLOCKS_PER_SEC);
    EXPECT_EQ(members.object().size(), 300'000u);
    EXPECT_EQ(members.object().front().second.toText(), "again");
}

// Servers cut names by bytes, and write half a pair.
TEST(Value, AMalformedCharacterCostsOnlyItself) {
    const struct {
        const char *json, *text;
    } cases[] = {
        {"[\"\xE4\xB8 Isle\"]", "\uFFFD\uFFFD Isle"},
        {R"(["a\ud83d"])", "a\uFFFD"},
        {R"(["\ud83d\ud83d\ude00\ude00"])", "\uFFFD😀\uFFFD"},
        {R"(["\ud83d\u0041"])", "\uFFFDA"},
        {R"(["\\ud83d"])", "\\ud83d"},
        {"[\n\t\"two\nlines\"]", "two lines"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(json(c.json).array().at(0).toText(), c.text) << c.json;
}

TEST(Value, MalformedOrBottomlessJsonGivesNothing) {
    for (const std::string& text : {std::string(), std::string("{\"a\":"), std::string("1 2"),
                                    std::string(100'000, '[') + std::string(100'000, ']')})
        EXPECT_FALSE(Value::fromJson(text)) << text.substr(0, 10);
}

TEST(ValueFile, FindsRowsByIdAndGroupsThoseThatShareOne) {
    const auto table = open(encodeTable(json(R"([{"id":"30"}, {"id":4,"n":1}, {"id":4,"n":2}])").array()));
    ASSERT_TRUE(table);
    EXPECT_EQ(table->ids(), (std::vector{4, 30}));
    EXPECT_EQ(table->find(4).toJson(), R"([{"id":4,"n":1},{"id":4,"n":2}])");
    EXPECT_EQ(table->find(30).toJson(), R"({"id":"30"})");
    EXPECT_TRUE(table->find(5).isNull());
    EXPECT_THROW(encodeTable(json(R"([{"id":"x"}])").array()), std::invalid_argument);
}

TEST(ValueFile, TakesAnObjectOfIntegerKeysAndNoOtherValue) {
    const auto table = open(json(R"({"10":"ten", "9":"nine", "-1":"less"})").encode());
    ASSERT_TRUE(table);
    EXPECT_EQ(table->ids(), (std::vector{-1, 9, 10}));
    EXPECT_EQ(table->find(9).toText(), "nine");
    for (const char* other : {R"({"9x":1})", "[]", "[[1],[2]]", "7"})
        EXPECT_FALSE(open(json(other).encode())) << other;
}

TEST(Value, RefusesFilesThatAreWellFormedButHostile) {
    const auto dictionary = [](std::vector<int> ids, int entries) {
        return handMade([&](auto& out) {
            out.Vector([&] {
                out.Vector(ids);
                out.Vector([&] {
                    for (int i = 0; i < entries; ++i)
                        out.Null();
                });
            });
        });
    };
    EXPECT_TRUE(Value::decode(dictionary({1, 2}, 2)));
    EXPECT_FALSE(Value::decode(dictionary({2, 1}, 2)));
    EXPECT_FALSE(Value::decode(dictionary({1, 2}, 1)));

    const Bytes oneTextManyTimes = handMade([](auto& out) {
        out.Vector([&] {
            out.String(std::string(20'000, 'x'));
            for (int i = 0; i < 5000; ++i)
                out.ReuseValue(out.LastValue());
        });
    });
    EXPECT_FALSE(Value::decode(oneTextManyTimes));
}

TEST(Value, RefusesKeysThatWouldBeScannedForMinutes) {
    Bytes bytes;
    const auto put = [&](std::size_t number) {
        bytes.insert(bytes.end(), {std::uint8_t(number), std::uint8_t(number >> 8)});
    };
    constexpr std::size_t keys = 20'000;
    put(keys);
    std::size_t below = bytes.size();
    bytes.resize(below + 2 * keys);
    std::uint8_t type = flexbuffers::PackedType(flexbuffers::BIT_WIDTH_16, flexbuffers::FBT_VECTOR_KEY);
    for (const std::size_t count : {16, 16, 18}) { // every element points at the level below
        put(count);
        const std::size_t start = bytes.size();
        for (std::size_t i = 0; i < count; ++i)
            put(bytes.size() - below);
        bytes.insert(bytes.end(), count, type);
        below = start;
        type = flexbuffers::PackedType(flexbuffers::BIT_WIDTH_16, flexbuffers::FBT_VECTOR);
    }
    put(bytes.size() - below);
    bytes.insert(bytes.end(), {type, 2});
    EXPECT_FALSE(Value::decode(bytes));
}

TEST(ValueFile, HasOneBudgetForAllItsRows) {
    const auto idsSharingALongRow = [](int count) {
        std::vector<int> ids(count);
        std::iota(ids.begin(), ids.end(), 1);
        return handMade([&](auto& out) {
            out.Vector([&] {
                out.Vector(ids);
                out.Vector([&] {
                    out.Map([&] { out.String("name", std::string(100'000, 'x')); });
                    for (int i = 1; i < count; ++i)
                        out.ReuseValue(out.LastValue());
                });
            });
        });
    };
    EXPECT_TRUE(open(idsSharingALongRow(10)));
    EXPECT_FALSE(open(idsSharingALongRow(10'000)));
}

// Reads as much as it can. Gives whether the bytes held a value.
bool readAll(const Bytes& bytes) {
    const auto value = Value::decode(bytes);
    try {
        if (const auto table = open(bytes)) {
            for (const int id : table->ids())
                table->find(id);
        }
    } catch (const std::runtime_error&) {
        EXPECT_FALSE(value);
    }
    if (value) {
        EXPECT_TRUE(Value::decode(value->encode()));
    }
    return value.has_value();
}

Bytes smallTable() {
    return encodeTable(json(R"([{"id":1, "name":"Sword", "rate":0.1, "tags":["a",70000]},
                                {"id":2, "more":{"on":true}}, {"id":2}])")
                           .array());
}

TEST(Value, NoChangedByteOrCutEndCrashesTheReader) {
    const Bytes sound = smallTable();
    int refused = 0;
    for (std::size_t place = 0; place < sound.size(); ++place) {
        readAll({sound.begin(), sound.begin() + place});
        for (const int flipped : {1, 2, 4, 8, 16, 32, 64, 128, 255, int(sound[place])}) {
            Bytes changed = sound;
            changed[place] ^= flipped;
            refused += !readAll(changed);
        }
    }
    EXPECT_GT(refused, 0);
}

// The same few changes in every check; `tools/fuzz` searches further.
TEST(Value, NoRandomChangesCrashTheReader) {
    std::vector<Bytes> readable{smallTable(), nested(Value::maxDepth).encode(),
                                json(R"({"1":{"a":"b"},"22":[1.5,null]})").encode()};
    const std::size_t seeds = readable.size();
    std::mt19937 random(1);
    for (int run = 0; run < 20'000; ++run) {
        Bytes bytes = readable[random() % (random() % 2 ? seeds : readable.size())];
        for (int changes = 1 + random() % 4; changes > 0; --changes) {
            const auto place = bytes.begin() + random() % bytes.size();
            if (random() % 8 == 0)
                bytes.insert(place, random());
            else
                *place = random() % 2 ? random() : *place + random() % 9 - 4;
        }
        if (readAll(bytes))
            readable.push_back(std::move(bytes));
    }
    EXPECT_GT(readable.size(), seeds) << "no changed file got past the verifier";
}

} // namespace
