#pragma once

#include <string>
#include <vector>

#include "game/Game.h"
#include "game/cards/data/PlayerInfo.h"
#include "game/matchup/training/RAData.h"
#include "game/ui/widgets/SeasonSpriteObject.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// All about a trainable card. What a layout leaves out isn't shown. While levels are tried out on
/// the card, it counts them, and lets the card rise in rarity where its level allows.
class MatchupRACharaStatusUI : public Component {
public:
    /// Of a card of the quest. With a large picture, or a small one.
    void Setup(const MatchupData::RAData& data, MatchupData::RAPlayer& card, int64_t spirits,
               bool isLeaderImage);
    /// Of a card of the batting center; SetAwakeMax comes first.
    void SetupForBattingCenter(const PlayerInfo& playerInfo,
                               const RarityMaxLevels& rarityRankToMaxLevel);
    void SetAwakeMax(int most) { m_AwakeMax = most; }
    void SetSeason(int season);
    void SetNextLvLabel(const std::string& text);

    /// Forgets the levels that were tried out.
    void Reset();
    int LvUpCount() const { return m_LvUpCount; }
    void SetLvUpCount(int count) { m_LvUpCount = count; }

    const Need<PictureView>& CharaImage() const { return m_CharaImage; }
    const std::string& UDID() const { return m_UDID; }  // of the card that is shown

    static bool IsPitcher(const PlayerInfo& playerInfo) {
        return MemberParam::PitcherPos(playerInfo.MainPos());
    }

    FIELDS(m_CharaImage, m_TeamMark, m_CharaName, m_PossessionSoul, m_LvLabel, m_NextLvLabel,
           m_ReinforcementSP, m_ReinforcementSPNow, m_ReinforcementGrade, m_ReinforcementGradeNow,
           m_ReinforcementAwakeNow, m_AbilityName, m_Cost, m_TopParamUI, m_ParamUI, m_Param,
           m_StatusSPLabel, m_StatusGradeLabel, m_PositionIconGrid, m_BattingOrderGrid,
           m_BattingOrder, m_SeasonImage)

private:
    static int AwakeMaxOf(int season, int rarityRank);
    void SetupCommon(const PlayerInfo& card, int raSeason);
    void SetLvLabel(MatchupData::RAPlayer& card, const RarityMaxLevels& levels);
    void ShowLevel(const PlayerInfo& card, int most);
    void SetCounts(const PlayerInfo& card, int raSeason);
    void SetAdditions(const PlayerInfo& card);
    void SetPositions(const PlayerInfo& card);
    void SetBattingOrder(const PlayerInfo& card);
    void SetParams(const PlayerInfo& card);

    Need<PictureView> m_CharaImage;
    Need<SpriteView> m_TeamMark;
    Need<Label> m_CharaName, m_LvLabel;
    Ref<Label> m_PossessionSoul, m_NextLvLabel;
    Ref<Node> m_ReinforcementSP, m_ReinforcementGrade;  // one of them shows
    Ref<Label> m_ReinforcementSPNow, m_ReinforcementGradeNow, m_ReinforcementAwakeNow;
    Ref<Label> m_AbilityName, m_Cost;
    Ref<SpriteView> m_TopParamUI;
    std::vector<Ref<SpriteView>> m_ParamUI;
    std::vector<Ref<Label>> m_Param, m_StatusSPLabel, m_StatusGradeLabel;
    Ref<Node> m_PositionIconGrid;  // positionicon_01 to 06, each a sprite with a "Mark"
    Ref<Node> m_BattingOrderGrid;
    std::vector<Ref<SpriteView>> m_BattingOrder;
    Ref<SeasonSpriteObject> m_SeasonImage;

    int m_AwakeMax = 0;
    int m_LvUpCount = 0;    // levels tried out
    int m_RankUpCount = 0;  // and how often the card rose with them
    std::string m_UDID;
};

}  // namespace game
