/*
 * Covers the way from stored table files to typed records and on to the managers that use them.
 * Binary and XML rows are turned into the described structs below, whose field types decide the
 * conversion. Language texts, phrases, system values, entry gates and role indexes are then read
 * through their managers. Tables placed in storage take the place of installed ones, so a test has
 * to write its tables before the first access that loads them. Log lines are captured because some
 * conversions can be observed only there.
 */
#include "core/color/colorMarkup.h"
#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/display/PopKey.h"
#include "core/fields/recordValues.h"
#include "core/log/Log.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/ClassChangeSource.h"
#include "core/tables/ConfigProcessor.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "core/tables/StageSource.h"
#include "core/tables/XMLParser.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "support/LoopTest.h"
#include "support/scratch.h"
#include "support/storedTables.h"

#include <gmock/gmock.h>

#include <cmath>

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct Price {
    int gold = 0;
};
// The description names the fields that conversion by reflection can see; a field left out of the
// list would not take part.
BOOST_DESCRIBE_STRUCT(Price, (), (gold))

struct Row {
    int id = 0;
    // The default differs from zero so that a field missing from a row can be told from one
    // converted to 0.
    int count = 7;
    unsigned mask = 0;
    double rate = 0;
    bool rare = false;
    std::string name;
    std::vector<std::string> tags;
    Price price;
};
BOOST_DESCRIBE_STRUCT(Row, (), (id, count, mask, rate, rare, name, tags, price))

class TablesTest : public LoopTest {
protected:
    TablesTest() {
        Log::writeLog = {this, [this](std::string_view line) { (log += line) += '\n'; }};
    }

    // Wraps the attributes in a document with a single row. The element's name does not matter,
    // and the row is returned by value because the document ends with this call.
    static Row parseRow(const std::string& attributes, XMLParser::ListOptions options = {}) {
        const auto document = xml::parse(asBytes("<root><any " + attributes + "/></root>"));
        return XMLParser::parseItemToArray<Row>(document.document_element(), options).at(0);
    }

    std::string log;
};

// Converting a text field from a number writes a log line, which shows when conversion happens:
// not on loading, but on the first GetItem. Converting the remaining rows afterwards keeps the
// existing record, so pointers already handed out stay valid.
TEST_F(TablesTest, ABinaryRowBecomesItsRecordOnceWhenAskedFor) {
    const auto table = ConfigProcessor::InitConfig<Row>(putBinaryTable("rows.cfg", R"([
        {"id":1, "name":5, "rate":"0.5", "rare":0, "tags":["a"], "price":{"gold":9}, "unknown":1},
        {"id":2, "count":1}, {"id":2, "count":2}])"));
    EXPECT_THAT(log, testing::Not(HasSubstr("name:")));

    const Row* row = table.GetItem(1);
    ASSERT_TRUE(row);
    EXPECT_EQ(toValue(*row).toJson(),
              R"({"count":7,"id":1,"mask":0,"name":"5","price":{"gold":9},"rare":false,"rate":0.5,"tags":["a"]})");
    EXPECT_THAT(log, HasSubstr("name:'5'"));

    table.Conver2ClassVo();
    EXPECT_EQ(table.GetItem(1), row);
    EXPECT_EQ(table.GetItem(3), nullptr);
    // Rows with the same id are all kept, in file order.
    ASSERT_EQ(table.GetItems(2).size(), 2u);
    EXPECT_EQ(table.GetItems(2)[1]->count, 2);
}

TEST_F(TablesTest, ThePackersTablesAreRead) {
    // The second argument converts all rows while loading, so the name is in the log before any
    // GetItem.
    const auto stages = ConfigProcessor::InitConfig<Row>("Assets/Config/BIN/LoadJIT/minorFight_scene.cfg", true);
    EXPECT_THAT(log, HasSubstr("name:'Whispering Wood'"));
    EXPECT_EQ(stages.GetItem(2)->name, "Whispering Wood");
}

TEST_F(TablesTest, ATableMayExistOnlyForOneSystemOrOnlyAsAnUpdate) {
    ConfigManager::OSType = OS_ANDROID;
    // The file exists for Windows alone, so the same name fails on Android and succeeds once
    // OSType changes.
    EXPECT_THROW(XMLParser::parseItemToArray<Row>("desktop_only.xml"), FileError);
    ConfigManager::OSType = OS_WINDOWS;
    EXPECT_EQ(XMLParser::parseItemToArray<Row>("desktop_only.xml").at(0).name, "Desktop");

    putXmlTable("updated_only.xml", R"(<item name="Updated"/>)");
    EXPECT_EQ(XMLParser::parseItemToArray<Row>("updated_only.xml").at(0).name, "Updated");
}

