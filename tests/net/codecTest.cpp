/*
 * Checks the wire format in both directions: records and bare values become framed bytes, compared
 * as hex, and hex bodies become records, compared as JSON. The structs declared here supply the
 * mix of field kinds, the bit fields and the nesting for it. Sizes that don't fit and bodies that
 * break off within a value must end in a std::range_error.
 */
#include "net/wire/codec.h"

#include "core/tables/LanguageConfig.h"
#include "net/records/battle.h"
#include "net/records/items.h"
#include "net/records/notices.h"
#include "net/records/tasks.h"
#include "net/wire/BitArray.h"
#include "net/wire/FrameReader.h"
#include "practice/game/recordValues.h"

#include <gmock/gmock.h>

namespace {

struct EveryKind {
    // Takes no bytes on the wire: the expected hex starts with C8, the value of a.
    List<int> k_unset = List<int>::unset();
    Int8 a;
    Int16 b;
    Int32 c;
    int d{};
    unsigned e{};
    float f{};
    Text g;
    List<Text> h;
    List<unsigned> i;
    List<SCMD2100Buff> j;
};
BOOST_DESCRIBE_STRUCT(EveryKind, (), (k_unset, a, b, c, d, e, f, g, h, i, j))

struct Bits {
    Int2 a = 0;
    Int4 b = 0, c = 0;
    Int8 d;
    Int4 e = 0;
    Int2 f = 0;
    Int1 g = 0, h = 1;
};
BOOST_DESCRIBE_STRUCT(Bits, (), (a, b, c, d, e, f, g, h))

struct Tree {
    List<Tree> branches;
};
BOOST_DESCRIBE_STRUCT(Tree, (), (branches))

std::string hexOf(int cmd, const Message& value) {
    return toHex(frameOf(cmd, value));
}

template <class T>
T decoded(std::string_view hex) {
    CustomByteArray body(fromHex(hex));
    T record{};
    mappingObject(FieldRef::of(record), body);
    return record;
}

TEST(Codec, FramesRecordsAndBareValues) {
    // The first two bytes count all that follows, the command included. For 1203 that is 2 + 3 * 4
    // = 14, or 00 0E, then 04 B3 for the command and 00 00 01 2C for 300.
    const struct {
        int cmd;
        Message value;
        const char* frame;
    } cases[] = {
        {1203, CCMD1203{5, 300, 0}, "00 0E 04 B3 00 00 00 05 00 00 01 2C 00 00 00 00"},
        {4200, {}, "00 02 10 68"},
        {106, Int8(0), "00 03 00 6A 00"},
        {1401, 7, "00 06 05 79 00 00 00 07"},
        {1804, "abc", "00 07 07 0C 00 03 61 62 63"},
        {9002, SCMD9002{120, ""}, "00 06 23 2A 00 78 00 00"},
        {9002, SCMD9002{120}, "00 07 23 2A 00 78 00 01 20"}, // an unset text
        {1704, SCMD1704{{-1, 2}}, "00 08 06 A8 00 02 FF FF 00 02"},
    };
    for (const auto& c : cases)
        EXPECT_EQ(hexOf(c.cmd, c.value), c.frame);
}

TEST(Codec, CarriesEveryKindThereAndBack) {
    EveryKind sent{.a = 200, .b = -1, .c = -2, .d = -3, .e = 0xFFFFFFFE, .f = 1.5};
    sent.h = {"中"};
    sent.i = {0x80000000};
    sent.j = {{1, 30, 2, 5}};
    const std::string hex = toHex(packageData(FieldView::of(sent)).bytes());
    EXPECT_EQ(hex, "C8 FF FF FF FF FF FE FF FF FF FD FF FF FF FE 3F C0 00 00 00 01 20 00 01 00 03 E4 B8 AD "
                   "00 01 80 00 00 00 00 01 00 00 00 01 00 1E 00 02 00 05");

    const auto back = decoded<EveryKind>(hex);
    EXPECT_EQ(back.a.unsignedValue(), 200);
    // The bytes don't tell signed from unsigned, so 200 comes back as 200 - 256 = -56, and the
    // unset text comes back as the single space it was written as. The sent record is adapted to
    // that before the comparison.
    sent.a = -56;
    sent.g = " ";
    EXPECT_EQ(toValue(back).toJson(), toValue(sent).toJson());
    // NaN is written as a plain zero.
    EXPECT_EQ(toHex(packageData(FieldView::of(NAN)).bytes()), "00 00 00 00");
}

TEST(Codec, RefusesWhatOverflowsItsSixteenBits) {
    // 65533 bytes and 2 for the command make 65535, the most that 16 bits can count; the count
    // itself adds 2 more.
    EXPECT_EQ(makeFrame(1, Bytes(65533)).size(), 65537u);
    EXPECT_THROW(makeFrame(1, Bytes(65534)), std::range_error);
    EXPECT_THROW(makeFrame(65536, {}), std::range_error);
    EXPECT_THROW(packageData(FieldView::of(std::string(65536, 'x'))), std::range_error);
    EXPECT_THROW(packageData(FieldView::of(List<Int8>(65536))), std::range_error);
}

TEST(Codec, ReadsLists) {
    EXPECT_EQ(toValue(decoded<SCMD1299>("00 02 01 03E9 00000005 02 0014 00000064")).toJson(),
              R"({"list":[{"a_type":1,"b_cfg":1001,"c_num":5},{"a_type":2,"b_cfg":20,"c_num":100}]})");
    // 9C40 is 40000, which would be negative if the count were read as signed.
    EXPECT_EQ(decoded<List<Int8>>("9C40" + std::string(80000, '0')).size(), 40000u);
    // The second body spends eight bytes on each item instead of two and yields the same list.
    for (const char* body : {"0002 0007 0009", "0002 00000010 00000007 00000010 00000009"})
        EXPECT_EQ(toValue(decoded<SCMD1704>(body)).toJson(), R"({"a_taskArr":[7,9]})");
}

TEST(Codec, DeliversAShortBodyButNoDamagedOne) {
    // The body ends exactly between two fields, so the first is read and the text stays unset.
    const auto shortened = decoded<SCMD9002>("00 78");
    EXPECT_EQ(shortened.a_ErrCode.value, 120);
    EXPECT_FALSE(shortened.b_Content.isSet());

    // These break off within a value: half a number, half a text length, and two bytes of a text
    // of three.
    for (const char* body : {"00", "0078 00", "0078 0003 6162"})
        EXPECT_THROW(decoded<SCMD9002>(body), std::range_error) << body;
    // The counts promise 65535 and 2 items, but the bytes run out within the first and after it.
    for (const char* body : {"FFFF 01", "0002 01 03E9 00000005"})
        EXPECT_THROW(decoded<SCMD1299>(body), std::range_error) << body;

    std::string endless;
    // Each 0001 opens a list with one tree in it, so the body is well formed but 30000 levels
    // deep. It has to be refused before the recursion uses up the stack.
    for (int level = 0; level < 30000; ++level)
        endless += "0001";
    EXPECT_THROW(decoded<Tree>(endless + "0000"), std::range_error);
}

TEST(Codec, AMalformedCharacterCostsOnlyItself) {
    // E4 B8 lacks its third byte. Each of the two becomes a replacement character, and the B after
    // them survives.
    EXPECT_EQ(decoded<SCMD9002>("0078 0004 41E4B842").b_Content, "A\uFFFD\uFFFDB");
    EXPECT_EQ(decoded<SCMD9002>("0078 0003 EDA080").b_Content, "\uFFFD\uFFFD\uFFFD"); // half a pair
}

TEST(Codec, BitFieldsShareBytes) {
    // Fields fill a byte from its high bits and don't straddle two. B7 is 10 1101 11, so a = 2 and
    // b = 13, and the two bits left are too few for c, which starts the next byte with 0101 = 5. d
    // takes 07 whole, and B4 is 1011 01 0 0 for the last four.
    EXPECT_EQ(toValue(decoded<Bits>("B7 5F 07 B4")).toJson(), R"({"a":2,"b":13,"c":5,"d":7,"e":11,"f":1,"g":0,"h":0})");

    BitArray bits(0);
    bits.setBits(5, 3);
    bits.setBits(1, 1);
    // 101 and then 1 from the top give 1011 0000, with four bits left. Both five-bit calls below
    // therefore throw, and the position stays at 4.
    EXPECT_EQ(bits.byte, 0xB0u);
    EXPECT_THAT([&] { bits.getBits(5); }, testing::ThrowsMessage<std::range_error>(LanguageConfig::Get(1186)));
    EXPECT_THAT([&] { bits.setBits(0, 5); }, testing::ThrowsMessage<std::range_error>(LanguageConfig::Get(1187)));
    EXPECT_EQ(bits.position, 4u);
}

} // namespace
