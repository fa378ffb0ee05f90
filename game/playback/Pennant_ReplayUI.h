#pragma once

#include "game/playback/Pennant_ReplayUI_Base.h"

namespace game {

/// The board of the season: a new match can be skipped, an old one left.
class Pennant_ReplayUI : public Pennant_ReplayUI_Base {
public:
    void Setup(const ReplayData& data, bool bBattle);  // true: right after the match
    void SetSkipButtonCallback(Action callback) { m_SkipButtonCallback = std::move(callback); }

    void GameSet() override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(Pennant_ReplayUI_Base, m_BackButton, m_SkipButton)

private:
    Need<Node> m_BackButton, m_SkipButton;
    Action m_SkipButtonCallback;
};

}  // namespace game
