/*
 * Runs a game server and an image server over one clock and the same sample files. The game server
 * takes paths below /img/ from the images that also serve the image server, and the rest from the
 * replies. A fault is looked up once by name and then handed to the server that its path belongs
 * to.
 */
#include "host/SampleServers.h"

#include "engine/core/Resources.h"

namespace host {

namespace {

constexpr int ImagePort = 8081;

}  // namespace

SampleServers::SampleServers(const std::filesystem::path& samples, const HostSettings& settings)
    : m_replies(samples, settings, &clock),
      m_images(samples, engine::Resources::Folder()),
      m_game(
          [this](const auto& request) {
              // It has pictures of its own: those of tickets.
              return request.path.starts_with("/img/") ? m_images.Answer(request)
                                                       : m_replies.Answer(request);
          },
          clock),
      m_image([this](const auto& request) { return m_images.Answer(request); }, clock, ImagePort) {}

HostSettings SampleServers::Complete(HostSettings settings) const {
    if (settings.gameServer.empty()) settings.gameServer = m_game.BaseUrl();
    if (settings.imageServer.empty()) settings.imageServer = m_image.BaseUrl();
    return settings;
}

void SampleServers::SetFault(const std::string& name, const std::string& path) {
    const Fault fault = Fault::Named(name, path);
    const bool isForBoth = fault.kind == Fault::Kind::None || fault.kind == Fault::Kind::Narrow;
    // Without a path the last line reaches only the game server, so the image server gets its
    // share here.
    if (path.empty() && isForBoth) m_image.Set(fault);
    // Once set it stays set: a later "none" doesn't bring the mistakes back.
    m_hasLied |= fault.kind == Fault::Kind::Spoilt && fault.how != SpoiltReply::How::Listed;
    (path.empty() || path.starts_with("/ajax") ? m_game : m_image).Set(fault);
}

std::string SampleServers::TakeMistake() {
    const std::string mistake = m_replies.TakeMistake();
    return m_hasLied ? "" : mistake;
}

}  // namespace host
