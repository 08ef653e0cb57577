/*
 * Hands over the singleton's address, so the roster reads live star-up answers.
 */
#include "growth/joinGrowth.h"

#include "growth/stars/YLCPManager.h"

void joinGrowth() {
    StarUpSource::provide(&YLCPManager::getInstance());
}
