#pragma once

#include <rapidjson/fwd.h>

#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <random>
#include <string>
#include <string_view>

#include "host/HostSettings.h"
#include "host/SampleServer.h"

namespace host {

/// The sample game server's answers: server/ajax/<module>/<action>.json in the samples folder. The
/// lines of <action>.rule beside it change replies with each request (see ReplyRule); what they
/// changed lasts until the program ends.
///
/// Where screens share a request, a boot document may have answers of its own, in
/// server/<document>/ajax.
class SampleReplies {
public:
    explicit SampleReplies(std::filesystem::path samples, HostSettings settings = {},
                           unsigned seed = 1);
    ~SampleReplies();

    /// A boot document was opened.
    void SetDocument(const std::string& name);

    /// The text of the reply to a request like "/ajax/item/use", without any network. Throws
    /// std::runtime_error that names the file when there is none, or a mistake in it.
    std::string Ask(const std::string& path, const std::string& arguments = "{}");

    /// The same for the sample server: a mistake is reported, and told to the view as an `error`.
    /// In any thread.
    SampleServer::Reply Answer(const SampleServer::Request& request);

    /// The mistakes in all replies and rules, each with its file.
    static std::vector<std::string> Check(const std::filesystem::path& samples);

private:
    std::filesystem::path FileOf(std::string_view action) const;
    std::filesystem::path RulesOf(std::string_view action) const;
    rapidjson::Document& Remember(const std::string& action);
    void ApplyRules(const std::string& action, const std::string& body);
    rapidjson::Document ReadArguments(const std::string& body);

    const std::filesystem::path m_samples;
    const HostSettings m_settings;
    std::mutex m_lock;                                                      // guards what follows
    std::map<std::string, std::unique_ptr<rapidjson::Document>> m_changed;  // by file
    std::string m_document;
    std::mt19937 m_chance;
};

}  // namespace host
