// What a player sees on a screen, for tests of whether something stays as it was.
#pragma once

#include <set>
#include <string>

class DisplayObject;

// Each text and picture after the names of its control and of those around it. Of a clock or a countdown only the form
// counts. What is clipped away isn't seen.
using Sights = std::set<std::string>;

enum class Places { ignored, told }; // told: where each thing in a list lies, so that a scrolled one looks different

Sights sightsOn(const DisplayObject& root, Places places = Places::ignored);
Sights unlike(const Sights& one, const Sights& other); // what is in one alone
