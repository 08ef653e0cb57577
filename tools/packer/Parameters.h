// The named values that a layout's fragments and repeats hand down, and the "${...}" notation that uses them.
// A plain value, copied for each level.
#pragma once

#include <map>
#include <string>

class Parameters {
public:
    void set(const std::string& name, std::string value) { values[name] = std::move(value); }
    const std::string& get(std::string_view name) const; // throws for an unknown name

    // Replaces each "${name}" by its text and each "${sum}" (numbers, names, + - * / and brackets) by its result.
    std::string fill(std::string_view text) const;

private:
    std::map<std::string, std::string, std::less<>> values;
};
