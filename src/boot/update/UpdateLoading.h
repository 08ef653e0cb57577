// The root of the update-screen module: everything between the logo and the game. It finds the resource store, gives
// way to a newer self, has the installation checked, unpacks and updates the assets. The loader holds it.
#pragma once

#include "boot/loader/UpdateScreen.h"
#include "boot/update/UpdateTicker.h"
#include "engine/http/HttpRequest.h"
#include "engine/modules/Modules.h"

extern "C" void enterUpdateLoading(ModuleRoot& root);

class UpdateLoading : public UpdateScreen {
public:
    void showInitText(std::string_view text) override;
    void setBottomText(std::string_view text) override;

protected:
    void init() override;

private:
    // The steps, in their order.
    void readConfiguration();
    void requestWebRoot();
    void onWebRoot(HttpReply& reply);

    void testFile();
    void onModuleProgress(const HttpProgress& progress);
    void onModule(HttpReply& reply);

    void onAddedToStage();
    void onChannelAnswer(Event& event);

    void testUnpacking();
    void startUnpacking();
    void onUnpackProgress(Event& event);
    void onUnpackFailed();

    void checkClientVersion();
    void onClientVersion(HttpReply& reply);
    void refreshWebRoot();

    void startUpdate();
    void showUpdateProgress();
    void onUpdateComplete();

    void onProcessInfo(Event& event);

    HttpRequest service, versionCheck, moduleDownload;
    Ref<UpdateLoadingUI> ui;
    UpdateTicker ticker;
    bool channelAgreed = false; // saying so again must not start the steps a second time
};
