// Reading and writing whole files at once, by native path, and small operations on paths.
// Nothing is kept; what cannot be read or written throws `FileError`.
#pragma once

#include "engine/base/Bytes.h"

#include <initializer_list>
#include <optional>
#include <string>

struct FileUtil {
    static Bytes readToByteArray(const std::string& path); // empty for an empty path

    // As UTF-8. Nothing when the path does not exist or is a folder.
    static std::optional<std::string> readToString(const std::string& path, const std::string& charset = "UTF-8");

    // Makes missing folders. A write that breaks off leaves the old file as it was.
    static void quietSave(ByteView data, const std::string& path);
    static void quietSaveString(std::string_view text, const std::string& charSet, const std::string& path);

    // Ask the user where to save; the type is appended as an extension.
    static void saveTo(Bytes data, std::string_view mimeType = {});
    static void saveString(std::string_view text, const std::string& charSet, std::string_view mimeType = "txt");

    static void delFile(const std::string& path);
    static bool exist(const std::string& path);
    static std::vector<std::string> listFilePath(const std::string& path); // all files below a folder, else itself

    static std::string parseFileType(std::string_view path); // the extension without its dot
    static std::string parseFileName(std::string_view path);
    static std::string formatPath(std::string_view path, bool lastSeparator = false);
    static std::string splicePath(std::initializer_list<std::string_view> parts);
};
