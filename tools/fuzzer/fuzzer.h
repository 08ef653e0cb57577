// What a file in readers/ gives the fuzzer, and what it may ask of it. Each such file becomes a program of its own.
#pragma once

#include "engine/base/Bytes.h"
#include "engine/base/Owner.h"

#include <string>

class DisplayObject;

// Called once: makes ready what the reader needs, and gives sound inputs to start from.
std::vector<Bytes> prepare();

// Reads the input as the client would. An exception is a refusal, and no finding.
void readInput(ByteView input);

// The pack's files whose names end so and, if `holding` is given, that hold this text.
std::vector<Bytes> packFiles(std::string_view ending, std::string_view holding = {});
std::vector<Bytes> texts(std::initializer_list<std::string_view> all);

// Starts the client's engine, and then the reader. The program runs in a folder that holds the pack, or a link to it.
std::vector<Bytes> soundInputs();

// Puts it on the stage, has a frame drawn without a graphics card, and disposes it.
void showForAFrame(const Ref<DisplayObject>& object);
