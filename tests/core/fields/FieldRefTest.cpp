#include "core/fields/FieldRef.h"

#include <gmock/gmock.h>

namespace {

struct Named {
    std::string name = "nameless";
};
BOOST_DESCRIBE_STRUCT(Named, (), (name))

struct Sample : Named {
    Int8 cz_type;
    unsigned c_type{};
    bool c1_x{};
    Text cZ;
    List<Sample> c = List<Sample>::unset();
    std::vector<double> weights;
};
BOOST_DESCRIBE_STRUCT(Sample, (Named), (cz_type, c_type, c1_x, cZ, c, weights))

TEST(Fields, StandInTheCodeOrderOfTheirNames) {
    std::vector<std::string_view> names;
    for (const Field& field : recordType<Sample>().fields)
        names.push_back(field.name);
    EXPECT_THAT(names, testing::ElementsAre("c", "c1_x", "cZ", "c_type", "cz_type", "name", "weights"));
}

TEST(Fields, AreWrittenAndReadByName) {
    Sample row;
    const FieldRef fields = FieldRef::of(row);
    EXPECT_FALSE(fields.find("cZ")->isSet());
    EXPECT_FALSE(fields.find("c")->isSet());
    EXPECT_FALSE(fields.find("absent"));

    fields.find("cz_type")->setNumber(12.9);
    fields.find("c_type")->setNumber(-1);
    fields.find("cZ")->setText("");
    fields.find("c")->reset(2);
    fields.find("c")->at(1).find("name")->setText("second");
    fields.find("weights")->reset(1);
    fields.find("weights")->at(0).setNumber(0.5);

    EXPECT_EQ(row.cz_type.value, 12);
    EXPECT_EQ(fields.find("c_type")->number(), 4294967295.0);
    EXPECT_TRUE(row.cZ.isSet());
    EXPECT_EQ(row.c.at(0).name, "nameless");
    EXPECT_EQ(fields.find("c")->at(1).find("name")->text(), "second");
    EXPECT_EQ(row.weights, std::vector{0.5});
    EXPECT_THROW(fields.find("c")->setText("1,2"), std::invalid_argument);
    EXPECT_THROW(fields.find("c")->at(2), std::out_of_range);
}

} // namespace
