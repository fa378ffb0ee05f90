/*
 * Keeps errors in a queue and shows them one after another. Closing a dialog merely sets a flag
 * shared with its callbacks; a later step sees it, removes the error and tells whoever waits.
 */
#include "game/app/ErrorDialog.h"

#include "game/app/BrokenOffPlays.h"

namespace game {

ErrorDialog::ErrorDialog() {
    World::At(Phase::Frame, [this] { Step(); });
}

void ErrorDialog::Show(std::string strTitle, std::string strComment, Callback onEnd,
                       OverlayCalls::InformationCall show) {
    World::Get<BrokenOffPlays>().CountFailure();
    World::Get<ErrorDialog>().m_errors.push_back(
        {std::move(strTitle), std::move(strComment), std::move(onEnd), show, nullptr});
}

void ErrorDialog::CloseView() {
    // The queue is emptied first, so an error that a callback shows anew isn't ended along with
    // the old ones.
    for (const Error& error : std::exchange(World::Get<ErrorDialog>().m_errors, {})) {
        Guarded(nullptr, "an error dialog", [&] { error.onEnd(End::ViewClosed); });
    }
}

void ErrorDialog::Step() {
    if (m_errors.empty()) return;
    Error& first = m_errors.front();
    if (!first.closed) {
        if (OverlayCalls::IsInformationShown()) return;
        const auto closed = first.closed = std::make_shared<bool>(false);
        first.show(
            first.strTitle, first.strComment, [closed](int) { *closed = true; }, true);
        // Another question that takes the dialog's place counts as closing, or the queue would
        // wait forever.
        OverlayCalls::SetInformationDropCallback([closed] { *closed = true; });
    } else if (*first.closed) {
        // Taken out before the callback runs, which may change the queue itself.
        const Error ended = std::move(first);
        m_errors.pop_front();
        Guarded(nullptr, "an error dialog", [&] { ended.onEnd(End::Closed); });
    }
}

}  // namespace game
