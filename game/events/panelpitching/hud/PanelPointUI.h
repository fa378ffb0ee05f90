#pragma once

#include "game/events/panelpitching/hud/Cutin.h"
#include "toolkit/Label.h"

namespace game::Struckout {

/// What a throw has broken, and how many points it brings.
class PanelPointUI : public SingleCutin<PanelPointUI> {
public:
    struct Marks {
        bool isBonus = false;               // panels for which he qualifies
        bool isSpecialAttackBonus = false;  // his own kind of panel
        bool isBreakItem = false;
    };
    void SetPlayerTexture(const StruckoutPitcher& pitcher, bool isTutorial) {
        m_PitcherTextureUI->Setup(pitcher, isTutorial);
    }
    void Show(int point, int comboNum, Marks marks, std::function<void()> onFinish);

    FIELDS(m_ComboNum, m_Point, m_Bonus, m_SpecialAttack, m_Item, m_PitcherTextureUI)

private:
    static std::string CaptionOf(int comboNum, bool isBurst);

    Need<SpriteView> m_ComboNum;
    Need<Label> m_Point;
    Need<Node> m_Bonus, m_SpecialAttack, m_Item;
    Need<PitcherTextureUI> m_PitcherTextureUI;
};

/// The points of the game. They run up to each new total.
class TotalPointUI : public SingletonComponent<TotalPointUI> {
public:
    void OnFrame() override;

    void Init(int point);
    void Add(int point) { TargetPoint += point; }

    FIELDS(m_Label)

private:
    void ShowPoint(int point);

    Need<Label> m_Label;
    int TargetPoint = 0;
    int m_CurrentPoint = 0;  // that it shows
};

class StruckoutInGameHeaderUI : public SingletonComponent<StruckoutInGameHeaderUI> {
public:
    void Init(const std::string& stageName, StageRank rank, int myBestPoint);

    FIELDS(m_StageNameLabel, m_StageDifficultyLabel, m_PointLabel)

private:
    Need<Label> m_StageNameLabel, m_StageDifficultyLabel, m_PointLabel;
};

}  // namespace game::Struckout
