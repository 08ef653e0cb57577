// The MD5 digest, for a peer that asks for it. It protects nothing.
#pragma once

#include <string>

std::string md5Hex(std::string_view text); // 32 lowercase hexadecimal digits
