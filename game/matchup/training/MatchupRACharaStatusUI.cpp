/*
 * Fills the labels and sprites that describe one card, for the training or for the batting center.
 * Setup and SetupForBattingCenter each settle picture and level first, then meet in SetupCommon
 * for the rest. Setup is no mere display: while levels are tried out it raises rarity, maximum
 * level and parameters in the card it is given, and later steps read them back from there. The
 * counters of tried levels and rises last from one Setup to the next until Reset.
 */
#include "game/matchup/training/MatchupRACharaStatusUI.h"

#include <algorithm>

#include "game/app/App.h"
#include "game/app/MatchupPlayData.h"
#include "game/app/SoundCalls.h"
#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/resources/ImageLoadManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(MatchupRACharaStatusUI)

namespace {

// Splits the single count of LimitBreakLv in two: with 5 steps, SP shows 3/3 and awakening shows
// 2.
constexpr int SPSteps = 3;  // further ones are awakenings

// Fields held as Ref may be absent from a layout, so they go through these two helpers; the Need
// fields are set directly.
void SetText(const Ref<Label>& label, std::string_view text) {
    if (label) label->SetText(text);
}

void SetShown(const Ref<Node>& node, bool shown) {
    if (node) node->SetActive(shown);
}

/// 3 of the entry "11,3"; 0 without one.
int GradeOf(const std::string& entry) {
    const size_t comma = entry.find(',');
    // The grade must be one digit from 0 to 3 right after the first comma and end the text, so
    // "11,12" gives 0. Callers use the result as an index into four marks. An empty entry fails
    // the size test before back() is reached.
    const bool isGrade = comma + 2 == entry.size() && entry.back() >= '0' && entry.back() <= '3';
    // The test for npos is needed: npos + 2 wraps round to 1, so a lone "3" would otherwise pass
    // as a grade.
    return comma != entry.npos && isGrade ? entry.back() - '0' : 0;
}

// Colours the count but not the limit: 2 of 3 becomes "[ffea00]2[-]/3".
std::string CountText(int count, int most) {
    return fmt::format("[ffea00]{}[-]/{}", count, most);
}

}  // namespace

int MatchupRACharaStatusUI::AwakeMaxOf(int season, int rarityRank) {
    struct Rule {
        int season, rank, most;
    };
    // The first rule whose season and rank are both reached wins, so the rules with higher limits
    // have to stand first.
    constexpr Rule rules[] = {{MatchupPlayData::TRIRaSeason, MemberParam::RARITY_RANK_HRC, 9},
                              {MatchupPlayData::HRCRaSeasonRev, MemberParam::RARITY_RANK_MJS, 8},
                              {MatchupPlayData::MJSRaSeason, MemberParam::RARITY_RANK_PRM, 7},
                              {MatchupPlayData::SKWRaSeason, MemberParam::RARITY_RANK_SKW, 6}};
    for (const Rule& rule : rules) {
        if (season >= rule.season && rarityRank >= rule.rank) return rule.most;
    }
    // No rule fits: season 1602 allows 5 awakenings, season 1601 still 4.
    return season > 1601 ? 5 : 4;
}

void MatchupRACharaStatusUI::Setup(const MatchupData::RAData& data, MatchupData::RAPlayer& card,
                                   int64_t spirits, bool isLeaderImage) {
    const PlayerInfo& info = *card.playerInfo;
    const Member& member = *info.MyInfo();
    // Has to be set before SetupCommon, where SetCounts prints it as the awakening limit.
    m_AwakeMax = AwakeMaxOf(data.raSeason, member.Params.RarityRank);
    // Once the card has risen, SetLvLabel may have put a picture of the new rarity here, and
    // loading the member's own again would replace it.
    if (m_RankUpCount == 0) {
        const auto& images = ImageLoadManager::I();
        App::Texture()->load(m_CharaImage, isLeaderImage ? images->GetLeaderURI(member)
                                                         : images->GetThumbURI(member));
    }
    SetText(m_PossessionSoul, NumberText::Grouped(spirits));
    // Comes before the price because it can raise the rarity and the maximum level, and LevelMax
    // is asked only after that.
    SetLvLabel(card, data.rarityRankToMaxLevel);
    // Null if there is no such level; the price then reads "--" and the parameters stay as they
    // are.
    const MatchupData::RALevelup* level = card.LevelAfter(m_LvUpCount);
    SetNextLvLabel(info.LevelMax() || !level ? "--" : NumberText::Grouped(level->requireSpirits));
    // The values go into the card itself, ahead of SetupCommon, so that SetParams prints those of
    // the level being tried.
    if (level && !info.LevelMax()) {
        info.MyInfo()->Params.SetParameters(level->param1, level->param2, level->param3);
    }
    SetupCommon(info, data.raSeason);
}

