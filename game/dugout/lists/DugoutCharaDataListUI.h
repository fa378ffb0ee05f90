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
    void OnDisable() override;

    void Setup(const Chara& cData);  // null: an empty slot
    /// The same for a row that no screen shows: most of them are never looked at.
    void SetupWhenPlaced(const Chara& cData);

    const Chara& GetCharaData() const { return m_CacheData; }
    VIEW GetViewType() const { return m_eViewType; }
    Slot GetPosLineup() const { return m_PosLineup; }
    const Ref<PictureView>& GetThumbnail() const { return m_Thumbnail; }
    const Ref<Texture>& GetThumbnailTexture() const { return m_Thumbnail->GetTexture(); }
    Ref<SpriteView> GetTeamRule() const { return &Part<SpriteView>("CupRules/Team"); }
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
    void SetLeader(bool leader) { Part<Widget>("Captain").SetEnabled(leader); }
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

    void SetSelectStatus(bool selected) { ShowPart("Selected", selected); }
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
    void SetupSPExp(int exp, int maxExp);  // also beside a grade, which hides it otherwise
    void SetupGrade(int gradeLv);
    void SetupAbiLevel(int abLv);

    static void StartLabelFlash(Label& label);
    static void StopLabelFlash(Label& label);
    void StartLevelFlash() { StartLabelFlash(Text("Lv")); }
    void StopLevelFlash() { StopLabelFlash(Text("Lv")); }
    void StartSPNowFlash() { StartLabelFlash(Text("Main/SPNow")); }
    void StopSPNowFlash() { StopLabelFlash(Text("Main/SPNow")); }
    void StartSPExpNowFlash() { StartLabelFlash(Text("Main/SPExp")); }
    void StopSPExpNowFlash() { StopLabelFlash(Text("Main/SPExp")); }
    void StartAwakeNowFlash() { StartLabelFlash(Text("Main/AwakeNow")); }
    void StopAwakeNowFlash() { StopLabelFlash(Text("Main/AwakeNow")); }
    void StartGradeNowFlash() { StartLabelFlash(Text("Main/GradeNow")); }
    void StopGradeNowFlash() { StopLabelFlash(Text("Main/GradeNow")); }
    void StartAbilityFlash() { StartLabelFlash(Text("Main/Ability")); }
    void StopAbilityFlash() { StopLabelFlash(Text("Main/Ability")); }
    void StartParamsFlash();
    void StopParamsFlash();

    FIELDS(m_eViewType, m_MiddleViews, m_SmallViews, m_BG, m_Thumbnail, m_Servants, m_Pram,
           m_PramLimitBreak, m_PramGrade, m_PramSprite, m_SubAb, m_Position, m_ProperPositionMark,
           m_BattinOrder, m_SetPosition, m_SetProperPosition, m_Propers)

private:
    using Labels = std::vector<Ref<Label>>;
    using Sprites = std::vector<Ref<SpriteView>>;

    void OnClickRow(Ref<Node> button);

    // Parts, by the names that they have in each template

    template <class T>
    T& Part(std::string_view name) const {
        return *Owner().Find(name)->Get<T>();
    }
    Label& Text(std::string_view name) const { return Part<Label>(name); }
    void SetText(std::string_view name, const std::string& text) const { Text(name).SetText(text); }
    void ShowPart(std::string_view name, bool shown) const { Owner().Find(name)->SetActive(shown); }

    void LayOutLike(const DugoutCharaDataListUI& to);

    void ShowTexts(const Dugout::CharaData& card);
    void ShowIcons(const Dugout::CharaData& card);
    void ShowPictures(const Chara& card);
    void ShowBonuses(const Labels& labels, const char* unit,
                     const std::function<int(int index)>& bonus);

    VIEW m_eViewType = VIEW::MIDDLE;
    std::vector<Ref<Node>> m_MiddleViews;  // what shows in each MiddleView
    std::vector<Ref<Node>> m_SmallViews;   // … in each SmallView
    Need<SpriteView> m_BG;
    Need<PictureView> m_Thumbnail;
    std::vector<Ref<PictureView>> m_Servants;      // 4: trainable, all, prize, coaching cards
    Labels m_Pram, m_PramLimitBreak, m_PramGrade;  // 3 each
    Sprites m_PramSprite;                          // 3
    Labels m_SubAb;                                // 5
    Sprites m_Position, m_ProperPositionMark;      // 6 each: what it can play, and how well
    Sprites m_BattinOrder;                         // 9: how well it bats there
    Need<SpriteView> m_SetPosition, m_SetProperPosition;  // where it stands, and how well it plays
    std::vector<Ref<Node>> m_Propers;                     // of a swap, by DUGOUT_GRADE from WEAK on

    Chara m_CacheData;
    bool m_isSetUp = false;  // it shows that card
    Slot m_PosLineup = Slot::L_NONE;
    bool m_SOCTeamSolo = false;
    Ref<DugoutCharaDataListUI> m_model;  // the template like which it lies
};

}  // namespace game
