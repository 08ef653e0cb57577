#include "engine/base/Payload.h"

#include "engine/base/numbers.h"

// Reads only the two integer types; a double, a flag or a text gives the fallback. An unsigned
// number beyond the range of int wraps: 4294967295 gives -1.
int Payload::toInt(int otherwise) const {
    if (const auto* number = find<int>())
        return *number;
    if (const auto* number = find<unsigned>())
        return static_cast<int>(*number);
    return otherwise;
}

// A record of another type gives the same empty text as an empty payload.
std::string Payload::toText() const {
    if (const auto* text = find<std::string>())
        return *text;
    if (const auto* flag = find<bool>())
        return *flag ? "true" : "false";
    if (const auto* number = find<int>())
        return std::to_string(*number);
    if (const auto* number = find<unsigned>())
        return std::to_string(*number);
    if (const auto* number = find<double>())
        return numberText(*number);
    return {};
}
