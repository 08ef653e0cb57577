#include "engine/data/ZipReader.h"
#include "engine/data/compression.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "support/archives.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

using testing::HasSubstr, testing::IsEmpty, testing::ThrowsMessage;

TEST(Compression, InflatesOnlyWholeStreamsWithinTheLimit) {
    const Bytes bytes(100'000, 7), stream = compression::deflate(bytes);
    EXPECT_EQ(compression::inflate(stream, bytes.size()), bytes);
    EXPECT_EQ(compression::inflate(compression::deflate({})), Bytes());

    EXPECT_FALSE(compression::inflate(stream, bytes.size() - 1));
    EXPECT_FALSE(compression::inflate(ByteView(stream).first(stream.size() - 1)));
    EXPECT_FALSE(compression::inflate(asBytes("<html>")));
    EXPECT_FALSE(compression::inflate({}));
}

TEST(Xml, ReadsPastAByteOrderMarkAndNamesTheBrokenFile) {
    const auto document = xml::parse(asBytes("\xEF\xBB\xBF<?xml version='1.0'?><a b='&lt;&#x82F1;'/>"));
    EXPECT_STREQ(document.document_element().attribute("b").value(), "<英");
    for (const char* broken : {"", "text", "<a><b></a>"})
        EXPECT_THAT([&] { xml::parse(asBytes(broken), "sys.xml"); }, ThrowsMessage<XmlError>(HasSubstr("sys.xml")));
}

TEST(ZipReader, ListsInOrderAndReadsInAnyOrder) {
    const std::string big(200'000, 'b');
    auto reader = ZipReader::open(archiveOf({{"z.txt", "first"}, {"Assets/", ""}, {"Assets/big", big}}));
    ASSERT_TRUE(reader);
    const std::vector<ZipEntry>& entries = reader->entries();
    ASSERT_EQ(entries.size(), 3u);
    EXPECT_EQ(entries[0].name, "z.txt");
    EXPECT_TRUE(entries[1].isFolder());
    EXPECT_TRUE(asText(reader->read(entries[2]).value()) == big);
    EXPECT_EQ(asText(reader->read(entries[0]).value()), "first");
    EXPECT_FALSE(reader->read(entries[2], big.size() - 1));

    EXPECT_THAT(ZipReader::open(archiveOf({})).value().entries(), IsEmpty());
}

TEST(ZipReader, NoticesDamage) {
    const std::string path = archiveOf({{"a", "stored as it is"}}, false);
    Bytes bytes = files::read(path);
    bytes.at(asText(bytes).find("stored")) ^= 1;
    files::write(path, bytes);
    auto reader = ZipReader::open(path);
    ASSERT_TRUE(reader);
    EXPECT_FALSE(reader->read(reader->entries().at(0)));

    files::write(path, ByteView(bytes).first(bytes.size() / 2));
    EXPECT_FALSE(ZipReader::open(path));
    EXPECT_FALSE(ZipReader::open(path + ".missing"));
}

} // namespace
