#include "screens/Screen.h"

#include "core/assets/GAssetsMgr.h"
#include "core/files/FileLoader.h"
#include "engine/text/TextField.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "support/picturesShown.h"

#include <gmock/gmock.h>

namespace {

void collectTexts(const DisplayObject& object, std::vector<std::string>& texts) {
    if (!object.visible())
        return;
    if (const auto* label = dynamic_cast<const TextField*>(&object))
        texts.push_back(label->text());
    else if (const auto* container = dynamic_cast<const Sprite*>(&object))
        for (const Ref<DisplayObject>& child : container->children())
            collectTexts(*child, texts);
}

} // namespace

Screen::Screen() {
    FileLoader::getInstance().addEventListener(
        FileLoader::LOAD_ERROR, {this, [this](Event& event) { failedFiles.push_back(event.data.toText()); }});
}

void Screen::loginAndOpen(int panelKey) {
    login();
    ShowContentEvent::sendForKey(panelKey);
    const Ref<ContentView>& page = MainContent::getInstance().currentPanel();
    await("the page", [&] { return page && page->key == panelKey; });
    pass(500);
}

void Screen::TearDown() {
    pass(timeToSettle);
    std::vector<std::string> texts;
    collectTexts(stage, texts);
    collectTexts(engine.nativeStage(), texts);
    EXPECT_THAT(texts, testing::Each(testing::Not(testing::ContainsRegex("T[0-9]{2,4}"))));
    EXPECT_THAT(failedFiles, testing::IsEmpty());

    // As on the way to the background: a picture that nobody holds a reference on would vanish from the screen.
    GAssetsMgr::getInstance().clearStackTexture();
    EXPECT_THAT(picturesShown(stage), testing::Not(testing::Contains(testing::EndsWith(freedPicture))));

    if (const char* pngFile = std::getenv("CORVALLIN_PICTURE"))
        saveScreenshot(pngFile);
}
