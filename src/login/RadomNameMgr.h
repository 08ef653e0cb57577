// Makes up nicknames: four in five from parts, the others whole from a list. A name may come twice, and may be empty.
// The first `getInstance` reads both tables; the one instance lives for the run.
#pragma once

#include <map>
#include <string>
#include <vector>

struct RadomName {
    int id = 0;
    std::string male, female;
};

struct RandName {
    std::string getContent() const; // any one candidate; empty when there is none

    int id = 0;
    std::string type; // a part and a gender: "_firstMale"
    std::vector<std::string> content;
};

class RadomNameMgr {
public:
    static RadomNameMgr& getInstance();

    std::string getRamdomName() const;
    std::string getRandName() const; // always from parts

private:
    RadomNameMgr();

    std::string drawPart(const std::string& type) const;

    std::vector<RadomName> wholeNames;
    std::map<std::string, RandName> parts;
};
