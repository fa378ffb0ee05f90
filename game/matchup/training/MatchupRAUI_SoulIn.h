#pragma once

#include <array>
#include <vector>

#include "game/matchup/training/MatchupRACharaStatusUI.h"
#include "game/matchup/training/MatchupRASoulInDialog.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/GroupAlpha.h"

namespace game {

class MatchupRAScene;

/// The player pours spirits into the card while he holds a button. Each full gauge is a level. All
/// of that is only tried out, until he confirms it.
class MatchupRAUI_SoulIn : public UtilUIBase {
public:
    /// What the card gained by a level: flies up beside it.
    struct LvUpParam {
        FIELDS(obj, param)

        Need<Node> obj;
        std::array<Ref<Label>, 3> param;
    };

    void OnFrame() override;

    void SetMathcupRAScene(const Ref<MatchupRAScene>& scene) { m_MatchupRAScene = scene; }
    void Show(MatchupData::RAData& raData);
    void Hide() { Owner().SetActive(false); }

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_SoulInButton, m_SoulInFade, m_SoulGauge, m_PossessionSoulNum, m_CharaStatusUI, m_BG,
           m_Frame, m_BgWhite, m_Lightning, m_CompleteButton, m_RoadToSprite, m_LvUpParam)

private:
    /// The card as it was when he came.
    struct Before {
        int64_t spirits = 0;
        int rank = 0;
        MatchupRASoulInDialog::Values values{};
    };

    Member::Parameter& Card() const;
    Routine ReadTable();
    void EnableComplete(bool enable);

    // Pouring, a step each thirtieth of a second

    void Pour();
    bool FillGauge();  // false: the spirits or the levels are used up
    void Drain();
    void LevelUp();
    void SetActionGuard(bool isPouring);
    void ShowSpirits(int64_t spirits, int64_t toNext);
    Routine PopUp(size_t slot);
    void ShowGain();

    Routine Complete();
    void Restore();
    std::string ResultText() const;

    Need<Button> m_SoulInButton;
    Need<Widget> m_SoulInFade;  // pulses while he pours
    Need<SpriteView> m_SoulGauge;
    Need<Label> m_PossessionSoulNum;
    Need<MatchupRACharaStatusUI> m_CharaStatusUI;
    std::array<Ref<PictureView>, 4> m_BG;  // the usual one, and three that show while he pours
    Need<PictureView> m_Frame;
    Need<PictureView> m_BgWhite;  // shakes
    Need<Node> m_Lightning;
    Need<Button> m_CompleteButton;
    Need<SpriteView> m_RoadToSprite;
    std::vector<LvUpParam> m_LvUpParam;

    Ref<MatchupRAScene> m_MatchupRAScene;
    bool m_isReady = false;  // the table of levels is here
    int m_nLevel = 0;
    Before m_old;
    float m_GaugeSpeed = 0;      // share of the gauge in the next step
    bool m_IsSoulGauge = false;  // it was shown full: the next step pays
    bool m_isPouring = false;
};

}  // namespace game
