/*
 * Packs and unpacks whole zlib streams in memory. Packing reserves room for the worst case and
 * cuts the result to size; unpacking goes piece by piece and gives up once the limit is passed.
 */
#include "engine/data/compression.h"

#include <limits>
#include <new>

#include <zlib.h>

namespace compression {

Bytes deflate(ByteView bytes) {
    uLongf size = compressBound(bytes.size());
    Bytes stream(size);
    if (compress(stream.data(), &size, bytes.data(), bytes.size()) != Z_OK)
        throw std::bad_alloc();
    stream.resize(size);
    return stream;
}

std::optional<Bytes> inflate(ByteView stream, std::size_t limit) {
    z_stream state{};
    if (stream.size() > std::numeric_limits<uInt>::max() || inflateInit(&state) != Z_OK)
        return std::nullopt;
    const std::unique_ptr<z_stream, int (*)(z_stream*)> ending(&state, inflateEnd);
    state.next_in = const_cast<Bytef*>(stream.data()); // which zlib only reads
    state.avail_in = static_cast<uInt>(stream.size());

    Bytes bytes;
    std::uint8_t piece[32 * 1024];
    for (int status = Z_OK; status != Z_STREAM_END;) {
        state.next_out = piece;
        state.avail_out = sizeof piece;
        // A stream that ends early makes no more progress here, which zlib reports as an error, so
        // the loop cannot run forever.
        status = ::inflate(&state, Z_NO_FLUSH);
        const std::size_t count = sizeof piece - state.avail_out;
        // The bytes kept so far never exceed the limit, so the subtraction cannot wrap: with a
        // limit of 40000, 7232 are left after a full first piece.
        if ((status != Z_OK && status != Z_STREAM_END) || count > limit - bytes.size())
            return std::nullopt;
        bytes.insert(bytes.end(), piece, piece + count);
    }
    return bytes;
}

} // namespace compression
