#pragma once

#include "game/batting/modes/BattingBossHeaderUI.h"
#include "game/pitching/duel/PitchingScore.h"

namespace game {

/// The top of a pitching stage. Drama stages show two more missions in place of the bar.
class PitchingHeader : public BattingStageHeaderUI {
public:
    void ShowHeader(bool isDrama);
    void SetText(const std::string& text) { m_MissoinText->SetText(text); }
    void Setup(const PitchingStage& stage);
    void SetBallCount(int n, int most);  // while they are shown
    void ShowBallInfo(bool isShow);
    void SetClearIcons(bool main, bool sub1, bool sub2);
    void SetSubMission(const PitchingStage& stage, PitchingScore& score, int thrown);

    FIELDS_OF(BattingStageHeaderUI, m_BallInfo, m_NormalHeader, m_DramaHeader, m_MainClear, m_Sub)

    struct SubMission {
        FIELDS(m_Text, m_Status, m_Clear)
        Need<Label> m_Text, m_Status;
        Need<Node> m_Clear;
    };

private:
    Need<Node> m_BallInfo;  // the lamps
    Need<Node> m_NormalHeader, m_DramaHeader;
    Need<Node> m_MainClear;
    std::array<SubMission, 2> m_Sub;
    bool m_IsDrama = false;
};

}  // namespace game
