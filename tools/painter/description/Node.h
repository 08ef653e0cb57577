// One element of a description, with the place where it was written.
// A plain value that owns its children.
#pragma once

#include "description/words.h"

#include <map>
#include <stdexcept>

// A mistake in a description; its text begins with the file and the line.
struct Mistake : std::runtime_error {
    using runtime_error::runtime_error;
};

using Attributes = std::map<std::string, std::string>;

struct Node {
    std::string tag;
    Attributes attributes;
    std::vector<Node> children;
    std::string place;

    bool has(const std::string& name) const { return attributes.contains(name); }
    const std::string& required(const std::string& name) const;
    std::string text(const std::string& name, const std::string& fallback = "") const;
    double number(const std::string& name, double fallback) const;

    // Of what the element says, wherever it stands.
    Hash hash() const;

    [[noreturn]] void fail(const std::string& fault) const;

    // Runs the work and gives this element's place to an error that has none yet.
    auto blame(const auto& work) const {
        try {
            return work();
        } catch (const Mistake&) {
            throw;
        } catch (const std::exception& error) {
            fail(error.what());
        }
    }
};
