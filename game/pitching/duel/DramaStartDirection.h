#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// How a drama stage begins: two clubs meet, the score and the count appear, and the board flies to
/// its place above the play.
class DramaStartDirection : public UtilUIDialogBase {
public:
    void Show(Action callback);

    FIELDS_OF(UtilUIDialogBase, m_ScoreBoardCopy, m_MyScore, m_RivalScore, m_MyIcon, m_RivalIcon,
              m_VsImage, m_BallCount, m_StrikeCount, m_OutCount, m_BaseStatus, m_MyScoreLabel,
              m_RivalScoreLabel, m_Inning, m_CommonAtlas, m_PitchingAtlas, m_LowNumName,
              m_MiddleNumName)

private:
    using Digits = std::vector<Ref<SpriteView>>;

    Routine Direction(Action callback);
    void SetScore(const Digits& numbers, int score) const;
    void PopUp();

    Need<Node> m_ScoreBoardCopy;
    Digits m_MyScore, m_RivalScore;  // units first
    Need<SpriteView> m_MyIcon, m_RivalIcon;
    Need<Node> m_VsImage;
    std::vector<Ref<Node>> m_BallCount, m_StrikeCount, m_OutCount, m_BaseStatus;
    Need<Label> m_MyScoreLabel, m_RivalScoreLabel, m_Inning;
    Need<Atlas> m_CommonAtlas, m_PitchingAtlas;
    std::string m_LowNumName, m_MiddleNumName;  // "{0}" stands for the digit
};

}  // namespace game
