// Opens a screen with each member of the replies that it opens with missing, emptied or mistyped,
// and names the visits in which the player would look at a cover for ever. All screens, side by
// side:
//
//     ninja -C build/play bench_replies
//     build/play/bench_replies | xargs -P 8 -n 1 build/play/bench_replies
#include <cstdio>

#include "bench/GameView.h"
#include "engine/files/Files.h"
#include "game/ui/GUIOverlayManager.h"
#include "host/CallLog.h"
#include "host/PlayScript.h"
#include "host/Trial.h"

namespace {

constexpr int OpenFrames = 900;

/// A screen, a dialog or a page of the application: something that he can leave.
bool HasWay(const bench::GameView& view) {
    const auto& overlay = game::GUIOverlayManager::I();
    return view.isOpen || view.isClosed || (overlay && overlay->IsDialogOpen());
}

bool Opens(bench::GameView& view, const std::string& screen) {
    view.Open(screen);
    for (int i = 0; i < OpenFrames && !HasWay(view); ++i) view.Frame();
    const bool hasWay = HasWay(view);
    view.Close();
    return hasWay;
}

}  // namespace

int main(int count, char** values) {
    if (count == 1) {
        for (const std::string& name : bench::GameView::Screens())
            std::printf("%s\n", name.c_str());
        return 0;
    }
    const std::string screen = values[1];
    const auto file = std::filesystem::temp_directory_path() / ("bench-replies-" + screen);
    engine::Log::SetPrinted(engine::LogLevel::Exception);
    std::vector<std::string> faults;
    int lost = 0;
    {
        host::CallLog log(file);
        bench::GameView view(&log);
        Opens(view, screen);
        faults = host::Trial::FaultsFor(engine::Files::Read(file).value_or(""));
        engine::Files::Delete(file);
        for (const std::string& fault : faults) {
            const auto step = host::PlayScript::Parse("fault", fault).steps.front();
            view.SetFault(step.words[0], step.words[1]);
            if (!Opens(view, screen)) {
                ++lost;
                std::printf("%s: %s\n", screen.c_str(), fault.c_str());
            }
            view.SetFault("none", "");
        }
    }
    std::printf("%s: %d of %zu damaged replies have no way out\n", screen.c_str(), lost,
                faults.size());
    return lost > 0;
}
