#include "game/app/ErrorDialog.h"

namespace game {

namespace {

bool IsOpen() {
    return OverlayCalls::IsInformationOpen && OverlayCalls::IsInformationOpen();
}

}  // namespace

ErrorDialog::ErrorDialog() {
    World::At(Phase::Frame, [this] { Step(); });
}

void ErrorDialog::Show(std::string strTitle, std::string strComment, Callback onEnd,
                       OverlayCalls::InformationCall show) {
    World::Get<ErrorDialog>().m_errors.push_back(
        {std::move(strTitle), std::move(strComment), std::move(onEnd), show, nullptr});
}

void ErrorDialog::CloseView() {
    for (const Error& error : std::exchange(World::Get<ErrorDialog>().m_errors, {})) {
        Guarded(nullptr, "an error dialog", [&] { error.onEnd(End::ViewClosed); });
    }
}

void ErrorDialog::Step() {
    if (m_errors.empty()) return;
    Error& first = m_errors.front();
    if (!first.closed) {
        if (IsOpen()) return;
        first.closed = std::make_shared<bool>(false);
        first.show(
            first.strTitle, first.strComment, [closed = first.closed](int) { *closed = true; },
            true);
    } else if (HasEnded(first)) {
        const Error ended = std::move(first);
        m_errors.pop_front();
        Guarded(nullptr, "an error dialog", [&] { ended.onEnd(End::Closed); });
    }
}

bool ErrorDialog::HasEnded(const Error& error) {
    const bool isForgotten = error.closed.use_count() == 1;  // the dialog got another callback
    const bool isHidden = OverlayCalls::IsInformationOpen && !OverlayCalls::IsInformationOpen();
    return *error.closed || isForgotten || isHidden;
}

}  // namespace game
