// Fills the start-up slots of the emblem tower, of its auto-explore and of the gem tower.
#pragma once

void joinTowers();
