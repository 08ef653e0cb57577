// Makes sound from voices, which play notes, and sweeps, which glide or hiss.
// Free functions without state.
#pragma once

#include "description/Node.h"

constexpr int sampleRate = 44100;

// One channel, with its loudest moment at the sound's volume.
std::vector<float> synthesise(const Node& sound);
