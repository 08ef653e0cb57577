// One line of the donation log, 280 x 40: who has added how many points.
#pragma once

#include "engine/display/Sprite.h"
#include "net/records/guild.h"

class ColorTxt;

class DonationLine : public Sprite {
public:
    void setData(const SCMD1155Info& donation);

protected:
    void init() override;

private:
    Ref<ColorTxt> line;
};
