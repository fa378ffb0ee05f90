#pragma once

#include <filesystem>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

#include "host/HostSettings.h"
#include "host/SampleServer.h"

struct lua_State;

namespace host {

class GameClock;
class Lua;

/// The sample game server's answers: server/ajax/<module>/<action>.json in the samples folder, with
/// Lua for what changes. server/README.md there tells how to write one.
///
///     SampleReplies replies("samples");
///     replies.SetDocument("BATTING_BOSS_2016");
///     const std::string text = replies.Ask("/ajax/item/use", R"({"id": 1})");
class SampleReplies {
public:
    /// Without a clock the time of day stands still.
    explicit SampleReplies(std::filesystem::path samples, HostSettings settings = {},
                           const GameClock* clock = nullptr);
    ~SampleReplies();

    /// A boot document was opened: files in server/<document>/ take the place of others.
    void SetDocument(const std::string& name);

    /// The text of the reply to a request like "/ajax/item/use", without any network. Throws
    /// std::runtime_error that names file and line when there is none, or a mistake in it, and when
    /// the arguments aren't those that its script shows.
    std::string Ask(const std::string& path, const std::string& arguments = "{}");

    /// The same for the sample server: a mistake is reported, and told to the view as an `error`.
    /// In any thread.
    SampleServer::Reply Answer(const SampleServer::Request& request);
    /// The first mistake that it has reported since the last time; empty: none.
    std::string TakeMistake();

    /// A boot document's text with the values of its expressions. Throws like Ask, but leaves alone
    /// what is no JSON.
    std::string Fill(const std::string& document, const std::string& file);

    /// The mistakes in all replies, scripts, player records and boot documents, each with its file.
    static std::vector<std::string> Check(const std::filesystem::path& samples);

private:
    std::string Evaluate(const std::string& document, const std::string& file);
    std::filesystem::path Find(std::string_view name) const;  // below server/; empty: none
    Lua& Start();
    void PushHost(lua_State* lua);
    std::string Decrypt(const std::string& arguments) const;
    void CheckArguments(std::string_view action, const std::string& arguments) const;
    std::string SampleArguments(const std::string& path) const;

    const std::filesystem::path m_samples;
    const HostSettings m_settings;
    const GameClock* const m_clock;
    std::mutex m_lock;           // guards what follows
    std::unique_ptr<Lua> m_lua;  // none until the first question
    std::string m_document;
    std::string m_mistake;
};

}  // namespace host
