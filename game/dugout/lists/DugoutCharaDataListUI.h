#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

class DugoutCharaDataListUI;

/// Hears taps on the rows that a list or panel shows. It is a base of that UtilUIBase's class.
class CharaDataListener {
public:
    virtual void OnClickCharaDataList(const Ref<DugoutCharaDataListUI>& row) = 0;
    /// On the picture of a support card, while rows show those. By `thumbnail`'s name: "All",
    /// "RA", "Prize" or "Coaching", then "Thumbnail".
    virtual void OnClickSupportThumbnail(const Ref<Node>& thumbnail,
                                         const Ref<DugoutCharaDataListUI>& row) {
        (void)thumbnail;
        OnClickCharaDataList(row);
    }

protected:
    ~CharaDataListener() = default;
};

/// A card in a list, or in a slot of the team; without a card, an empty slot. DugoutListManager has
/// one for each card, and lends it to whichever screen shows that card. Keep the card's id over a
/// request, not the row.
class DugoutCharaDataListUI : public Component {
public:
    using Chara = Dugout::Chara;
    using Slot = Dugout::DUGOUT_POSLINEUP;

    INNER_ENUM(VIEW, BIG = 0, MIDDLE, SML, BATTINGORDER)
    INNER_ENUM(SmallView, Lv = 0, Team, TotalParam, Name, Skill, DominantHand, Season, Max)
    INNER_ENUM(MiddleView, Main = 0, Subabi, Servant, Max)
    INNER_ENUM(CostLabelDisplay, COST = 0, DOMINANT_HAND)

    static constexpr const char* SEASON_LABEL_FORMAT = "20{0} S.{1}";

    void OnWake() override;
    void OnEnable() override;

    void Setup(const Chara& cData);  // null: an empty slot

    const Chara& GetCharaData() const { return m_CacheData; }
    VIEW GetViewType() const { return m_eViewType; }
    Slot GetPosLineup() const { return m_PosLineup; }
    const Ref<PictureView>& GetThumbnail() const { return m_Thumbnail; }
    const Ref<Texture>& GetThumbnailTexture() const { return m_Thumbnail->GetTexture(); }
    const Ref<SpriteView>& GetTeamRule() const { return m_SocRuleTeam; }
    bool IsSameCharaData(const std::string& id) const {
        return m_CacheData && m_CacheData->id == id;
    }
    bool IsSameCharaData(const Chara& card) const { return card && IsSameCharaData(card->id); }
    /// Shows the same player, maybe on another card.
    bool IsSameChara(const DugoutCharaDataListUI& other) const;
    bool IsLineup(Slot e) const { return m_PosLineup == e; }
    bool IsLineup(Dugout::DUGOUT_LINEUP e) const;
    bool IsAdjustmentPitcther() const { return m_CacheData && m_CacheData->IsAdjustmentPitcther(); }

    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    // Where and how it shows

    /// Moves below that node and looks like `to`, a template of the DugoutListManager. `bTeamSolo`:
    /// with the marks of the cup's rules.
    void ChangeView(const Ref<DugoutCharaDataListUI>& to, const Ref<Node>& parentObject,
                    bool bTeamSolo);
    /// What only the card's own page tells: the whole main ability, and support in the cup.
    void ShowDetails();
    void SetSmallViewType(SmallView e);
    void SetMiddleViewType(MiddleView e);
    void ToggleCostLabel(CostLabelDisplay display);
    void SetChangeModeBG(bool change);
    void SetTeamSolo(bool team, bool solo);
    void SetLeader(bool leader) { m_ReaderMark->SetEnabled(leader); }
    void UpdateTeamRule();
    /// It pops open after so many seconds.
    void ChangeAnimation(float delay);

    // The slot in which it stands, with its marks

