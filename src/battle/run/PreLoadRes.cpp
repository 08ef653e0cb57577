#include "battle/run/PreLoadRes.h"

#include "core/assets/GAssetsMgr.h"
#include "ui/modal/Loading.h"

void PreLoadRes::start(const battlePictures::Assets& assets, Handler<> done) {
    dropHandlers();
    whenDone = std::move(done);
    Loading::Show();

    // The one too many keeps the end from coming before everything has been asked for.
    outstanding = assets.size() + 1;
    const Handler<> settled(this, &PreLoadRes::onSettled);
    for (const battlePictures::Asset& files : assets)
        GAssetsMgr::getInstance().load(files, settled, settled);
    settled();
}

void PreLoadRes::cancel() {
    dropHandlers();
    if (std::exchange(outstanding, 0) > 0)
        Loading::Hide();
}

void PreLoadRes::onSettled() {
    if (--outstanding > 0)
        return;
    Loading::Hide();
    whenDone();
}
