// The wishing pool's page: sixteen prizes round the prices and the buttons. A wish that is left in mid-show goes on
// when the page comes back. `WishingPoolCtrl` holds it.
#pragma once

#include "items/cards/CardFrame.h"
#include "pages/ContentView.h"
#include "welfare/wishing/WishLight.h"

class ColorTxt;
class NewQFItem;

class NewQFView : public ContentView {
public:
    void onActive() override;
    void dispose() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

private:
    void setInfo();
    void setItems();
    void wish(int times, int tooDearText);
    void onFrame();
    void showLight();
    void showButtons();
    bool isWishing() const { return light && light->isMoving(); }

    std::vector<Ref<NewQFItem>> cells;
    Ref<ColorTxt> onePrice, tenPrice;
    CardFrame ticket;
    std::optional<WishLight> light; // of the last wish
};
