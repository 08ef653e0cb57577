/*
 * Checks the table that ties a command number to the record it brings. The table is compared with
 * a written list of commands, in both directions, and then tried for its behaviour: it makes a
 * fresh record for each call, lets a record read its own bytes, and refuses a second record for a
 * number already taken.
 */
#include "net/CommandMap.h"

#include "net/records/items.h"
#include "net/wire/CustomByteArray.h"

#include <gmock/gmock.h>

namespace {

// What the protocol has always given a record; a new feature's command needs no line here. Each record is named SCMD
// and the number unless `oddNames` has it. The protocol also has one for 4914, but nobody knows what that holds.
constexpr int receivedCommands[] = {
    100,  101,  102,  103,  105,  107,  110,  112,  114,  200,  201,  203,  204,  206,  207,  300,  301,  500,  501,
    504,  601,  602,  1100, 1110, 1120, 1123, 1130, 1131, 1132, 1133, 1134, 1135, 1142, 1143, 1144, 1145, 1146, 1147,
    1148, 1151, 1152, 1154, 1155, 1156, 1157, 1158, 1159, 1160, 1161, 1163, 1164, 1165, 1200, 1201, 1202, 1210, 1211,
    1213, 1215, 1216, 1222, 1231, 1232, 1233, 1234, 1243, 1248, 1249, 1298, 1299, 1301, 1302, 1303, 1304, 1305, 1306,
    1311, 1400, 1402, 1406, 1407, 1500, 1501, 1502, 1504, 1511, 1514, 1517, 1518, 1519, 1520, 1522, 1523, 1526, 1527,
    1528, 1530, 1540, 1542, 1544, 1549, 1550, 1555, 1556, 1557, 1559, 1560, 1561, 1562, 1564, 1700, 1701, 1703, 1704,
    1705, 1800, 1801, 1802, 1803, 1804, 1805, 1806, 1807, 1808, 1809, 1900, 1901, 1902, 1903, 1904, 1906, 1907, 2000,
    2001, 2002, 2003, 2005, 2006, 2007, 2008, 2010, 2011, 2012, 2013, 2015, 2018, 2100, 2201, 2202, 2204, 2205, 2206,
    2207, 2300, 2301, 2401, 2402, 2403, 2404, 2405, 2406, 2500, 2501, 2502, 2503, 2504, 2600, 2700, 2701, 2800, 2801,
    2804, 2806, 2900, 2901, 2902, 2903, 3000, 3001, 3010, 3011, 3300, 3301, 3302, 3303, 3900, 3901, 3902, 3903, 4000,
    4001, 4002, 4003, 4004, 4005, 4006, 4007, 4008, 4009, 4010, 4011, 4012, 4013, 4014, 4015, 4016, 4100, 4101, 4102,
    4104, 4105, 4200, 4201, 4202, 4203, 4204, 4206, 4207, 4210, 4211, 4300, 4301, 4400, 4401, 4500, 4501, 4600, 4601,
    4602, 4603, 4700, 4703, 4800, 4801, 4803, 4900, 4901, 4902, 4905, 4906, 4907, 4908, 4910, 4911, 4913, 4915, 4916,
    4917, 5000, 5004, 5006, 5020, 5021, 5027, 5028, 5030, 5100, 5101, 5102, 5103, 5104, 5105, 5106, 5107, 5200, 5201,
    5206, 5207, 5300, 5301, 5400, 5502, 5503, 5504, 5506, 5507, 5508, 5509, 5510, 5511, 5512, 5513, 5514, 5515, 9002,
    9003, 9004, 9005, 9011};

// These names take precedence over the usual pattern, because they are in the map before the
// numbers are added.
const std::map<int, std::string> oddNames = {
    {1801, "SCMDFriendInfo"}, {1805, "SCMDFriendVo"}, {1907, "SCMD1904Node"},
    {2000, "SCMD20000"},      {4001, "WelfareInfo"},  {4201, "SCMD42Activity"},
};

const CommandMap& commandMap = CommandMap::getInstance();

// A listed command that has no record fails the test, and so does a record with an unexpected
// name. A command outside the list is accepted if its record follows the pattern: 6000 would have
// to bring SCMD6000.
TEST(CommandMap, KnowsTheRecordsThatTheProtocolNames) {
    std::map<int, std::string> named = oddNames, entered;
    for (const int cmd : receivedCommands)
        named.emplace(cmd, "SCMD" + std::to_string(cmd));
    // Goes through the whole range of a two-byte command number, so an entry can't escape by being
    // unlisted.
    for (int cmd = 0; cmd <= 0xFFFF; ++cmd)
        if (const ValueType* type = commandMap.receivedType(cmd)) {
            entered[cmd] = type->record().name;
            // emplace() leaves a name that is already there, so 1801 keeps SCMDFriendInfo.
            named.emplace(cmd, "SCMD" + std::to_string(cmd));
        }
    EXPECT_THAT(entered, testing::ContainerEq(named));
}

TEST(CommandMap, GivesANewRecordEachTime) {
    const Message first = commandMap.getCMDObject(1299), second = commandMap.getCMDObject(1299);
    ASSERT_TRUE(first.find<SCMD1299>());
    // Different addresses show that a later packet can't overwrite a record that somebody still
    // holds.
    EXPECT_NE(first.find<SCMD1299>(), second.find<SCMD1299>());
    // Command 106 has no record, which gives an empty message and not an error.
    EXPECT_FALSE(commandMap.getCMDObject(106));
}

// A record with a handle() of its own: it is given the body and stores how many bytes were left to
// read, in place of being filled field by field.
struct Measured {
    void handle(CustomByteArray& body) { length = static_cast<int>(body.bytesAvailable()); }
    int length{};
};
BOOST_DESCRIBE_STRUCT(Measured, (), (length))

TEST(CommandMap, LetsARecordDecodeItself) {
    // 4914 is free in the table, so the entry made here meets no other. It has to exist before
    // decode() is called.
    const CommandRecords own{{4914, receives<Measured>}};
    CustomByteArray body(Bytes(3));
    EXPECT_EQ(commandMap.decode(4914, body).find<Measured>()->length, 3);
}

TEST(CommandMap, RefusesASecondRecordForACommand) {
    // The extra parentheses keep the macro from splitting its argument at the comma within the
    // braces.
    EXPECT_THROW((CommandRecords{{1299, receives<SCMD1299>}}), std::logic_error);
}

} // namespace
