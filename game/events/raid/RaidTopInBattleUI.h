#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "game/events/raid/RaidTopData.h"
#include "game/events/raid/RaidWidgets.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/widgets/PointDigits.h"
#include "toolkit/Grid.h"

namespace game {

class RaidTopScene;

/// Below the header while the player has a boss: what is left of him and for how long, the news,
/// and the attack.
class RaidTopInBattleUI : public UtilUIBase {
public:
    using Data = std::shared_ptr<const Raid::RaidTopData>;

    void OnFrame() override;

    /// The boss has what he had before the last attack, until the player has been told of that.
    void Show(const Data& data, RaidTopScene& scene);
    void Hide() { Owner().SetActive(false); }
    void RecoverEnergy(const Data& data);
    void ShowEnergyDialog();
    /// Then the last attack takes its share of him.
    void ShakeCharaPosition();

    void OnClickMisc(const Ref<Node>& obj) override;
    void ChangeMonitor();  // by the clip: the next line of the news

    FIELDS(m_Monitor, m_MonitorMessage, m_DiamondAce, m_StarRush, m_Boss, m_TimeLeft, m_BonusGrid,
           m_PointReturn, m_MemberBornus, m_LeagueComboBonus, m_RaidBattingButtonImg, m_Energies,
           m_EnemyTexture, m_TelopWait)
    METHODS(RaidTopInBattleUI, ChangeMonitor)

private:
    void ShowNewsBoard();
    void ShowMarks();
    void ShowTimeLeft();
    void ShowEnergies();
    void PlayBossHpEffect();
    void UpdateBossHp();
    void UpdateTelop();

    Need<SpriteView> m_Monitor;
    Need<Label> m_MonitorMessage;
    Need<SpriteView> m_DiamondAce;  // marks the strongest bosses
    Need<SpriteView> m_StarRush;    // names the rush
    Need<RaidBossView> m_Boss;
    Need<Label> m_TimeLeft;
    Need<Grid> m_BonusGrid;
    PointDigits m_PointReturn, m_MemberBornus, m_LeagueComboBonus;  // per cent, of the next attack
    Need<SpriteView> m_RaidBattingButtonImg;
    std::vector<Ref<SpriteView>> m_Energies;
    Need<PictureView> m_EnemyTexture;
    float m_TelopWait = 5;  // seconds for a line of the news

    Ref<RaidTopScene> m_Scene;
    Data m_data;
    std::optional<int64_t> m_EndDate;  // when the boss leaves; none: the server still counts
    size_t m_TelopIndex = 0;           // the next line
    float m_TelopTime = 0;             // seconds until then
    bool m_UpdateTelopEnable = true;
    bool m_EnableUpdateBossHp = false;
    float m_UpdateBossHpTime = 0;
};

}  // namespace game
