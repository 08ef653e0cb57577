// A record's text: a std::string that also knows whether it was ever given. An unset text reads as empty,
// but it is sent as one blank.
#pragma once

#include <string>
#include <string_view>

class Text : public std::string {
public:
    Text() = default;
    Text(const char* text) : std::string(text), given(true) {}
    Text(std::string_view text) : std::string(text), given(true) {}
    Text(std::string text) : std::string(std::move(text)), given(true) {}

    bool isSet() const { return given || !empty(); }

    void set(std::string_view text) {
        assign(text);
        given = true;
    }

private:
    bool given = false;
};
