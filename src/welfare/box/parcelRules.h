// How a parcel of the welfare box looks. A plain function.
#pragma once

#include "net/records/welfare.h"
#include "tips/awards/awardRules.h"

// The name has the amount in it. What the tables don't know has neither a name nor a picture.
AwardLook parcelLook(const SCMD4100Info& parcel);
