// Buying energy with diamonds: the server says what is on offer, this shows the dialog and sends the purchase.
// It changes no amount itself.
#pragma once

#include "net/records/economy.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

class CustomSocket;
struct CloseEvent;

class EnergyBuyMgr : public Model<EnergyBuyMgr> {
public:
    EnergyBuyMgr();

    void TryBuyEnergy();

    // An action that finds energy short sets this, and then asks for the offer itself.
    void setClientKnowNotEnoughEnergy(bool isShort) { notEnoughEnergy = isShort; }

    void offerDiamonds(); // where the server found them short: what it says next of energy is no answer to an action

    // Not subscribed here: the run controller does that.
    void onOffer(const SCMD2502& offer);

private:
    void onBought();
    void offerPurchase(const std::string& question);
    void onPurchaseAnswer(const CloseEvent& answer);

    CustomSocket& _Socket;
    ForRole<bool> notEnoughEnergy;
    bool isOfferShown = false; // a second one would name a price that the first purchase may raise
};
