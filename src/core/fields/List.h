// A record's list: a std::vector that can also be unset, and is then sent as nothing, not even a count.
// It starts set and empty unless it is declared as `List<int> ids = List<int>::unset();`.
#pragma once

#include <vector>

template <class T>
class List : public std::vector<T> {
public:
    using std::vector<T>::vector;
    List() = default;
    List(std::vector<T> elements) : std::vector<T>(std::move(elements)) {}

    static List unset() {
        List list;
        list.given = false;
        return list;
    }

    bool isSet() const { return given || !this->empty(); }

    void reset(std::size_t count) {
        this->clear();
        this->resize(count);
        given = true;
    }

private:
    bool given = true;
};
