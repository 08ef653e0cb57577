// Reading the sample's source files. What is wrong with one is thrown, with the file's name, and ends the packer.
#pragma once

#include "engine/data/xml.h"

#include <string>
#include <vector>

// The files below a folder, relative to it, sorted. A missing folder has none.
std::vector<std::string> filesBelow(const std::string& folder);

pugi::xml_document readXml(const std::string& path);
Bytes xmlBytes(const pugi::xml_document& document);

// "a/b.xml" with ".ui" gives "a/b.ui".
std::string withEnding(const std::string& path, const char* ending);
