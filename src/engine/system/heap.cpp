#include "engine/system/heap.h"

#include <cstdint>
#include <cstdlib>

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>
#endif

void heap::prepare() {
#ifdef __GLIBC__
    constexpr int mebibyte = 1 << 20, reserved = 256 * mebibyte;
    mallopt(M_ARENA_MAX, 1); // of all threads
    mallopt(M_MMAP_THRESHOLD, 32 * mebibyte);
    mallopt(M_TRIM_THRESHOLD, 2 * reserved);
    mallopt(M_TOP_PAD, reserved);

    // The first block makes the heap grow by all that is reserved. Only what is used of it counts as memory.
    const auto end = [] { return reinterpret_cast<std::uintptr_t>(sbrk(0)); };
    const std::uintptr_t page = sysconf(_SC_PAGESIZE), before = (end() + page - 1) / page * page;
    void* volatile block = std::malloc(mebibyte);
    std::free(block);
    if (end() > before)
        madvise(reinterpret_cast<void*>(before), end() - before, MADV_HUGEPAGE);
#endif
}
