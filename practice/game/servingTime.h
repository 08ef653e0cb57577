// How long the practice server has worked on this thread, which it shares with a client whose own work is measured.
// All of it is processor time, which other programs don't lengthen.
#pragma once

namespace servingTime {

double threadSeconds(); // the thread's whole work
double seconds();       // the server's share in it

class Span {
public:
    Span() : began(threadSeconds()) {}
    ~Span();
    Span(const Span&) = delete;

private:
    double began;
};

} // namespace servingTime
