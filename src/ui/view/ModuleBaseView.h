// A view that owns textures: it loads them through the one queue of all views, gives them back when it closes and has
// them again when it opens. It holds one reference on each asset that it loaded or found by name. Made by `make`.
//
//     void BagPage::init() {
//         ModuleBaseView::init();
//         atlasName = "main";
//         loadTextureAltas({"main/main.png", "main/main.xml"}, {this, [this] { setUiRPath("bag/bag.ui"); }});
//     }
#pragma once

#include "ui/view/PathList.h"
#include "ui/view/SplitBaseView.h"

#include <set>

class Layout;

// Where a control goes once it has its picture, in its parent's coordinates.
struct FillPlacement {
    std::optional<double> HAlign; // in the middle of this width
    std::optional<double> VAlign; // in the middle of this height
    std::optional<double> VOver;  // its bottom edge here
};

// A load's callback runs inside the call when all is there and the queue is idle, and never after a failure.
class ModuleBaseView : public SplitBaseView {
public:
    static constexpr std::string_view TEXTUREALTAS_RELOADED = "TEXTUREALTAS_RELOADED"; // its atlases, or its textures
    static constexpr std::string_view ALL_TEXTUREALTAS_RELOADED = "ALL_TEXTUREALTAS_RELOADED"; // after the refill

    ~ModuleBaseView() override;

    // Class layouts, by their paths below "Assets/Ui/", are kept under the name that each file gives itself.
    // `loaded` waits for all that anybody has asked for so far; given twice meanwhile, it runs once.
    static void loadClass(const PathList& files, const Handler<>& loaded = {});
    static void addClassObj(std::string_view className, Ref<const Layout> layout); // the first of a name stays
    static Ref<Sprite> getClassSprite(std::string_view className);                 // a new tree; null when unknown

    // These come back with `reloadTextures`. Without a callback, the last one given to the same function runs again.
    void loadTextureAltas(const PathList& files, const Handler<>& loaded = {}); // below "Assets/Ui/"
    void loadTextures(const PathList& paths, const Handler<>& loaded = {});     // from "Assets/" on

    // These don't: a view fills them in again itself when it opens. Paths from "Assets/" on.
    void loadOnceTextures(const PathList& paths, const Handler<>& loaded = {});
    void loadSingleAndFill(std::string_view controlName, std::string_view path, const Handler<>& filled = {});
    void loadSingleAndFill(AnyControl target, std::string_view path, const Handler<>& filled = {});
    void loadSingleAndFill(std::string_view controlName, std::string_view path, const FillPlacement& placement,
                           const Handler<>& filled = {});
    void loadSingleAndFill(AnyControl target, std::string_view path, const FillPlacement& placement,
                           const Handler<>& filled = {});

    bool canAltasBeRelease = true; // false: the view keeps its atlases for as long as it lives

    // Reaches the module views inside this one, and the atlases of those inside them. Once is as good as twice.
    // `outer` is the view that passes the call down; other callers give none.
    virtual void releaseTextures(const ModuleBaseView* outer = nullptr);
    void releaseTextureAltas(const ModuleBaseView* outer = nullptr);
    void releaseSingleTextures();
    void releaseSingleFillTextures();

    // Loads what this view and those inside it gave back, then refills their pictures and says so. True while
    // "ALL_TEXTUREALTAS_RELOADED" is still to come, which it does even if a file fails. Does nothing before a release.
    virtual bool reloadTextures();
    bool needReLoad() const { return wasReleased; }

    void dispose() override; // releases too; the view can be used again

protected:
    void init() override;
    void broadcastReFill();

private:
    using Paths = std::vector<std::string>;
    struct Reload;

    void loadAndHold(const Paths& paths, const Handler<>& loaded, bool busy = false);
    void fill(DisplayObject* target, const std::string& path, const FillPlacement& placement);

    void hold(const Paths& paths);
    void giveBack(const Paths& paths);
    void giveBackEverywhere(const Paths& paths);
    void giveBackForeign();
    Paths notHeld(const Paths& paths) const;
    bool hasLoaded(const std::string& asset) const;
    void listenForTakenTextures();
    void onTextureTaken(Event& event);

    std::vector<Ref<ModuleBaseView>> viewsAtAnyDepth() const;
    void reloadPart(ModuleBaseView& view, const Paths& paths, const Ref<Reload>& reload);
    void endReloadPart(Reload& reload);

    Paths atlasFiles, looseTextures, onceTextures;
    std::set<std::string> held; // asset names
    Handler<> atlasLoaded, texturesLoaded;
    bool wasReleased = false;
};
