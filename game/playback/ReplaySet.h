#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "game/playback/ReplayData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Both teams before a match is played back: players with their strength, abilities, and by how
/// much a hardened player weakens the others. Ends by itself or by a tap.
///
/// Its clips "Show", "Player" and "Opponent" call its methods. `m_SkipAnimTime` lies before the
/// events of "Show", as a jump leaves events out.
class ReplaySet : public UtilUIBase {
public:
    using ReplayData = Baseball::Pennant::ReplayData;
    using Lineup = Baseball::Pennant::Lineup;

    static constexpr size_t MostAbilities = 25;  // lines; of more, the last

    struct Member {
        explicit Member(Node& row);
        void Setup(const Lineup& player, int scale);

        Ref<Node> node;  // hidden without a player
        Ref<PictureView> thumnail;
        Ref<Label> name;
        Ref<Node> main, sub;  // marks: a rule of the team, of this player
        Ref<Widget> gaugeBG, gaugeBase, gaugeAdd;
    };
    struct Team {
        FIELDS(TeamLogo, TeamNameSprite, TeamName, TotalValue, AbiPower, DebuffedPower, AbiNames,
               Home, Visiter, HomeVisitor_Bar, TeamColor, Win)

        /// `total` below 1 is kept secret.
        void Show(const std::string& name, int64_t total, int64_t abilities, bool home);

        Need<SpriteView> TeamLogo, TeamNameSprite;
        Need<Label> TeamName, TotalValue;
        Need<Label> AbiPower, DebuffedPower, AbiNames;
        Need<Node> Home, Visiter;
        Need<SpriteView> HomeVisitor_Bar;
        Ref<SpriteView> TeamColor;
        Ref<Label> Win;
        int64_t m_nAbi = 0;  // up to which AbiPower counts
    };
    struct BattleHardened {
        FIELDS(downCapaGrid, downCapa)

        void ResetHardenedData();
        void HardenedEffectSetup(int64_t debuff);

        Need<Grid> downCapaGrid;
        std::vector<Ref<SpriteView>> downCapa;  // digits, from the left
        bool isActiveAbility = false;
        int64_t debuffedCapacity = 0;  // negative
    };

    void Hide();  // behind a black fade
    void OnClickOK(const Ref<Node>& obj) override;
    bool CheckActiveHardenedAbility() const;

    // Called by the clips

    void ShowAbilityName();
    void ShowEndEvent();
    void UpdateDebuff_Player();
    void UpdateDebuff_Opponent();
    void EndAnimation_HardenedPlayer();
    void EndAnimation_HardenedOpponent();
    void ToReplay();

    FIELDS(m_LeftTeam, m_RightTeam, m_LeftMemberParent, m_RightMemberParent, m_SkipAnimTime, m_BG,
           m_HardenedBackObject, m_HardenedPlayerObject, m_HardenedOpponentObject, m_HardenedPlayer,
           m_HardenedOpponent)
    METHODS(ReplaySet, ShowAbilityName, ShowEndEvent, UpdateDebuff_Player, UpdateDebuff_Opponent,
            EndAnimation_HardenedPlayer, EndAnimation_HardenedOpponent, ToReplay)

protected:
    /// Shows all but the teams' heads, which are the caller's: the scales are those of a
    /// ReplayDriver. `callback` runs when it has closed.
    void Open(const ReplayData& data, const std::array<int, 2>& scales, Action callback);

    Team m_LeftTeam, m_RightTeam;

private:
    void ShowMembers(const ReplayData& data, int side, const std::array<int, 2>& scales);
    void SetupHardenedData(const Baseball::Pennant::BattleData& battle, int side, bool player);
    Routine CountAbilities();
    Routine AfterHardened(bool isOpponentNext);

    Need<Node> m_LeftMemberParent, m_RightMemberParent;  // rows by position, then the pitcher
    float m_SkipAnimTime = 0;                            // of the clip "Show"
    Need<PictureView> m_BG;
    Need<Node> m_HardenedBackObject, m_HardenedPlayerObject, m_HardenedOpponentObject;
    BattleHardened m_HardenedPlayer, m_HardenedOpponent;  // who weakens: the left team, the right

    std::vector<Member> m_LeftMember, m_RightMember;
    std::array<std::vector<std::string>, 2> m_abilities;  // left, right
    Action EndCallback;
    bool m_bTapEnable = false;        // a tap closes it
    bool m_bShowRightEnable = false;  // a tap skips the clip "Show"
};

}  // namespace game
