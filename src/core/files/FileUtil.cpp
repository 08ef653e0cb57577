#include "core/files/FileUtil.h"

#include "engine/data/charset.h"
#include "engine/files/files.h"
#include "engine/system/Desktop.h"

#include <algorithm>
#include <filesystem>

namespace {

constexpr char separator = std::filesystem::path::preferred_separator;

} // namespace

Bytes FileUtil::readToByteArray(const std::string& path) {
    return path.empty() ? Bytes() : files::read(path);
}

std::optional<std::string> FileUtil::readToString(const std::string& path, const std::string& charset) {
    if (!files::isFile(path))
        return std::nullopt;
    return charset::decode(files::read(path), charset);
}

void FileUtil::quietSave(ByteView data, const std::string& path) {
    files::write(path, data);
}

void FileUtil::quietSaveString(std::string_view text, const std::string& charSet, const std::string& path) {
    quietSave(charset::encode(text, charSet), path);
}

void FileUtil::saveTo(Bytes data, std::string_view mimeType) {
    const std::string extension = mimeType.empty() ? "" : "." + std::string(mimeType);
    const auto save = [data = std::move(data), extension](const std::string& target) {
        quietSave(data, target + extension);
    };
    Desktop::getInstance().askWhereToSave("save to... ", {nullptr, save});
}

void FileUtil::saveString(std::string_view text, const std::string& charSet, std::string_view mimeType) {
    saveTo(charset::encode(text, charSet), mimeType);
}

void FileUtil::delFile(const std::string& path) {
    files::remove(path);
}

bool FileUtil::exist(const std::string& path) {
    return files::exists(path);
}

std::vector<std::string> FileUtil::listFilePath(const std::string& path) {
    return files::isFolder(path) ? files::listTree(path) : std::vector{path};
}

std::string FileUtil::parseFileType(std::string_view path) {
    const std::string name = parseFileName(path);
    const auto dot = name.rfind('.');
    return dot == name.npos ? "" : name.substr(dot + 1);
}

std::string FileUtil::parseFileName(std::string_view path) {
    const std::string formatted = formatPath(path);
    return formatted.substr(formatted.rfind(separator) + 1);
}

std::string FileUtil::formatPath(std::string_view path, bool lastSeparator) {
    std::string formatted(path);
    std::ranges::replace_if(
        formatted, [](char letter) { return letter == '/' || letter == '\\'; }, separator);
    if (formatted.ends_with(separator))
        formatted.pop_back();
    return lastSeparator ? formatted + separator : formatted;
}

std::string FileUtil::splicePath(std::initializer_list<std::string_view> parts) {
    std::string path;
    for (const std::string_view& part : parts) {
        if (&part != parts.begin())
            path += separator;
        path += part;
    }
    return path;
}