void MatchupRACharaStatusUI::SetupForBattingCenter(const PlayerInfo& playerInfo,
                                                   const RarityMaxLevels& rarityRankToMaxLevel) {
    App::Texture()->load(m_CharaImage, ImageLoadManager::I()->GetThumbURI(*playerInfo.MyInfo()));
    const int rank = playerInfo.MyInfo()->Params.RarityRank;
    // A rarity that the table lacks falls back on the card's own maximum. Unlike SetLvLabel, this
    // path leaves the card unchanged.
    ShowLevel(playerInfo,
              rarityRankToMaxLevel.Of(rank).value_or(playerInfo.MyInfo()->Params.MaxLv));
    // The season only serves to find the highest grade here; the awakening limit is the one given
    // to SetAwakeMax.
    SetupCommon(playerInfo, MatchupPlayData::TRIRaSeason);
}

void MatchupRACharaStatusUI::SetupCommon(const PlayerInfo& card, int raSeason) {
    m_UDID = card.UCID();
    UtilSystem::SetMiniTeamIcom(m_TeamMark, card.Team());
    m_CharaName->SetText(card.Name());
    SetText(m_AbilityName, card.Skill());
    SetText(m_Cost, fmt::format("コスト:{}", card.Cost()));
    SetCounts(card, raSeason);
    SetAdditions(card);
    SetPositions(card);
    SetBattingOrder(card);
    SetParams(card);
    SetSeason(card.IntSeason());
}

// Called at the end of SetupCommon with the card's own season, so a different one has to be set
// after the setup.
void MatchupRACharaStatusUI::SetSeason(int season) {
    if (m_SeasonImage) m_SeasonImage->Setup(season);
}

void MatchupRACharaStatusUI::SetNextLvLabel(const std::string& text) {
    SetText(m_NextLvLabel, text);
}

// Clears the counters only. Rarity and parameters that Setup wrote into the card stay there. With
// no rises counted, the next Setup loads the member's picture again.
void MatchupRACharaStatusUI::Reset() {
    m_LvUpCount = 0;
    m_RankUpCount = 0;
}

// Level

void MatchupRACharaStatusUI::SetLvLabel(MatchupData::RAPlayer& card,
                                        const RarityMaxLevels& levels) {
    Member::Parameter& params = card.playerInfo->MyInfo()->Params;
    // Empty if the table doesn't know the rarity; the card then can't rise and keeps its own
    // maximum.
    std::optional<int> most = levels.Of(params.RarityRank);
    if (!most) return ShowLevel(*card.playerInfo, params.MaxLv);
    // A card at the limit of its rarity rises by one rank, at most once a call. If one rank ends
    // at level 40 and the next at 50, a card at 40 rises and shows 40/50.
    if (params.Lv == *most && params.RarityRank != levels.HighestRank()) {
        params.AddRank();
        // Counted before the increment, so the first rise takes imgPathList[0]. With no picture
        // left for a rise, the old one stays and no sound plays, but the rise still counts.
        const auto picture = static_cast<size_t>(m_RankUpCount);
        if (picture < card.imgPathList.size()) {
            SoundCalls::PlaySE("4", 1);
            App::Texture()->load(m_CharaImage, ImageLoadManager::I()->GetLeaderURI(
                                                   card.imgPathList[picture], params.PhotoVersion));
        }
        ++m_RankUpCount;
        most = levels.Of(params.RarityRank).value_or(*most);
    }
    // Stored before ShowLevel, which asks the card whether it is at its maximum.
    params.SetMaxLv(*most);
    ShowLevel(*card.playerInfo, *most);
}

void MatchupRACharaStatusUI::ShowLevel(const PlayerInfo& card, int most) {
    m_LvLabel->SetText(card.LevelMax() ? "Lv.Max"
                                       : fmt::format("Lv.[ff0000]{}[-]/{}", card.Level(), most));
}

// Reinforcements

void MatchupRACharaStatusUI::SetCounts(const PlayerInfo& card, int raSeason) {
    const int steps = card.LimitBreakLv(), grade = card.GradeLevel();
    const int rank = card.MyInfo()->Params.RarityRank;
    // Steps past the third are cut off here and counted as awakenings below, where fewer than
    // three give 0 rather than a negative number.
    SetText(m_ReinforcementSPNow, CountText(std::min(steps, SPSteps), SPSteps));
    SetText(m_ReinforcementGradeNow,
            CountText(grade, MemberParam::RarityRankToMaxGradeLevel(rank, raSeason)));
    SetText(m_ReinforcementAwakeNow, CountText(std::max(steps - SPSteps, 0), m_AwakeMax));
    // The first grade swaps the SP display for the grade display.
    SetShown(m_ReinforcementSP, grade < 1);
    SetShown(m_ReinforcementGrade, grade > 0);
}

