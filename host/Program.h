#pragma once

#include <memory>
#include <string>

#include "engine/core/Ref.h"
#include "engine/core/World.h"
#include "host/BootDocuments.h"
#include "host/CallLog.h"
#include "host/DataFolder.h"
#include "host/HostApplication.h"
#include "host/HostScreen.h"
#include "host/Options.h"
#include "host/SampleServers.h"
#include "host/Window.h"

namespace host {

/// The game view on this machine, with everything that surrounds it on a phone.
class Program {
public:
    explicit Program(Options options);
    ~Program();

    /// Until the window closes or the script ends. Throws std::runtime_error that says in one line
    /// what went wrong, such as a step that didn't hold.
    void Run();

private:
    static constexpr int LongestAnswer = 10'000;  // milliseconds, without a window
    static constexpr int FramesForPicture = 4;    // some texts are complete only then

    void ConnectScreen();
    void Follow(const std::string& closingDocument);
    const std::string& Page() const { return m_host.WebView().empty() ? m_news : m_host.WebView(); }
    void ClosePage();
    void GoBack();
    bool IsInTutorial() const;
    void EndTutorial(float seconds);
    void LeaveTutorial();
    float FrameLength() const;  // in seconds
    void Frame(float seconds);
    void Open(const std::string& name);
    std::string Fill(const BootDocuments::Document& document);
    void TakePicture(const std::string& file);

    const Options m_options;
    const BootDocuments m_documents;
    const DataFolder m_data;
    const HostSettings m_settings;
    SampleServers m_servers;
    std::unique_ptr<CallLog> m_log;  // none unless it is asked for
    engine::World m_world;
    HostApplication m_host;
    std::unique_ptr<Window> m_window;  // none when headless
    engine::Ref<HostScreen> m_screen;  // none when the content folder has no template for it
    std::string m_news;                // a page that the application shows once the view has closed
    std::string m_next;                // a boot document that it opens then
    float m_untilNext = 0;             // seconds
    bool m_isOpening = false;          // the view has a document, and hasn't yet opened its screen
    bool m_isChosen = false;           // in the launcher, or as an argument
    float m_sinceHomerun = 0;          // seconds, in the tutorial
    float m_sleep = 0;                 // the same: so long the phone sleeps before its next frame
};

}  // namespace host
