// A view that gives its textures back when it closes: the base of windows, pages and tips. Made by `make`.
// A screen has nothing to load, release or fill again. Its layout names the atlas, which is there before `onInitView`,
// and each holder keeps the picture that it was last given (see `BitmapEx`):
//
//     void BagPage::init() {
//         ModuleBaseView::init();
//         setUiRPath("bag/bag.ui"); // <layout name="BagPage" textureAtlsName="main">
//     }
//     void BagPage::show(const ItemCfg* item) {
//         bitmap("_N_icon")->load(item ? item->IconPath() : "");
//     }
#pragma once

#include "ui/view/PathList.h"
#include "ui/view/SplitBaseView.h"

class Layout;

// Where a control goes once it has its picture, in its parent's coordinates.
struct FillPlacement {
    std::optional<double> HAlign; // in the middle of this width
    std::optional<double> VAlign; // in the middle of this height
    std::optional<double> VOver;  // its bottom edge here
};

// A load's callback may run inside the call when all is there, and never runs after a failure.
class ModuleBaseView : public SplitBaseView {
public:
    static constexpr std::string_view TEXTUREALTAS_RELOADED = "TEXTUREALTAS_RELOADED";         // before the refill
    static constexpr std::string_view ALL_TEXTUREALTAS_RELOADED = "ALL_TEXTUREALTAS_RELOADED"; // after it

    // Class layouts, by their paths below "Assets/Ui/", are kept under the name that each file gives itself.
    // `loaded` waits for all that anybody has asked for so far, with their atlases; given twice meanwhile, it runs
    // once.
    static void loadClass(const PathList& files, const Handler<>& loaded = {});
    static void addClassObj(std::string_view className, Ref<const Layout> layout); // the first of a name stays
    static Ref<Sprite> getClassSprite(std::string_view className);                 // a new tree; null when unknown

    // `BitmapEx::load`, with a placement. A name that is no holder's is logged; such an object is an error.
    void loadSingleAndFill(std::string_view controlName, std::string_view path, const Handler<>& filled = {});
    void loadSingleAndFill(AnyControl target, std::string_view path, const Handler<>& filled = {});
    void loadSingleAndFill(std::string_view controlName, std::string_view path, const FillPlacement& placement,
                           const Handler<>& filled = {});
    void loadSingleAndFill(AnyControl target, std::string_view path, const FillPlacement& placement,
                           const Handler<>& filled = {});

    // For a view without a layout, an atlas that is not "NAME/NAME.png", and pictures that no holder shows.
    // The first two come back after a release; without a callback, the last one given to the function runs again.
    void loadTextureAltas(const PathList& files, const Handler<>& loaded = {}); // below "Assets/Ui/"
    void loadTextures(const PathList& paths, const Handler<>& loaded = {});     // from "Assets/" on
    void loadOnceTextures(const PathList& paths, const Handler<>& loaded = {}); // kept until the next release

    bool canAltasBeRelease = true; // false: the view keeps its atlases for as long as it lives

    // Gives back all that the view and anything inside it hold, at any depth, and what is put into it while it stays
    // off the stage. All comes back by itself on the stage. Windows and pages are released by their hosts.
    virtual void releaseTextures();
    void releaseTextureAltas(); // these three only what the view itself has loaded
    void releaseSingleTextures();
    void releaseSingleFillTextures();

    // For a view that is to show only when it has its pictures again. True while "ALL_TEXTUREALTAS_RELOADED" is still
    // to come, which it does even if a file fails. Does nothing before a release.
    virtual bool reloadTextures();
    bool needReLoad() const { return wasReleased; }

    void dispose() override; // releases too; the view can be used again

protected:
    void init() override;
    void broadcastReFill();

private:
    using KeptAssets = std::map<std::string, KeptAsset>; // by asset name

    void loadInto(KeptAssets& kept, const std::vector<std::string>& paths, const Handler<>& loaded);
    void listen();
    void onRelease();
    void onAdded(Event& event);
    void onKeptUnseen(Event& event);
    void endReload();

    KeptAssets atlases, looseTextures, onceTextures;
    Handler<> atlasLoaded, texturesLoaded;
    bool wasReleased = false, closed = false; // ever; and not back since
};
