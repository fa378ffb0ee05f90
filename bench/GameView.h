#pragma once

#include <string>
#include <vector>

#include "bench/Jobs.h"
#include "engine/core/World.h"
#include "engine/data/Date.h"
#include "engine/data/Random.h"
#include "engine/files/WebRequest.h"
#include "engine/graphics/PictureDecoder.h"
#include "engine/graphics/View.h"
#include "host/BootDocuments.h"
#include "host/DataFolder.h"
#include "host/HostApplication.h"
#include "host/SampleServers.h"

namespace bench {

/// The whole game view with its sample servers, frame by frame, and without the graphics driver.
class GameView {
public:
    /// The log, if any, is that of `gameview --log`.
    explicit GameView(host::CallLog* log = nullptr)
        : m_data({.headless = true}),
          m_settings(host::HostSettings::Load("samples")),
          m_servers("samples", m_settings),
          m_host(m_servers.Complete(m_settings), "samples", log) {
        engine::Date::SetClock([this] { return m_servers.clock.Date(); });
        engine::Random::Seed(1);
        engine::PictureDecoder::isAwaited = false;
        engine::WebRequest::SetPatience(
            10'000, [this](int exchanges) { return m_servers.AreBusy(exchanges); });
        m_host.Listen([this](const host::HostApplication::Call& call) {
            isOpen |= call.method == "openGameViewComplete" && call.Text(0) != "AssetBundleLoading";
            if (call.method == "closeGameViewComplete") {
                isOpen = false;
                isClosed = true;
            }
        });
        engine::World::Load("Root");
    }
    ~GameView() { engine::Date::SetClock(nullptr); }

    /// All screens, by the names of their boot documents.
    static std::vector<std::string> Screens() { return host::BootDocuments("samples").Screens(); }

    /// From the next frame on; isOpen tells when the player sees it.
    void Open(const std::string& screen) {
        isOpen = isClosed = false;
        const auto document = m_documents.Read(screen);
        m_servers.Replies().SetDocument(screen);
        m_host.Open(m_servers.Images().WithVersions(
            m_servers.Replies().Fill(document.text, document.file)));
    }
    /// As the step `fault` of a play script.
    void SetFault(const std::string& name, const std::string& path) {
        m_servers.SetFault(name, path);
    }
    /// Until the host is told so.
    void Close() {
        m_host.CloseWebView();
        m_host.Send("CloseGameView", "");
        for (int i = 0; i < LongestFrames && isOpen; ++i) Frame();
    }
    /// The processor's milliseconds.
    double Frame() {
        const double start = ProcessorMilliseconds();
        m_servers.clock.Set(engine::Time::RealNow());
        m_host.Deliver();
        m_world.Frame(1.0f / 30);
        for (const auto& camera : engine::World::FindAllType<engine::Camera>()) {
            if (!camera->Enabled()) continue;
            engine::View view(*camera);
            engine::World::Draw(view);
        }
        return ProcessorMilliseconds() - start;
    }

    static constexpr int LongestFrames = 3000;  // for a screen to open
    bool isOpen = false, isClosed = false;

private:
    const host::BootDocuments m_documents{"samples"};
    const host::DataFolder m_data;
    const host::HostSettings m_settings;
    host::SampleServers m_servers;
    engine::World m_world;
    host::HostApplication m_host;
};

}  // namespace bench
