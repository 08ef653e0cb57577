/*
 * Runs the built packer as a separate process on small source trees and reads back what it wrote.
 * A test writes its sources below sample, calls run() and then opens the results below pack, which
 * last from one run to the next within a test. An expected refusal is checked through the packer's
 * error output, which run() returns as text.
 */
#include "engine/data/ValueFile.h"
#include "engine/data/compression.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

using testing::HasSubstr;

class Packer : public testing::Test {
protected:
    Packer() { source("config.xml", "<root/>"); }

    void source(const std::string& name, std::string_view text) { files::write(sample + name, asBytes(text)); }

    // What the packer complained of; empty when it succeeded.
    std::string run() { return runWith("--sample " + sample + ' ' + pack); }
    // The shell sends the error output to a file, which is read only after a nonzero exit. The
    // prefix keeps a failure apart from success even when the packer printed nothing.
    std::string runWith(const std::string& arguments) {
        const std::string program = buildFolder() / "bin/packer";
        const std::string errors = scratchFolder() / "errors";
        if (std::system((program + ' ' + arguments + " 2>" + errors).c_str()) == 0)
            return "";
        return "failed: " + std::string(asText(files::read(errors)));
    }

    ValueFile table(const std::string& name) {
        const auto bytes = std::make_shared<const Bytes>(files::read(pack + "Assets/Config/BIN/LoadJIT/" + name));
        return ValueFile::open(bytes).value();
    }

    // Initialised before the constructor body, which writes below sample already. The closing
    // slashes let file names be appended as they are.
    const std::string sample = scratchFolder() / "sample/", pack = scratchFolder() / "pack/";
};

TEST_F(Packer, MergesTextsAndRefusesTwoRowsUnderOneKey) {
    source("texts/a.xml", R"(<root><item id="1" name="One"/></root>)");
    // Row 1 repeats a.xml in another attribute order and passes; row 2 meets a different name in
    // c.xml below, and that is refused.
    source("texts/b.xml", R"(<root><item name="One" id="1"/><item id="2" name="Two"/>
                                    <item id="{0}个" name="{0} of them"/></root>)");
    ASSERT_EQ(run(), "");
    EXPECT_EQ(table("lang.cfg").find(2)["name"], Value("Two"));
    EXPECT_EQ(table("lang.cfg").find(3)["name"], Value("T3"));
    const pugi::xml_document phrases = xml::parse(files::read(pack + "Assets/Config/LoadJIT/phrases.xml"));
    EXPECT_STREQ(phrases.select_node("/root/item[@id='{0}个']").node().attribute("name").value(), "{0} of them");

    source("texts/c.xml", R"(<root><item id="2" name="Another"/></root>)");
    EXPECT_THAT(run(), HasSubstr("c.xml give different rows for 2"));
}

TEST_F(Packer, WritesBinaryTablesAndRemovesThemWithTheirSource) {
    source("tables/BIN/LoadJIT/drops.xml",
           R"(<root key="stage" grouped="true" json="items"><item stage="7" code="007" items="[1,2]"/></root>)");
    ASSERT_EQ(run(), "");
    // Grouped rows come back as an array under their key 7. The stage becomes a number, code keeps
    // its zeros as text, and items, named in json, is parsed into a list.
    EXPECT_EQ(table("drops.cfg").find(7).toJson(), R"([{"code":"007","items":[1,2],"stage":7}])");

    files::remove(sample + "tables/BIN/LoadJIT/drops.xml");
    ASSERT_EQ(run(), "");
    EXPECT_FALSE(files::exists(pack + "Assets/Config/BIN/LoadJIT/drops.cfg"));
}

TEST_F(Packer, NamesAColumnThatNoRecordHas) {
    source("tables/quiz.xml", R"(<root><item id="1" anwser="2"/></root>)");
    const std::string code = scratchFolder() / "code/";
    // Both calls write the same row.h, so the second sees only its own record.
    const auto check = [&](std::string_view record) {
        files::write(code + "row.h", asBytes(record));
        return runWith("--columns " + sample + "tables/ " + code + ' ' + code);
    };
    EXPECT_THAT(check("BOOST_DESCRIBE_STRUCT(Row, (), (id,\n answer))"),
                HasSubstr("quiz.xml: no record has a field for the column anwser"));
    EXPECT_EQ(check("BOOST_DESCRIBE_STRUCT(Row, (), (id,\n anwser))"), "");
}

TEST_F(Packer, PutsFragmentsIntoLayouts) {
    source("fragments/row.xml", R"(<fragment width="100" title=""><repeat each="i" from="1" to="2">
        <component type="Canvas" name="box${i}" x="${(width - 20) / 2 * i}"/></repeat>
        <if given="title"><component type="Label" text="${title}"/></if></fragment>)");
    source("layouts/page.xml", R"(<layout><component type="Sprite"><include fragment="row" x="5" width="60"/>
        <component type="Label" name="last" visible="false"/></component></layout>)");
    ASSERT_EQ(run(), "");

    const auto layout = xml::parse(compression::inflate(files::read(pack + "Assets/Ui/page.ui")).value());
    std::string controls;
    for (const pugi::xml_node control : layout.first_child().first_child())
        for (const char* attribute : {"name", "index", "x", "visible"})
            controls += std::string(control.attribute(attribute).value()) + ' ';
    // With width 60 the boxes get (60 - 20) / 2 * i, that is 20 and 40, and the include's x of 5
    // makes them 25 and 45. No title is given, so the label is left out and last follows at index
    // 2.
    EXPECT_EQ(controls, "box1 0 25 true box2 1 45 true last 2 0 false ");

    source("layouts/page.xml", R"(<layout><include fragment="row" widht="60"/></layout>)");
    EXPECT_THAT(run(), HasSubstr("page.xml: the fragment row has no parameter widht"));
}

} // namespace
