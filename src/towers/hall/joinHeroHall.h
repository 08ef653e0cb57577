// Enters the hero hall into the start-up and into the requests after a reconnection.
#pragma once

void joinHeroHall();
