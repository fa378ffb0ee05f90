#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/EventList.h"
#include "game/matchup/MatchupTop.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/CentreSnap.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The bonuses that run for the player, one banner each, in turn. A tap explains one. What is
/// over goes, unless a finger holds it.
class MatchupBonusBanner : public UtilUIBase {
public:
    using TimeBonus = std::optional<MatchupData::TimeBonus>;
    using ItemBonus = std::optional<MatchupData::ItemBonus>;
    using AdBonus = std::optional<MatchupData::AdBonus>;
    static constexpr float SCROLL_TIME = 5;  // seconds

    EventList<> onEmpty;  // none runs: the place is free

    void OnFrame() override;

    void Show(const TimeBonus& timeBonusInfo, const ItemBonus& expBonusinfo,
              const AdBonus& adBonusInfo);
    void Hide() { Owner().SetActive(false); }
    bool GetTouch() const;  // a finger holds one
    void OnClickMisc(const Ref<Node>& obj) override;

    // What the kinds are called; some have no name and no sprite
    static const char* GetTimeBonusSpriteName(CommonData::TimeBonusType type);
    static const char* GetTimeBonusTypeName(CommonData::TimeBonusType type);
    static const char* GetTimeEXPItemBonusSpriteName(CommonData::ExpItemBonusType type);
    static const char* GetExpBonusDescription(CommonData::ExpItemBonusType type);
    static const char* GetLeagueAdBonusTypeName(CommonData::InterLeagueAdBonusType type);
    /// "5:03" of 1 h 5 min 3 s: hours don't show. "00:00" when the time is over.
    static std::string RemainText(int64_t endTime);

    FIELDS(m_ScrollView, m_Grid, m_CenterOnChild, m_TimeBornusBanner, m_TimeBonusLabel,
           m_EXPItemBornusBanner, m_EXPItemBonusLabel, m_InterLeagueAdBonusBanner,
           m_InterLeagueAdBonusLabel, m_InterLeagueAdBonusTypeSprite)

private:
    void ShowBanner(const Ref<SpriteView>& banner, bool shown, const char* sprite);
    void CentreNext();

    Need<ScrollView> m_ScrollView;
    Need<Grid> m_Grid;
    Need<CentreSnap> m_CenterOnChild;
    Need<SpriteView> m_TimeBornusBanner, m_EXPItemBornusBanner, m_InterLeagueAdBonusBanner;
    Need<Label> m_TimeBonusLabel, m_EXPItemBonusLabel, m_InterLeagueAdBonusLabel;
    Need<SpriteView> m_InterLeagueAdBonusTypeSprite;

    TimeBonus m_TimeBonusInfo;
    ItemBonus m_ExpItemBonusInfo;
    AdBonus m_InterLeagueAdBonusInfo;
    std::vector<Ref<Node>> m_ActiveBannerList;
    float m_Time = SCROLL_TIME;
};

}  // namespace game
