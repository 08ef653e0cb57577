// The auto-explore on a veil over the emblem tower's page, which holds it. One of its three panels shows, by the state
// of the run. The tabs stay free, so that the player may leave while it goes.
#pragma once

#include "engine/display/Sprite.h"

class GemCopyAutoBegin;
class GemCopyAutoIn;
class GemCopyAutoOver;
class Listening;

class ExplorePanels : public Sprite {
public:
    void open();
    void close();
    void listen(Listening& on);

protected:
    void init() override;

private:
    void onFrame();

    Ref<GemCopyAutoBegin> offer;
    Ref<GemCopyAutoIn> running;
    Ref<GemCopyAutoOver> over;
    int frames = 0;
};
