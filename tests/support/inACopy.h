// Runs the work in a copy of the whole process, which then ends, and returns what it told. None when the copy has
// failed, as it does where the work gives up the link: it shares the sockets with this process.
#pragma once

#include <functional>
#include <optional>
#include <string>

std::optional<std::string> inACopy(const std::function<std::string()>& work);
