// The stand-in HTTP services, on loopback, answered by threads that end with this object. Every operation may be
// called while they run.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

struct WebRequestSeen {
    std::string path;
    std::map<std::string, std::string> query; // decoded
};

class WebServices {
public:
    static constexpr const char* pointerPath = "/client_res_version";
    static constexpr const char* versionPath = "/client_version_check";
    static constexpr const char* storePath = "/store/"; // followed by a file's path in the store folder
    static constexpr const char* listServerPath = "/tarnwell_status/";
    static constexpr const char* serverListPath = "/tarnwell_status/servers/";
    static constexpr const char* stepLogPath = "/write_link_log";

    WebServices(std::string storeFolder, std::string serverListJson, int port = 0); // 0: any free one
    ~WebServices();

    std::string address(std::string_view path = "/") const;
    void setStoreFolder(std::string folder);

    // In the order of their arrival.
    std::vector<WebRequestSeen> requests(std::string_view pathStart = "") const;

    void failOnce(const std::string& path, int status = 500);
    void cutOnce(const std::string& path); // announces the whole body, sends half of it and hangs up
    void stall(const std::string& path);   // requests get no byte until `restore`
    void replace(const std::string& path, std::string body, int status = 200);
    void restore(const std::string& path); // takes all of these back

private:
    struct Server;
    std::unique_ptr<Server> server;
};