    void SetPosLineup(Slot slot);
    void InitializePosLineup();
    void ShowSetPosition() { ShowSetPosition(m_PosLineup); }
    void ShowSetPosition(Slot slot);
    void HideSetPosition() { m_SetPosition->Owner().SetActive(false); }
    void ShowPreperPosition(Dugout::DUGOUT_POSITION pos);
    void UpdateCurPosAndBattingOrder(bool forceInvisible);
    bool IsViewSetPosition() const;
    bool IsViewNonProper() const;
    /// Whether the node stands in a list, not in a panel with slots.
    static bool IsViewList(const Node& node);

    // Marks of the screens

    void SetSelectStatus(bool selected) { m_SelectedSprite->Owner().SetActive(selected); }
    /// Covers it, with the reason why it can't be chosen. `mode`: the command of that selection.
    void SetUnselectable(bool status, int mode = 0, bool fromFarm = false);
    /// What the team's strength would gain if the dragged card came here.
    void Compare(const DugoutCharaDataListUI& dragged, int64_t increase);
    void CloseAfterState();

    // Whether a card may stand in a slot, and whether it can play there

    bool IsEnableSet(Slot dp) const;
    static bool IsEnableSet(const DugoutCharaDataListUI& row, Slot dp) {
        return row.IsEnableSet(dp);
    }
    static bool IsProper(const Dugout::CharaData& card, Slot dp);
    static bool IsProper(const DugoutCharaDataListUI& row, Slot dp) {
        return row.m_CacheData && IsProper(*row.m_CacheData, dp);
    }
    static bool IsAvailableInfieldDeffence(const Dugout::CharaData& card);
    static bool IsAvailableOutfieldDeffence(const Dugout::CharaData& card);
    static bool IsAvailableSubCatcher(const Dugout::CharaData& card);

    // Growth, also that which isn't there yet

    void SetupLevel(int lv);
    void SetupLimitBreak(const std::optional<Dugout::CharaLimitBreak>& record);
    void SetupLimitBreak(int lv, int exp, int maxExp);
    void SetupGrade(int gradeLv);
    void SetupAbiLevel(int abLv);

    static void StartLabelFlash(Label& label);
    static void StopLabelFlash(Label& label);
    void StartLevelFlash() { StartLabelFlash(*m_Lv); }
    void StopLevelFlash() { StopLabelFlash(*m_Lv); }
    void StartSPNowFlash() { StartLabelFlash(*m_ReinforcementSPNow); }
    void StopSPNowFlash() { StopLabelFlash(*m_ReinforcementSPNow); }
    void StartSPExpNowFlash() { StartLabelFlash(*m_ReinforcementSPExpNow); }
    void StopSPExpNowFlash() { StopLabelFlash(*m_ReinforcementSPExpNow); }
    void StartAwakeNowFlash() { StartLabelFlash(*m_ReinforcementAwakeNow); }
    void StopAwakeNowFlash() { StopLabelFlash(*m_ReinforcementAwakeNow); }
    void StartGradeNowFlash() { StartLabelFlash(*m_ReinforcementGradeNow); }
    void StopGradeNowFlash() { StopLabelFlash(*m_ReinforcementGradeNow); }
    void StartAbilityFlash() { StartLabelFlash(*m_Ab); }
    void StopAbilityFlash() { StopLabelFlash(*m_Ab); }
    void StartParamsFlash();
    void StopParamsFlash();

    FIELDS(m_eViewType, m_MiddleViews, m_SmallViews, m_Thumbnail, m_ServantRA, m_ServantPlayer,
           m_ServantPrize, m_ServantCoaching, m_CharaName, m_Lv, m_SkillKindName, m_DominantHand,
           m_SeasonLabel, m_MemberType, m_TradeNGIcon, m_AbsoluteTradeNGIcon, m_RAIcon,
           m_ReaderMark, m_CampIcon, m_ReinforcementSP, m_ReinforcementSPNow,
           m_ReinforcementSPExpNow, m_ReinforcementAwake, m_ReinforcementAwakeNow,
           m_ReinforcementGrade, m_ReinforcementGradeNow, m_Cost, m_Total, m_Pram, m_PramLimitBreak,
           m_PramGrade, m_Ab, m_SubAb, m_SubAbNum, m_Team, m_PramSprite, m_Position,
           m_ProperPositionMark, m_BattinOrder, m_BattinOrderNumber, m_SetPosition,
           m_SetProperPosition, m_BG, m_SelectedSprite, m_UnselectableSprite, m_UnselectableLabel,
           m_CurPosition, m_CurBattingOrder, m_SocRuleTeamSoloParent, m_SocRuleTeam, m_SocRuleSolo,
           m_NonProper, m_ChangeAfterStateObject, m_DisableSetObject, m_UpLabel, m_UpObject,
           m_DownLabel, m_DownObject, m_Propers)

private:
    using Labels = std::vector<Ref<Label>>;
    using Sprites = std::vector<Ref<SpriteView>>;

