// In the fuzzer's place for ./check: the reader must take each sound input without an exception.
#include "fuzzer.h"

int main() {
    for (const Bytes& input : soundInputs())
        readInput(input);
}