TEST_F(TablesTest, AFileThatIsNoTableFailsTheRead) {
    // This file decodes properly but holds plain numbers instead of records, which is a different
    // failure from a missing or malformed file.
    putInStorage("Assets/list.cfg", Value(Value::Array{1, 2}).encode());
    putXmlTable("broken.xml", "<item");
    EXPECT_THROW(ConfigProcessor::InitConfig<Row>("Assets/list.cfg"), std::runtime_error);
    EXPECT_THROW(ConfigProcessor::InitConfig<Row>("Assets/missing.cfg"), FileError);
    EXPECT_THROW(XMLParser::parseItemToArray<Row>("broken.xml"), XmlError);
}

TEST_F(TablesTest, TheFieldsTypeDecidesWhatAnAttributeBecomes) {
    // Fractions are cut towards zero, hexadecimal is understood, and text without a number gives
    // 0. 4294967297 is 2^32 + 1 and wraps to 1.
    const std::pair<std::string, int> counts[] = {{"12.9", 12}, {"-12.9", -12}, {"0x10", 16},
                                                  {"many", 0},  {"", 0},        {"4294967297", 1}};
    for (const auto& [text, count] : counts)
        EXPECT_EQ(parseRow("count='" + text + "'").count, count) << text;

    // By the same wrapping, -1 becomes the largest unsigned value. A double keeps unreadable text
    // as NaN, and a bool is true for the text '0', unlike the number 0 in a binary row. The
    // missing count keeps its 7.
    const Row row = parseRow("mask='-1' rate='x' rare='0' name='a &amp; b' unknown='1'");
    EXPECT_EQ(row.mask, 4'294'967'295u);
    EXPECT_TRUE(std::isnan(row.rate));
    EXPECT_TRUE(row.rare);
    EXPECT_EQ(row.name, "a & b");
    EXPECT_EQ(row.count, 7);
}

// Serves as a converter with an easily checked result: 'abc' has three characters and gives gold
// 3.
Price priceByLength(std::string_view text) {
    return {static_cast<int>(text.size())};
}

TEST_F(TablesTest, ListsAreFilledOnlyThroughAnOption) {
    // Brackets and braces are dropped and the rest is split at commas, with spaces kept. An empty
    // attribute still gives one empty entry.
    EXPECT_THAT(parseRow("tags='[{1, 2},3]'", {"tags"}).tags, ElementsAre("1", " 2", "3"));
    EXPECT_THAT(parseRow("tags=''", {"tags"}).tags, ElementsAre(""));
    EXPECT_EQ(parseRow("price='abc'", {"tags", {"price", &priceByLength}}).price.gold, 3);
    // A list field without an option is an error, and so is a converter whose result type does not
    // fit the field.
    EXPECT_THROW(parseRow("tags='[1]'"), std::invalid_argument);
    EXPECT_THROW(parseRow("tags='[1]'", {{"tags", &priceByLength}}), std::invalid_argument);
}

TEST_F(TablesTest, RowsWithOneKey) {
    // Any element counts as a row, whatever its name, while text between elements is skipped.
    putXmlTable("rows.xml", "<item id='1' name='first'/>stray text<item id='2'/><other id='1' name='second'/>");
    // With one record per key the last row wins, so id 1 gives "second"; parseItem2DicArr below
    // keeps both.
    EXPECT_EQ(XMLParser::parseItemToDic(&Row::id, "rows.xml").at(1).name, "second");
    EXPECT_EQ(XMLParser::parseItemToDic(&Row::name, "rows.xml").at("first").id, 1);

    auto both = XMLParser::parseItem2DicArr(&Row::id, "rows.xml").at(1);
    ASSERT_EQ(both.size(), 2u);
    EXPECT_EQ(both[0].name, "first");

    // Reading into an existing vector appends: the two rows already there and the file's three
    // make 5.
    XMLParser::parseItemToArray("rows.xml", both);
    EXPECT_EQ(both.size(), 5u);
}

TEST_F(TablesTest, AQueuedReadAnswersLaterAndACachedOneAtOnce) {
    putXmlTable("rows.xml", "<item id='1'/><item id='2'/>");
    std::size_t received = 0;
    const Handler<std::vector<Row>&> done{this, [&](std::vector<Row>& rows) { received += rows.size(); }};
    // The first read answers only when the loop turns, even though the file is at hand. The second
    // finds the rows cached and calls the handler before returning, so received goes from 2 to 4
    // at once.
    XMLParser::asynParseItemToArray("rows.xml", done);
    EXPECT_EQ(received, 0u);
    ASSERT_TRUE(turnUntil([&] { return received == 2; }));
    XMLParser::asynParseItemToArray("rows.xml", done);
    EXPECT_EQ(received, 4u);
}

TEST_F(TablesTest, UpdatedTextsWinAndTheirPlaceholdersAreFilled) {
    putBinaryTable("lang.cfg", R"([{"id":1, "name":"{0} of {1}, {0} left {2}"}])");
    EXPECT_EQ(LanguageConfig::Get(1155), " ");
    EXPECT_EQ(LanguageConfig::substitute(1), "{0} of {1}, {0} left {2}");
    // A place without an argument stays as it stands, and surplus arguments are ignored.
    EXPECT_EQ(LanguageConfig::substitute(1, 3, 4.5), "3 of 4.5, 3 left {2}");
    // Filling is done in one pass: places inside an inserted argument are not filled again.
    EXPECT_EQ(LanguageConfig::substitute(1, "{0}{1}", "b"), "{0}{1} of b, {0}{1} left {2}");
    EXPECT_EQ(LanguageConfig::substitute(1, std::vector<std::string>{"a", "b", "c", "d"}), "a of b, a left c");
}

TEST_F(TablesTest, APhraseShowsInThePacksWordsOrAsItStands) {
    constexpr const char* price = "{1}个{0}钻石";
    // Each call stores another table and runs Init, which makes the phrases be read again; without
    // it the earlier table would still answer.
    const auto nine = [&](const char* table) {
        putInStorage("Assets/Config/LoadJIT/phrases.xml", table);
        LanguageConfig::Init();
        return LanguageConfig::phrase(price, 9, "gem");
    };
    // The source phrase is the key, and a translation may use its places in another order.
    EXPECT_EQ(nine(R"(<root><item id="{1}个{0}钻石" name="{0} diamonds for a {1}"/></root>)"), "9 diamonds for a gem");
    EXPECT_EQ(colorPhrase(price, 0xFF, {{"9", 0xAA}, {"gem"}}),
              (std::vector<TextSegment>{{"9", 0xAA}, {" diamonds for a ", 0xFF}, {"gem"}}));
    // A translation is used only if it has exactly the places of the source. Here the table is
    // empty, cut off or no table at all, the name is missing, {0} is dropped, or {2} is added;
    // each time the source phrase is filled instead.
    for (const char* none :
         {"<root/>", "<root><item", "<html>Sign in</html>", R"(<root><item id="{1}个{0}钻石"/></root>)",
          R"(<root><item id="{1}个{0}钻石" name="a {1}"/></root>)",
          R"(<root><item id="{1}个{0}钻石" name="{0} for a {1} or {2}"/></root>)"})
        EXPECT_EQ(nine(none), "gem个9钻石") << none;
}

TEST_F(TablesTest, ANameThatLooksLikeAPlaceStaysAsItIs) {
    // The arguments look like places themselves and would swap back if the result were scanned
    // again. An unclosed brace is ordinary text.
    EXPECT_EQ(LanguageConfig::phrase("{0}({1})", "{1}", "{0}"), "{1}({0})");
    EXPECT_EQ(LanguageConfig::phrase("{0}, {0", "b"), "b, {0");
}

TEST_F(TablesTest, DamagedPhrasesGiveWayToTheInstalledOnes) {
    useEmptyInstallFolder();
    // The install folder gets a readable table and storage a broken one, so a result can come only
    // from falling back.
    putInInstallFolder("Assets/Config/LoadJIT/phrases.xml", R"(<root><item id="钻石" name="diamonds"/></root>)");
    putInStorage("Assets/Config/LoadJIT/phrases.xml", "<root><item");
    EXPECT_EQ(LanguageConfig::phrase("钻石"), "diamonds");
}

TEST_F(TablesTest, ATableThatFailedIsTriedAgain) {
    useEmptyInstallFolder();
    // A failed load must leave nothing behind that counts as loaded, or the calls below would not
    // read the tables stored in the meantime.
    EXPECT_THROW(LanguageConfig::Get(1), FileError);
    EXPECT_THROW(EntryMgr::getInstance(), FileError);
    EXPECT_FALSE(EntryMgr::isLoaded());

    putBinaryTable("lang.cfg", R"([{"id":1, "name":"one"}])");
    // EntryMgr can be built from tables without rows, but the files have to exist.
    for (const char* name : {"main_role_index.xml", "sys_open.xml", "sys.xml"})
        putXmlTable(name, "");
    EXPECT_EQ(LanguageConfig::Get(1), "one");
    EXPECT_TRUE(EntryMgr::getInstance().isOpenInvite()); // unless a value switches it off
}

TEST_F(TablesTest, SystemValuesAreAnnouncedOnceAndCanBeReadByTheListener) {
    putXmlTable("sys.xml", "<item id='76' value='1'/><item id='76' value='75.9'/><item id='166' value='0'/>"
                           "<item id='5' value='[{35,1}]'/><note id='6' value='x'/>");
    std::vector<int> heard;
    // The listener calls getInstance while the event is being sent from the first access, so the
    // instance must already be reachable and its values filled by then. The last row for 76 wins,
    // and 75.9 is cut to 75.
    GameDispatcher::addNotify("evt_sys_cfg_inited",
                              {this, [&] { heard.push_back(EntryMgr::getInstance().getSysInt(76)); }});
    auto& entries = EntryMgr::getInstance();
    entries.parseSysXml();
    EXPECT_THAT(heard, ElementsAre(75));
    EXPECT_EQ(entries.getSysValue(5), "[{35,1}]");
    // Only item elements count here, so the note is left out.
    EXPECT_EQ(entries.getSysValue(6), std::nullopt);
    EXPECT_FALSE(entries.isOpenInvite());
}

// Stage 1 is open, stage 2 is closed, and higher ids do not exist.
struct TwoStages : StageSource {
    TwoStages() { provide(this); }
    std::optional<Stage> findStage(int id) const override {
        return id <= 2 ? std::optional(Stage{.isOpen = id == 1}) : std::nullopt;
    }
    std::vector<int> openStages() const override { return {1}; }
};

// Both conditions have to hold where a row gives both. An unknown stage keeps its gate closed and
// is logged, whereas a gate without any row is open at every level.
TEST_F(TablesTest, AGateNeedsItsLevelAndItsStage) {
    putXmlTable("sys_open.xml", "<item id='1' lv='5'/><item id='2' lv='5' dun='1'/><item id='3' dun='2'/>"
                                "<item id='4' dun='99'/>");
    const TwoStages stages;
    const struct {
        int gate, level;
        bool open;
    } cases[] = {
        {1, 4, false}, {1, 5, true}, {2, 4, false}, {2, 5, true}, {3, 99, false}, {4, 99, false}, // no such stage
        {5, 0, true},                                                                             // no row
    };
    for (const auto& c : cases) {
        AccountInfo::level = c.level;
        EXPECT_EQ(EntryMgr::getInstance().checkOpen(c.gate), c.open) << c.gate << " at level " << c.level;
    }
    EXPECT_THAT(log, HasSubstr("unknown stage 99"));
}

TEST_F(TablesTest, OnlyAClosedGateShowsItsCondition) {
    std::vector<std::string> tips;
    EntryMgr::setWarnTip({this, [&](std::string_view text) { tips.emplace_back(text); }});
    AccountInfo::level = 1;
    // At level 1 this gate is open and must add no tip, so the one tip expected below comes from
    // RANK.
    EXPECT_TRUE(EntryMgr::getInstance().checkOpenAndShowTip(EntryMgr::getSysIdByKey(PopKey::MAIL)));
    EXPECT_FALSE(EntryMgr::getInstance().checkOpenAndShowTip(EntryMgr::getSysIdByKey(PopKey::RANK)));
    EXPECT_THAT(tips, ElementsAre("Reach level 15 to unlock this."));
    EXPECT_EQ(EntryMgr::getSysIdByKey(0), 0);
}

struct OneClassChange : ClassChangeSource {
    OneClassChange() { provide(this); }
    Rows classChanges() const override { return {{1, {1651, 1671}}, {2, {1652, 1672, 1692}}}; }
};

// The position within a row links the classes: 1672 is second in row 2, as 1671 is in row 1, so it
// takes over index 1. 1692 is third, and row 1 has no third entry.
TEST_F(TablesTest, AChangedClassKeepsItsMainHeroIndex) {
    const auto& entries = EntryMgr::getInstance();
    EXPECT_EQ(entries.get_role_index(1671), 1);
    EXPECT_EQ(entries.get_role_index(1672), 0); // no roster yet

    const OneClassChange roster;
    EXPECT_EQ(entries.get_role_index(1672), 1);
    EXPECT_EQ(entries.get_role_index(1692), 0); // the base row is too short
}

} // namespace
