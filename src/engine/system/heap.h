// Fits the program's heap to pictures of several megabytes that come and go.
#pragma once

namespace heap {

// First thing in `main`. The memory stays with the program from then on, in pages of 2 MB where the system has them:
// to map it anew for each picture, 4 KB at a time, takes longer than to decode the picture.
void prepare();

} // namespace heap