void MatchupRACharaStatusUI::SetAdditions(const PlayerInfo& card) {
    constexpr int fontSize = 18, fontSizeOfTwo = 16;  // where both stand in one line
    const auto& points = card.LimitBreakAddPoints();
    for (size_t i = 0; i < m_StatusSPLabel.size(); ++i) {
        // Places without points count as 0, and a value of 0 hides the label's whole owner.
        const int added = i < points.size() ? points[i] : 0;
        m_StatusSPLabel[i]->SetText(fmt::format("SP{}", added));
        m_StatusSPLabel[i]->Owner().SetActive(added != 0);
    }
    for (size_t i = 0; i < m_StatusGradeLabel.size(); ++i) {
        const int grade = card.GradeStatus(static_cast<int>(i));
        m_StatusGradeLabel[i]->SetText(fmt::format("G{}", grade));
        m_StatusGradeLabel[i]->Owner().SetActive(grade != 0);
        // SP and grade labels with the same index share a line. The size is set both ways, so a
        // card without a grade gets the larger font back after one that had it.
        if (i < m_StatusSPLabel.size()) {
            m_StatusSPLabel[i]->SetFontSize(grade != 0 ? fontSizeOfTwo : fontSize);
        }
    }
}

// Positions and order

/// The main position first, then the others as the card has them.
void MatchupRACharaStatusUI::SetPositions(const PlayerInfo& card) {
    constexpr std::array marks{"", "positionmark_03_dugout_weakpoint",
                               "positionmark_02_dugout_usually",
                               "positionmark_01_dugout_specialty"};
    if (!m_PositionIconGrid) return;
    std::vector<std::pair<int, int>> shown;  // with the card's grade there
    for (const std::string& entry : card.Positions()) {
        const int position = Member::PositionOf(entry);
        if (position < 0) continue;
        // With positions 5, 8 and 3 and main position 8, the order becomes 8, 5, 3.
        const auto place = position == card.MainPos() ? shown.begin() : shown.end();
        shown.insert(place, {position, GradeOf(entry)});
    }
    // Icons without a position are hidden, and positions beyond the last icon are dropped.
    for (int i = 0; i < m_PositionIconGrid->ChildCount(); ++i) {
        const Ref<Node> icon = m_PositionIconGrid->Child(i);
        const bool hasOne = static_cast<size_t>(i) < shown.size();
        icon->SetActive(hasOne);
        if (!hasOne) continue;
        const auto& [position, grade] = shown[static_cast<size_t>(i)];
        icon->Get<SpriteView>()->SetSprite(MemberParam::GetPositionIconNameString(position, 0));
        icon->Find("Mark")->Get<SpriteView>()->SetSprite(marks[static_cast<size_t>(grade)]);
    }
}

void MatchupRACharaStatusUI::SetBattingOrder(const PlayerInfo& card) {
    // Indexed by grade, while the sprite numbers run the other way: grade 3 takes
    // "battingorder_01".
    constexpr std::array marks{"", "battingorder_03", "battingorder_02", "battingorder_01"};
    SetShown(m_BattingOrderGrid, !IsPitcher(card));
    // Emptied first, since only slots named by the card are set below and marks of the card before
    // would remain.
    for (const auto& sprite : m_BattingOrder) sprite->SetSprite("");
    for (const std::string& entry : card.Lineups()) {
        const int slot = Member::PositionOf(entry);
        // Slots count from 1, the sprites from 0; entries outside the grid are skipped.
        if (slot < 1 || slot > static_cast<int>(m_BattingOrder.size())) continue;
        m_BattingOrder[static_cast<size_t>(slot - 1)]->SetSprite(
            marks[static_cast<size_t>(GradeOf(entry))]);
    }
}

void MatchupRACharaStatusUI::SetParams(const PlayerInfo& card) {
    constexpr std::array<const char*, 3> pitcher{"st_fast", "st_control", "st_change"};
    constexpr std::array<const char*, 3> batter{"st_hit", "st_defense", "st_run"};
    const bool isPitcher = IsPitcher(card);
    if (m_TopParamUI) m_TopParamUI->SetSprite(isPitcher ? "st_2" : "st_1");
    // Limited to the shorter list, so a layout may have fewer than three sprites or labels.
    for (size_t i = 0; i < std::min(m_ParamUI.size(), pitcher.size()); ++i) {
        m_ParamUI[i]->SetSprite(isPitcher ? pitcher[i] : batter[i]);
    }
    const std::array values{card.Parameter1(), card.Parameter2(), card.Parameter3()};
    for (size_t i = 0; i < std::min(m_Param.size(), values.size()); ++i) {
        m_Param[i]->SetText(std::to_string(values[i]));
    }
}

}  // namespace game
