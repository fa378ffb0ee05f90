#pragma once

#include "game/events/slugger/batting/BatterController_YakyuBan.h"
#include "game/events/slugger/hud/BattingAssistGauge.h"
#include "game/events/slugger/hud/YakyuBanMiniMap.h"
#include "game/events/slugger/hud/Yakyuban_BattleInfo.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class BattingYakyuBanScene;

/// What lies over the play: the score, maps of the field, the buttons, the assist gauge, and the
/// introduction of batter and pitcher.
class BattingYakyuBanUI : public UtilUIBase {
public:
    using PanelType = YakyuBan::PanelType;
    using MiniMap = YakyuBanMiniMap;

    struct ScoreBoard {
        FIELDS(m_Obj, m_lstBall, m_lstStrike, m_lstOut, m_lstDaiya, m_ScoreHome)

        void setParam(const YakyuBanData& data);
        void UpdateScore(int n);
        void UpdateStrikeCount(int n) { Light(m_lstStrike, n); }
        void UpdateBallCount(int n) { Light(m_lstBall, n); }
        void UpdateOutCount(int n) { Light(m_lstOut, n); }
        void UpdateRunner(const std::vector<bool>& runners);
        void Enable(bool shown) { m_Obj->SetActive(shown); }

        Need<Node> m_Obj;
        std::vector<Ref<Node>> m_lstBall, m_lstStrike, m_lstOut;  // lamps
        std::vector<Ref<Node>> m_lstDaiya;                        // first, second, third base
        Need<Label> m_ScoreHome;

    private:
        static void Light(const std::vector<Ref<Node>>& lamps, int count);
    };

    void OnFrame() override;

    void SetScene(BattingYakyuBanScene& scene);
    void Setup(const YakyuBanData& data);
    /// Introduces batter and pitcher. A routine may wait until they have gone to their places.
    Answer<> SetBattleInfo(const YakyuBanData& data);

    void SetPauseButton(bool shown) { m_PauseButton->SetActive(shown); }
    void UpdateScoreBoard(const YakyuBanData& data);
    void UpdateMap(const YakyuBanData& data);
    void UpdateUI_Special(int panelId);
    void UpdateUI_LuckySkill(int panelId, PanelType type);
    void HideUI();

    // The assist gauge

    void SetBattingPosition(float z, bool isStrike);
    void TimingGaugeReset();
    bool IsHomeRun() const { return isHomeRun; }
    void SetIsHomeRun(bool flies) { isHomeRun = flies; }

    /// While a hit is decided, time runs faster for those who want it so.
    void SetSkipModeEnable(bool enable);

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_PauseButton, m_SimpleDisplayIcon, m_SkipButton, m_BattingAssistGauge, m_BattleInfo,
           m_ScoreBoard, m_MapPanel_Mini, m_MapPanel_BattleInfo)

private:
    void ShowHud(bool isShown);  // else batter and pitcher are introduced
    void SetupGauge(const YakyuBanData::BattingBatter& batter);
    void FinishBattleInfo();
    void ToggleSkipMode();
    void ShowSkipMode();
    void Hasten(float factor);

    Need<Node> m_PauseButton;
    Need<SpriteView> m_SimpleDisplayIcon;
    Need<SpriteView> m_SkipButton;
    Need<BattingAssistGauge> m_BattingAssistGauge;
    Need<Yakyuban_BattleInfo> m_BattleInfo;
    ScoreBoard m_ScoreBoard;
    MiniMap m_MapPanel_Mini, m_MapPanel_BattleInfo;
    Ref<BattingYakyuBanScene> m_Scene;
    Ref<BatterController_YakyuBan> m_Controller;
    bool isHomeRun = false;
    Answer<> m_Introduced;
    bool isBattingSkipEnable = false;
    float m_SkipFactor = 1;  // by which time runs faster now
};

}  // namespace game
