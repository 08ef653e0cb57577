// Building controls from layouts, with the sample pack's skin: a list cell that is parsed, and a screen that is not.
#include "core/assets/GAssetsMgr.h"
#include "core/assets/assetTextures.h"
#include "core/files/FileLoader.h"
#include "engine/data/compression.h"
#include "engine/data/xml.h"
#include "engine/files/Folders.h"
#include "engine/loop/EventLoop.h"
#include "engine/texture/TextureAtlas.h"
#include "ui/layout/CreatePanel.h"
#include "ui/style/uiKit.h"
#include "ui/view/BaseView.h"

#include <benchmark/benchmark.h>

#include <sstream>

namespace {

constexpr int screenControls = 150;

struct Cell : BaseView {
    void init() override {
        BaseView::init();
        setUiRPath("kit/cell.ui");
    }
};

// By hand, since the asset manager's queue asks for a graphics context.
void addMainAtlas() {
    const std::string picture = "Assets/Ui/main/main.png";
    FileLoader& loader = FileLoader::getInstance();
    const pugi::xml_document frames = xml::parse(*loader.readFile("Assets/Ui/main/main.xml"));
    GAssetsMgr::getInstance().addTextureAtlas(
        "main",
        make<TextureAtlas>(assetTextures::fromPicture(picture, *loader.readFile(picture)), frames.document_element()));
}

// Gives the cell's layout file, which stays in the file loader's memory.
SharedBytes loadPack() {
    Folders::getInstance().install = Folders::getInstance().storage = SAMPLE_PACK;
    const SharedBytes cell = FileLoader::getInstance().readFile("Assets/Ui/kit/cell.ui");
    const GAssetsMgr& assets = GAssetsMgr::getInstance();
    if (!assets.hasTextureAltas("main"))
        uiKit::load(&addMainAtlas);
    while (!assets.hasTextureAltas("main"))
        EventLoop::getInstance().turn();
    return cell;
}

// The cell's controls again and again, each under a name of its own.
Bytes screenFrom(const Bytes& cellFile) {
    const pugi::xml_document screen = xml::parse(compression::inflate(cellFile).value());
    pugi::xml_node top = screen.document_element().first_child();
    pugi::xml_node original = top.first_child();
    for (auto count = std::distance(top.begin(), top.end()); count < screenControls; ++count) {
        const pugi::xml_node copy = top.append_copy(original);
        copy.attribute("name") = ("_N_control_" + std::to_string(count)).c_str();
        copy.attribute("index") = count;
        original = original.next_sibling();
    }
    std::ostringstream text;
    screen.save(text);
    return compression::deflate(asBytes(text.str()));
}

void listCellFromParsedLayout(benchmark::State& state) {
    loadPack();
    for (auto _ : state)
        if (!make<Cell>()->skin())
            state.SkipWithError("the cell was not built");
}
BENCHMARK(listCellFromParsedLayout)->Unit(benchmark::kMillisecond);

void layoutOf150ControlsInflatedParsedAndBuilt(benchmark::State& state) {
    const Bytes file = screenFrom(*loadPack());
    for (auto _ : state)
        benchmark::DoNotOptimize(CreatePanel::getComponent2(*Layout::fromFile(std::make_shared<const Bytes>(file))));
}
BENCHMARK(layoutOf150ControlsInflatedParsedAndBuilt)->Unit(benchmark::kMillisecond);

} // namespace
