#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/data/JSONDeserializer.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game {

/// A short explanation in pages. The server may name one by its id alone; its pages are then
/// fetched when it is to be shown.
struct TutorialData : DataModelBase {
    enum class Status : int { VALID = 0, NOT_INITIALIZED, BROKEN };

    struct TutorialMessageData {
        std::string TutorialTitle;
        std::string TutorialText;
        Vec3 ArrowPosition{0};
        Quat ArrowRotate{1, 0, 0, 0};
        // What the arrow points at, and the camera that shows it: names or paths of nodes. Without
        // both the arrow stands at its position.
        std::string CameraPath;
        std::string TargetGameobjectName;
    };

    Status GetDataStatus() const;

    TutorialIds TutorialId = TutorialIds::NONE;
    TutorialIds NextTutorialId = TutorialIds::NONE;  // shown right after this one
    bool ShowTutorial = true;
    std::optional<float> PopupPositionY;  // of the dialog's panel
    std::optional<std::vector<TutorialMessageData>> TutorialMessageDatas{std::in_place};
};

class TutorialDeserializer : public JSONDeserializer<TutorialData, TutorialDeserializer> {
protected:
    /// Throws when a page doesn't say where its arrow stands.
    TutorialData Deserialize(const JSONElement& jsonElem) override;
};

}  // namespace game
