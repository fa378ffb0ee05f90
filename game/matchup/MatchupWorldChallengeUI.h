#pragma once

#include <optional>

#include "game/net/CommonData.h"
#include "game/ui/UtilUIBase.h"

namespace game {

/// The way from the map to the daily challenges, with a badge while something waits there.
class MatchupWorldChallengeUI : public UtilUIBase {
public:
    /// The host wants the challenges: Init will open them at once.
    void OpenGameView_FromHelp();
    void Init(const std::optional<CommonData::MenuData>& menuData, Action showCallback,
              Action hideCallback);
    void ShowIcon(bool bOpen);
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Caution)

private:
    void OnReceiveResponse(const JSONElement& reply);

    Need<Node> m_Caution;
    Action m_ShowCallback, m_HideCallback;
    bool m_FromHelp = false;
};

}  // namespace game
