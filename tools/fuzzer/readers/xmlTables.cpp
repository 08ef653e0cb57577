/*
 * Reads tables into a record with fields of several kinds, so changed text meets the conversion to
 * each. The described fields decide which columns are filled, so a new field belongs in both
 * lists.
 */
#include "fuzzer.h"

#include "core/fields/record.h"
#include "core/tables/XMLParser.h"
#include "engine/data/xml.h"

namespace {

// Columns that the pack's tables have, one of each kind.
struct Row {
    int id = 0;
    std::uint32_t level = 0;
    double value = 0;
    bool type = false;
    std::string name;
    std::vector<int> randomGroup;
};
BOOST_DESCRIBE_STRUCT(Row, (), (id, level, value, type, name, randomGroup))

} // namespace

std::vector<Bytes> prepare() {
    return packFiles(".xml", " id=");
}

void readInput(ByteView input) {
    XMLParser::parseItemToDic(&Row::id, xml::parse(input).document_element(), {"randomGroup"});
}
