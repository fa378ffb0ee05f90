#pragma once

#include <deque>
#include <functional>
#include <memory>
#include <string>

#include "game/app/OverlayCalls.h"

namespace game {

/// Tells the player of an error in a common dialog and makes sure that whoever waits for the end
/// hears of it once, in a later frame. It waits while the dialog is open for somebody else. It also
/// ends when another question takes the dialog's place, or when nothing can show it.
class ErrorDialog : public Service {
public:
    enum class End {
        Closed,      // go on
        ViewClosed,  // the player is back in the host application: only clear up
    };
    using Callback = std::function<void(End)>;

    static constexpr const char* UsualTitle = "エラーが発生しました";

    static void Show(std::string strTitle, std::string strComment, Callback onEnd,
                     OverlayCalls::InformationCall show = OverlayCalls::ShowInformation);
    /// When a visit ends or begins: ends all of them, at once.
    static void CloseView();

    ErrorDialog();

private:
    struct Error {
        std::string strTitle, strComment;
        Callback onEnd;
        OverlayCalls::InformationCall show;
        std::shared_ptr<bool> closed;  // none until it is shown
    };

    void Step();

    std::deque<Error> m_errors;  // the first is shown, or next
};

}  // namespace game
