/*
 * Brings up the login's backdrop as a chain in which each step starts the next: background
 * picture, texture atlas, logo, two fades, then the wait for a tap. Sign-in can come at any point
 * of it, so `signedIn` is checked at the end of the chain, where the prompt would appear. The view
 * can also be disposed in mid-chain, which drops its handlers and its tweens.
 */
#include "login/screens/host/LoginIntro.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/game/NativeStageCtrl.h"
#include "core/assets/GAssetsMgr.h"
#include "core/config/PlatformName.h"
#include "core/config/ServerList.h"
#include "core/display/BitmapSprite.h"
#include "core/display/DisplayTools.h"
#include "core/stage/StageProxy.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"
#include "login/LoginController.h"
#include "login/LoginProxy.h"
#include "login/WebRequest.h"
#include "ui/style/TextureManager.h"
#include "ui/view/TouchEventCheck.h"
#include "ui/view/centring.h"

namespace {

constexpr double fadeSeconds = 1, dimmedAlpha = 0.5;
constexpr int promptText = 1102, promptWidth = 285, promptHeight = 50, promptBelowLogo = 95;

// The list at hand goes to the model before a new one is requested, so the panels needn't wait for
// the network if it has entries.
void showCachedServersAndAskAnew() {
    LoginController::getServerList();
    LoginProxy::getInstance().setServerListConfig(ServerList::list);
    WebRequest::getInstance().requestNotic(WebRequest::serverListType);
}

} // namespace

void LoginIntro::init() {
    ModuleBaseView::init();
    atlasName = "login";
    background = add<BitmapSprite>("Assets/MainUI/login_bg.jpg");
    background->name = "loginBackground";
    background->setAlpha(0);
    logo = add<BitmapEx>();
    logo->name = "loginLogo";
    logo->setAlpha(0);
    // A picture that is there already is handled directly instead of waiting for its load event.
    if (background->hasFill())
        onBackgroundLoaded();
    else
        background->addEventListener(BitmapSprite::EVENT_LOAD_COMPLETE, {this, &LoginIntro::onBackgroundLoaded});
}

void LoginIntro::dispose() {
    // Handlers go first so that a late load can't call into a view half taken apart. The tweens go
    // while their targets are still held, and the atlas last, after the view that draws from it.
    dropHandlers();
    Juggler::getInstance().removeTweens(background.get());
    Juggler::getInstance().removeTweens(logo.get());
    ModuleBaseView::dispose();
    TextureManager::getInstance().delTextureAtls(atlasName, false);
}

void LoginIntro::hidePrompt() {
    // `prompt` is still null when the sign-in comes before the fades end, so it can't be called
    // directly here.
    DisplayTools::SafeRemove(prompt);
}

void LoginIntro::stopWaiting() {
    // Covers a sign-in before the fades end, when there is no prompt or listener yet; the two
    // calls below cover a later one.
    signedIn = true;
    hidePrompt();
    removeTouchListener({this, &LoginIntro::onTouch});
}

void LoginIntro::hideLogo() {
    logo->setVisible(false);
}

void LoginIntro::onBackgroundLoaded() {
    // Waits for the background to load, so what the native stage shows stays until there is
    // something to replace it.
    NativeStageCtrl::getInstance().clearNativeStage();
    loadTextureAltas({"login/login.png", "login/login.xml"}, {this, &LoginIntro::onAtlasLoaded});
}

void LoginIntro::onAtlasLoaded() {
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    TextureManager::getInstance().addTextureAtls(atlasName, assets.getTextureAtlas(atlasName));
    assets.disposeTexture(atlasName); // the view's own reference is enough
    showCachedServersAndAskAnew();
    // Possible only now: the logo's texture comes from the atlas just registered, and its size
    // decides its place.
    placeLogo();
    Tween::to(background.get(), fadeSeconds).fadeTo(1).onComplete = {this, &LoginIntro::revealLogo};
}

void LoginIntro::placeLogo() {
    logo->autoSearchTexture("LOGO", atlasName);
    logo->setAutoSize(true);
    // The shift divides by four and rounds down. With a `UI_HEIGHT` of 960 and a logo 230 high,
    // 960 + 670 - 230 = 1400 gives 350, and less 50 the logo stands at 300.
    logo->setPosition(centredIn(StageProxy::UI_WIDTH, logo->width()),
                      (toInt32(StageProxy::UI_HEIGHT + 670 - logo->height()) >> 2) - 50);
}

void LoginIntro::revealLogo() {
    // Both fades start together and last equally long; the logo's carries the chain on.
    Tween::to(background.get(), fadeSeconds).fadeTo(dimmedAlpha);
    Tween::to(logo.get(), fadeSeconds).fadeTo(1).onComplete = {this, &LoginIntro::onFadedIn};
}

void LoginIntro::onFadedIn() {
    if (signedIn)
        return;
    // On this platform the login opens by itself, with no prompt and no tap.
    if (PlatformName::isKestrune(PlatformSDK::PLATFORM_NAME))
        return PlatformSDK::getInstance().login();
    addPrompt();
    addTouchListener({this, &LoginIntro::onTouch});
}

void LoginIntro::addPrompt() {
    prompt =
        add<TextField>(promptWidth, promptHeight, LanguageConfig::Get(promptText), gameFontName, 40, 0xFFFF71, true);
    prompt->name = "loginPrompt";
    prompt->touchable = false;
    prompt->setPosition(centredIn(StageProxy::UI_WIDTH, promptWidth), logo->y() + logo->height() + promptBelowLogo);
}

void LoginIntro::onTouch(TouchEvent& event) {
    // The listener stays until `stopWaiting`, so after a login that came to nothing another tap
    // calls it again.
    if (TouchEventCheck::isRelease(event))
        PlatformSDK::getInstance().login();
}
