#include "core/files/storedFiles.h"

#include "core/files/FileLoader.h"
#include "core/files/GetPath.h"
#include "engine/data/xml.h"
#include "engine/files/files.h"
#include "support/LoopTest.h"
#include "support/archives.h"
#include "support/scratch.h"

#include <gmock/gmock.h>

namespace {

struct StoredFiles : LoopTest {
    StoredFiles() {
        useEmptyInstallFolder();
        putInStorage("main_.ver", "1234");
        loader.addEventListener(storedFiles::DAMAGED,
                                {this, [this](Event& event) { told.push_back(event.data.toText()); }});
    }

    std::string rootOf(const std::string& path) {
        std::string root;
        const auto read = [&](const SharedBytes& file) { root = xml::parse(*file).document_element().name(); };
        storedFiles::use(path, loader.readFile(path), {nullptr, read});
        return root;
    }
    static bool hasVersion() { return files::exists(GetPath::nativePath("main_.ver")); }

    FileLoader& loader = FileLoader::getInstance();
    std::vector<std::string> told;
};

TEST_F(StoredFiles, TheArchivesCopyTakesThePlaceOfADamagedOne) {
    putInInstallFolder("Assets.zip", asText(files::read(archiveOf({{"Assets/a.xml", "<packed/>"}}))));
    putInStorage("Assets/a.xml", "<html>Please sign in</html>");
    EXPECT_EQ(rootOf("Assets/a.xml"), "packed");
    EXPECT_EQ(asText(*loader.readFile("Assets/a.xml")), "<packed/>");
    EXPECT_FALSE(hasVersion());
}

TEST_F(StoredFiles, WithoutAnInstalledCopyTheErrorStandsAndThePlayerIsToldOnce) {
    putInStorage("Assets/a.xml", "<half");
    EXPECT_THROW(rootOf("Assets/a.xml"), XmlError);
    EXPECT_THROW(rootOf("Assets/a.xml"), XmlError);
    pass(1);
    EXPECT_THAT(told, testing::ElementsAre("Assets/a.xml"));
    EXPECT_FALSE(hasVersion());
}

TEST_F(StoredFiles, ADamagedInstallationIsNoReasonToFetchAgain) {
    putInInstallFolder("Assets/a.xml", "<half");
    EXPECT_THROW(rootOf("Assets/a.xml"), XmlError);
    EXPECT_TRUE(hasVersion());
}

} // namespace