    void OnClickRow(Ref<Node> button);

    void LayOutLike(const DugoutCharaDataListUI& to);

    void ShowTexts(const Dugout::CharaData& card);
    void ShowIcons(const Dugout::CharaData& card);
    void ShowPictures();
    void ShowBonuses(const Labels& labels, const char* unit,
                     const std::function<int(int index)>& bonus);

    VIEW m_eViewType = VIEW::MIDDLE;
    std::vector<Ref<Node>> m_MiddleViews;  // what shows in each MiddleView
    std::vector<Ref<Node>> m_SmallViews;   // … in each SmallView
    Need<PictureView> m_Thumbnail;
    Need<PictureView> m_ServantRA, m_ServantPlayer, m_ServantPrize, m_ServantCoaching;
    Need<Label> m_CharaName, m_Lv, m_SkillKindName, m_DominantHand, m_SeasonLabel;
    Need<SpriteView> m_MemberType;
    Need<SpriteView> m_TradeNGIcon, m_AbsoluteTradeNGIcon;
    Need<SpriteView> m_RAIcon, m_ReaderMark, m_CampIcon;  // trainable, captain, at the camp
    Need<SpriteView> m_ReinforcementSP;                   // limit break, up to 3
    Need<Label> m_ReinforcementSPNow, m_ReinforcementSPExpNow;
    Need<SpriteView> m_ReinforcementAwake;  // … from 4 on
    Need<Label> m_ReinforcementAwakeNow;
    Need<SpriteView> m_ReinforcementGrade;
    Need<Label> m_ReinforcementGradeNow;
    Need<Label> m_Cost, m_Total;
    Labels m_Pram, m_PramLimitBreak, m_PramGrade;  // 3 each
    Need<Label> m_Ab;
    Labels m_SubAb;  // 5
    Need<Label> m_SubAbNum;
    Need<SpriteView> m_Team;
    Sprites m_PramSprite;                      // 3
    Sprites m_Position, m_ProperPositionMark;  // 6 each: what it can play, and how well
    Sprites m_BattinOrder;                     // 9: how well it bats there
    Need<Label> m_BattinOrderNumber;
    Need<SpriteView> m_SetPosition, m_SetProperPosition;  // where it stands, and how well it plays
    Need<SpriteView> m_BG;

    Need<SpriteView> m_SelectedSprite, m_UnselectableSprite;
    Need<Label> m_UnselectableLabel;
    Need<Node> m_CurPosition, m_CurBattingOrder;  // frames around the icons of where it stands
    Need<Node> m_SocRuleTeamSoloParent;           // the cup's rules that it follows
    Need<SpriteView> m_SocRuleTeam, m_SocRuleSolo;

    // What a swap would do
    Need<Node> m_NonProper, m_ChangeAfterStateObject, m_DisableSetObject;
    Need<Label> m_UpLabel;
    Need<Node> m_UpObject;
    Need<Label> m_DownLabel;
    Need<Node> m_DownObject;
    std::vector<Ref<Node>> m_Propers;  // by DUGOUT_GRADE, from WEAK on

    Chara m_CacheData;
    Slot m_PosLineup = Slot::L_NONE;
    bool m_SOCTeamSolo = false;
    Ref<DugoutCharaDataListUI> m_model;  // the template like which it lies
};

}  // namespace game
