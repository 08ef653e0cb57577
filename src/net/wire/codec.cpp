/*
 * Walks a value along its type description and turns it into bytes with `Encoder` or fills it from
 * bytes with `Decoder`. Both switch on the kind of a value and come back to that switch for the
 * elements of lists and the fields of records. The two are not mirror images: bit fields are
 * unpacked when reading but add no bytes when writing, and only the decoder puts up with a record
 * that stops between two fields. A decoder serves one body, as it keeps its depth and the early
 * end as state.
 */
#include "net/wire/codec.h"

#include "core/log/SLOG.h"
#include "engine/system/console.h"
#include "net/wire/BitArray.h"

#include <cmath>
#include <stdexcept>

namespace {

constexpr int maxDepth = 32; // of records inside each other

// Unchecked: the caller must have chosen `T` by the kind of the value at this address.
template <class T>
const T& as(const char* address) {
    return *reinterpret_cast<const T*>(address);
}

template <class T>
T& as(char* address) {
    return *reinterpret_cast<T*>(address);
}

[[noreturn]] void failForFlag() {
    throw std::invalid_argument("a bool cannot travel: use Int8");
}

class Encoder {
public:
    explicit Encoder(CustomByteArray& out) : out(out) {}

    // The sized integers are all reached as `BaseInt`; the kind alone decides how many bytes go
    // out.
    [[gnu::always_inline]] void write(const char* value, const ValueType& type) {
        switch (type.kind) {
        case FieldKind::Int8: return out.writeByte(as<BaseInt>(value).value);
        case FieldKind::Int16: return out.writeShort(as<BaseInt>(value).value);
        case FieldKind::Int32: return out.writeInt(as<BaseInt>(value).value);
        case FieldKind::Int4:
        case FieldKind::Int2:
        case FieldKind::Int1: return;
        case FieldKind::Int: return out.writeInt(as<int>(value));
        case FieldKind::Unsigned: return out.writeInt(as<unsigned>(value));
        case FieldKind::Float:
        case FieldKind::Double: return writeReal(FieldView(value, type).number());
        case FieldKind::Bool: failForFlag();
        case FieldKind::String: return out.writeUTF(as<std::string>(value));
        case FieldKind::Text: return writeText(as<Text>(value));
        case FieldKind::List: return writeList(value, *type.list);
        case FieldKind::Record: return writeRecord(value, type.record());
        }
    }

private:
    // Float and double both travel as a single float. NaN goes out as 0, because `single` then
    // keeps its initial value.
    void writeReal(double number) {
        float single = 0;
        if (!std::isnan(number))
            FieldRef::of(single).setNumber(number);
        out.writeFloat(single);
    }

    // A text that is not set travels as one space, which keeps it apart from an empty one.
    void writeText(const Text& text) { out.writeUTF(text.isSet() ? std::string_view(text) : " "); }

    void writeList(const char* value, const ListType& list) {
        const auto [first, count, isSet] = list.contents(value);
        // A list that is not set adds nothing, not even a count. One that is set but empty adds
        // the count 0.
        if (!isSet)
            return;
        if (count > UINT16_MAX)
            throw std::range_error("a list has more than 65,535 elements");
        out.writeShort(static_cast<std::uint32_t>(count));

        const ValueType& type = *list.element;
        // The record type is looked up once for the whole list, and not at all for an empty one.
        const RecordType* record = count > 0 && type.kind == FieldKind::Record ? &type.record() : nullptr;
        for (std::size_t index = 0; index < count; ++index) {
            const char* element = static_cast<const char*>(first) + index * type.size;
            if (record)
                writeRecord(element, *record);
            else
                write(element, type);
        }
    }

    void writeRecord(const char* record, const RecordType& type) {
        for (const Field& field : type.fields)
            write(record + field.offset, *field.type);
    }

    CustomByteArray& out;
};

class Decoder {
public:
    explicit Decoder(CustomByteArray& in) : in(in) {}

