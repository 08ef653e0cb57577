#include "description/Node.h"

#include "description/formula.h"

const std::string& Node::required(const std::string& name) const {
    if (!has(name))
        fail("needs the attribute " + name);
    return attributes.at(name);
}

std::string Node::text(const std::string& name, const std::string& fallback) const {
    return has(name) ? attributes.at(name) : fallback;
}

double Node::number(const std::string& name, double fallback) const {
    return has(name) ? blame([&] { return evaluate(attributes.at(name)); }) : fallback;
}

Hash Node::hash() const {
    Hash sum = hashOf(tag);
    for (const auto& [name, value] : attributes)
        sum = hashOf(value, hashOf(name, sum));
    for (const auto& child : children)
        sum = hashOf(std::to_string(child.hash()), sum);
    return sum;
}

void Node::fail(const std::string& fault) const {
    throw Mistake(place + ": <" + tag + "> " + fault);
}
