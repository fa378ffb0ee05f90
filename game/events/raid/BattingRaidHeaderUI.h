#pragma once

#include "game/events/raid/RaidData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class BattingRaidScene;

/// The top of raid batting: the boss, what is left of him, the balls and the score.
class BattingRaidHeaderUI : public UtilUIBase {
public:
    void OnBegin() override;

    void Setup(const Raid::RaidData& data);
    void SetBallCount(int nCount);
    void SetScore(int nScore);  // it never goes down

    FIELDS(m_Ball, m_BallText, m_PrograssBar, m_ProgressMax, m_Score, m_ScoreSpriteName,
           m_ScoreAnimDelay, m_ScoreAnimation, m_ScoreAnimName, m_Thumnail, m_PitcherStarParent,
           m_PitcherStar, m_PitcherStarRushParent, m_PitcherStarRushStar, m_PitcherName,
           m_PitcherTeam)

private:
    using Sprites = std::vector<Ref<SpriteView>>;

    Routine UpdateScore(int nScore);

    Sprites m_Ball;  // a lamp for each
    Need<Label> m_BallText;
    Need<SpriteView> m_PrograssBar;  // what is left of the boss
    int m_ProgressMax = 100;         // its length when he is unhurt
    Sprites m_Score;                 // digits, units first
    std::string m_ScoreSpriteName;   // "{0}" stands for the digit
    float m_ScoreAnimDelay = 0;      // seconds
    Ref<ClipPlayer> m_ScoreAnimation;
    std::string m_ScoreAnimName;
    Need<PictureView> m_Thumnail;  // the boss's card
    Need<Node> m_PitcherStarParent, m_PitcherStarRushParent;
    Sprites m_PitcherStar, m_PitcherStarRushStar;
    Need<Label> m_PitcherName;
    Need<SpriteView> m_PitcherTeam;
    int m_CurrentScore = 0;
    Vec3 m_ScoreScale{1};
};

class BattingRaidFooterUI : public UtilUIBase {
public:
    void Setup(BattingRaidScene& scene);
    void OnClickMisc(const Ref<Node>& obj) override;

private:
    Ref<BattingRaidScene> m_Scene;
};

}  // namespace game