    [[gnu::always_inline]] void read(char* value, const ValueType& type) {
        switch (type.kind) {
        case FieldKind::Int8: as<BaseInt>(value).value = in.readByte(); break;
        case FieldKind::Int16: as<BaseInt>(value).value = in.readShort(); break;
        case FieldKind::Int32: as<BaseInt>(value).value = in.readInt(); break;
        // `readRecord` unpacks bit fields itself, so one gets here only as a bare value or as the
        // element of a list, where there is no shared byte to take it from.
        case FieldKind::Int4:
        case FieldKind::Int2:
        case FieldKind::Int1: throw std::invalid_argument("bit fields travel only as fields of a record");
        case FieldKind::Int: as<int>(value) = in.readInt(); break;
        case FieldKind::Unsigned: as<unsigned>(value) = in.readUnsignedInt(); break;
        case FieldKind::Float: as<float>(value) = in.readFloat(); break;
        // Four bytes, as `writeReal` sends them, widened to the double.
        case FieldKind::Double: as<double>(value) = in.readFloat(); break;
        case FieldKind::Bool: failForFlag();
        case FieldKind::String: as<std::string>(value) = in.readUTF(); break;
        case FieldKind::Text: as<Text>(value).set(in.readUTF()); break;
        case FieldKind::List: readList(value, *type.list); break;
        case FieldKind::Record: readRecord(value, type.record()); break;
        }
    }

    // Set by a record at any depth, and it stays set for the rest of the body.
    bool endedEarly = false;

private:
    // 0 for a kind that is no bit field.
    static unsigned bitsOf(FieldKind kind) {
        return kind == FieldKind::Int4 ? Int4::size : kind == FieldKind::Int2 ? Int2::size : kind == FieldKind::Int1;
    }

    // Neighbouring bit fields share a byte, which `shared` holds between the rounds of the loop.
    // The depth also counts records that lie in lists. It is not lowered after a throw, which ends
    // the use of this decoder.
    void readRecord(char* record, const RecordType& type) {
        if (++depth > maxDepth)
            throw std::range_error("records lie too deep inside each other");
        std::optional<BitArray> shared;
        for (const Field& field : type.fields) {
            const unsigned bits = bitsOf(field.type->kind);
            // An ordinary field ends the shared byte, and so does a bit field that no longer fits.
            // With fields of 4, 2 and 4 bits the first two share a byte; 2 bits are left, so the
            // third starts a new one.
            if (shared && (bits == 0 || !shared->hasRoomFor(bits)))
                shared.reset();
            // While a byte is shared, its remaining bits can still fill fields although the body
            // has no more bytes. The loop is left by `break`, so that the depth is lowered below.
            if (!shared && in.bytesAvailable() == 0) {
                endedEarly = true;
                break;
            }
            if (bits == 0) {
                read(record + field.offset, *field.type);
                continue;
            }
            if (!shared)
                shared.emplace(in.readUnsignedByte());
            as<BaseInt>(record + field.offset).value = static_cast<int>(shared->getBits(bits));
        }
        --depth;
    }

    void readList(char* value, const ListType& list) {
        const std::size_t count = in.readUnsignedShort();
        const ValueType& type = *list.element;
        const RecordType* record = count > 0 && type.kind == FieldKind::Record ? &type.record() : nullptr;
        const bool takesBytes = !record || !record->fields.empty();
        // Refused before `reset` makes room for the elements: a count of 40,000 with 100 bytes
        // left throws here. Elements without fields take no bytes, so the bytes left say nothing
        // about their count.
        if (takesBytes && count > in.bytesAvailable())
            failForCount();

        // The server may send each Int16 as a record of its own: its size, then its value, four bytes each.
        const bool spelledOut = type.kind == FieldKind::Int16 && in.bytesAvailable() == count * 8;
        char* element = static_cast<char*>(list.reset(value, count));
        for (std::size_t index = 0; index < count; ++index, element += type.size) {
            // Elements may take more than a byte each, so the check above is not enough. Without
            // this one, missing records would pass as records that ended early.
            if (takesBytes && in.bytesAvailable() == 0)
                failForCount();
            if (record) {
                readRecord(element, *record);
            } else if (spelledOut) {
                // The size is read only to get past it.
                in.readInt();
                as<BaseInt>(element).value = in.readInt();
            } else {
                read(element, type);
            }
        }
    }

    [[noreturn]] static void failForCount() { throw std::range_error("a list counts more than the body holds"); }

    CustomByteArray& in;
    int depth = 0;
};

} // namespace

CustomByteArray packageData(FieldView value) {
    CustomByteArray body;
    Encoder(body).write(static_cast<const char*>(value.address()), value.type());
    return body;
}

void mappingObject(FieldRef record, CustomByteArray& body) {
    Decoder decoder(body);
    // A throw goes on to the caller without the warning below, and what was read until then stays
    // in the record.
    decoder.read(static_cast<char*>(record.address()), record.type());
    if (!decoder.endedEarly)
        return;
    console::write("[WARNING] 消息数据欠缺");
    SLOG::ERROR("a body is shorter than its " +
                (record.kind() == FieldKind::Record ? "record " + record.type().record().name : "value"));
}
