/*
 * Draws straight on the native stage, beside what the engine shows. `startGameHead` loads one
 * picture, and `onHeadPicture` gives it to both fillers, sizes them and has `layoutHead` place
 * them. Clearing the stage takes the fillers off too, so `clearNativeStage` lays them out again.
 */
#include "boot/game/NativeStageCtrl.h"

#include "boot/loader/GameLoader.h"
#include "core/files/FileLoader.h"
#include "engine/app/Engine.h"
#include "engine/base/singleton.h"
#include "engine/display/Image.h"

NativeStageCtrl& NativeStageCtrl::getInstance() {
    static auto& instance = forever(new NativeStageCtrl);
    return instance;
}

NativeStageCtrl::NativeStageCtrl() : head(make<Image>()), bottom(make<Image>()) {
    head->name = "gameHead";
    bottom->name = "gameBottom";
}

void NativeStageCtrl::showLogo() {
    // Made on first use and then kept: clearing the stage detaches the logo, but this reference
    // holds it.
    if (!logo)
        logo = GameLoader::makeLogo();
    Engine::getInstance().nativeStage().addChild(logo);
}

void NativeStageCtrl::startGameHead() {
    FileLoader::getInstance().load("Assets/startGame/gamehead.jpg", {this, &NativeStageCtrl::onHeadPicture},
                                   Loadlevel::HIGHT, true);
}

void NativeStageCtrl::onHeadPicture(const LoadedFile& file) {
    const Ref<Texture> texture = Texture::fromPicture(*file.picture);
    for (const Ref<Image>& filler : {head, bottom}) {
        filler->setTexture(texture);
        // Takes the size from the new texture, so the width has to be set after it.
        filler->readjustSize();
        filler->setWidth(Engine::getInstance().viewport().width);
    }
    layoutHead();
}

void NativeStageCtrl::clearNativeStage() {
    const Engine& engine = Engine::getInstance();
    engine.nativeStage().removeChildren();
    layoutHead();
    // The overlay went with the other children; index 0 puts it back beneath the fillers.
    engine.nativeStage().addChildAt(engine.nativeOverlay(), 0);
}

void NativeStageCtrl::layoutHead() {
    const Engine& engine = Engine::getInstance();
    const Rect viewport = engine.viewport();
    // The picture ends where the viewport begins: with a top of 100 and a height of 300 it starts
    // at -200.
    head->setPosition(viewport.x, viewport.y - head->height());
    // Mirrored, the picture extends upwards from its position, which is why a height is added
    // below: with a bottom of 1000 and a height of 300 it sits at 1300 and covers 1000 to 1300.
    bottom->setScaleY(-1);
    bottom->setPosition(viewport.x, viewport.bottom() + bottom->height());
    engine.nativeStage().addChild(head);
    engine.nativeStage().addChild(bottom);
}
