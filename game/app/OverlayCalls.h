#pragma once

#include <functional>
#include <string>

#include "game/app/Calls.h"
#include "game/app/Hold.h"
#include "game/app/ScreenAnimation.h"

namespace toolkit {
class PictureView;
}

namespace game {

class JSONElement;
namespace CommonData {
struct MenuData;
}

/// What the core and the requests need of the overlay: covers, dialogs, notices.
struct OverlayCalls {
    using Callback = std::function<void()>;  // may be empty

    /// Covers the screen in that manner, BLACK_FADE to BLACK_SHUTTER. Runs the callback when it is
    /// covered, at once if it is already.
    static inline void (*FrontScreenFadeIn)(ScreenAnimation::Type type, Callback onCovered) =
        [](ScreenAnimation::Type, Callback onCovered) {
            if (onCovered) onCovered();
        };
    /// Uncovers it in the manner in which it was covered.
    static inline void (*FrontScreenFadeOut)(Callback onUncovered) = [](Callback onUncovered) {
        if (onUncovered) onUncovered();
    };
    /// Covered, or about to be.
    static inline bool (*IsFrontFadeIn)() = [] { return false; };
    static inline bool (*FrontFadeAnimPlaying)() = [] { return false; };
    /// A dialog, the live scores or a cover lie over the scene, or fingers don't reach it.
    static inline bool (*IsSceneBusy)() = [] { return false; };

    using InformationCall = void (*)(const std::string& strTitle, const std::string& strComment,
                                     std::function<void(int)> closeCallback, bool bAutoScreenFade);
    /// The common dialog with one button; `closeCallback` gets the number of the pressed one. The
    /// front screen doesn't hide it. Without dialogs the text goes to the log. Errors that somebody
    /// must read go through ErrorDialog.
    static InformationCall ShowInformation;
    /// The same in the style of the board-panel event, for its batting scene.
    static inline InformationCall ShowYakyuBanInformation = nullptr;
    /// Whether that dialog is open, for whomever. A second text would take the place of the first.
    static inline bool (*IsInformationShown)() = [] { return false; };
    /// Set after ShowInformation: called once when that text goes without its close callback,
    /// because the view closes or another text takes its place.
    static inline void (*SetInformationDropCallback)(Callback onDropped) = [](Callback) {};
    /// Takes away what lies over the scenes: the open one is left, or a visit begins or ends.
    static inline void (*Clear)() = [] {};

    /// Shows the sign that an answer is awaited. Several may wait at a time: the last hold takes it
    /// away. While the player is asked something it makes way.
    static inline Hold (*HoldConnecting)() = [] { return Hold(nullptr); };

    static inline void (*SetupFooter)(const CommonData::MenuData& badges) =
        [](const CommonData::MenuData&) {};
    static inline void (*SetIsAnniversary)(bool anniversary) = [](bool) {};
    /// The boot parameter "tutorials".
    static inline void (*SetTutorials)(const JSONElement& tutorials) = [](const JSONElement&) {};

    // Textures from the bundles

    /// Scales a widget so that it covers the screen.
    static inline void (*FitTexture)(const Ref<PictureView>& widget) = [](const Ref<PictureView>&) {
    };
    /// Fetches that of the common atlas, unless it is there.
    static inline void (*SetTexture)() = [] {};
    static inline void (*SetTeamLogoTexture)() = [] {};

    /// The card viewer with the boot parameters. It reports the scene ready.
    static inline void (*ShowCardViewer)(const JSONElement& param) = nullptr;
};

}  // namespace game
