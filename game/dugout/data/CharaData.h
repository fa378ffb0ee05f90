#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/app/CardPictures.h"
#include "game/cards/data/CharaRole.h"
#include "game/cards/data/Member.h"
#include "game/dugout/data/CharaRecords.h"
#include "game/dugout/data/DugoutSlots.h"
#include "game/dugout/data/ServantData.h"

namespace game::Dugout {

using RarityRank = MemberParam::RarityRank;

/// What a whole team gives each of its cards, in percent.
struct CapaBonus {
    int SPMaxBonus = 0;  // only for cards of the memorial season
    int nSamuraiBonus = 0, TimeSwapBonus = 0, crownBonus = 0;
    int otherTeamBonus = 0, captaincyBonus = 0;
};

/// An owned card as the dugout, and all screens with card faces, see it: a player, a mascot, a
/// coach or a head coach. Share it as Chara. A reply replaces the whole record, so who keeps one
/// over a request looks it up again by id.
struct CharaData {
    static constexpr int SUBABILITY_COUNT = 5;
    static constexpr int OLD_SUBABILITY_COUNT = 4;  // when a reply doesn't say how many
    static constexpr int STOP_SILHOUETTE = 1;

    // The keys of the card object, then those of its object "chara".
    FIELDS(id, charaId, lv, exp, p1, p2, p3, pos, lineup, abLv, ngTradePresent,
           absoluteNgTradePresent, dugout, dugoutservant, subdugout, subdugoutservant, isCamp,
           isServant, limitBreak, grade, serial, prof, mascotProf, rec, name, season, maxLv, maxP1,
           maxP2, maxP3, pv, uniform, special_uniform_url, mainPos, team, cost, price, stop, ab,
           abn, rarity, rarityRank, role, RA, isAssistant, isDravik, isAnnivReward, isCaptaincy,
           isCoaching, is2015Award, ob, is2015Memorial, isIgnoreMainRule, hasSamuraiBonus, prize,
           timeslip, hasTimeSlipBonus, hasCrownBonus, teamBonusList, servantsBonusBuff, isHeadCoach,
           isCoach, isServantOnly, isRarevove, mvpImageUrl, effectType, animationType,
           specialEffect, parts)

    static Chara Create(const JSONElement& card);
    void Deserialize(const JSONElement& card);
    /// The dugout's top reply differs: "chara" wins over the card object, a grade of 0 counts as no
    /// entry, and a sub ability without an id has no name.
    void DeserializeFromTop(const JSONElement& card);
    /// From the object's "ucSubAbility", in place: whoever shows this card keeps it.
    void UpdateSubability(const JSONElement& object);
    void SetSoloRule(int p1, int p2, int p3);
    void SetTeamRule(int p1, int p2, int p3);

    // What it is

    bool IsMascot() const { return MemberParam::IsMascot(mainPos); }
    bool IsMascotGame() const { return MemberParam::IsGameMascot(mainPos); }
    bool IsMascotBatting() const { return MemberParam::IsBattingMascot(mainPos); }
    bool IsPitcher() const { return MemberParam::PitcherPos(mainPos); }
    bool IsBatter() const { return isPlayer() && !IsPitcher(); }
    bool IsFielder() const { return IsBatter(); }
    bool isPlayer() const { return !isHeadCoach && !isCoach && !IsMascot() && !IsGrzSP(); }
    bool IsGrzSP() const { return isRarevove && role == CharaRole::BATTLE_CHEER; }
    bool IsSilhouette() const { return stop == STOP_SILHOUETTE; }
    bool IsVelmora() const { return team == 31; }
    CharaRole::RoleId RoleID() const { return CharaRole::RoleId(role); }

    bool isFlashEffect() const;
    bool isGloriousEffect() const { return rarityRank >= RarityRank::RARITY_RANK_GLR; }
    bool isGloriousHeadCoach() const { return isGloriousEffect() && isHeadCoach; }
    bool isSeason15RA() const { return RA && season >= 1501 && season <= 1599; }
    bool isSpecialTrainingRarity() const;
    bool highRarity() const;  // by the current season's measure
    bool untradableRarity() const { return highRarity(); }
    bool HasEffectType() const { return effectType > 0; }
    bool HasAnimationType() const { return animationType > 0; }
    bool HasEffectOrAnimation() const;

    // Where it stands, and how well it does there

    bool IsStartMember() const { return lineup != 0; }
    DUGOUT_LINEUP GetLineup() const { return DUGOUT_LINEUP(lineup); }
    DUGOUT_POSLINEUP GetPosLineup() const;
    DUGOUT_GRADE GetProperPosition(DUGOUT_POSLINEUP slot) const;
    DUGOUT_GRADE GetProperPosition(DUGOUT_POSITION position) const;
    DUGOUT_GRADE GetProperLineup(DUGOUT_LINEUP slot) const;

    // Strength. An index is 1 to 3; others give 0.

    int GetParam(int index) const;  // with what support cards add
    int Param1() const { return GetParam(1); }
    int Param2() const { return GetParam(2); }
    int Param3() const { return GetParam(3); }
    int RuleParam1() const {
        return SoloRuleParam1 + TeamRuleParam1;
    }  // changes by the cup's rules
    int RuleParam2() const { return SoloRuleParam2 + TeamRuleParam2; }
    int RuleParam3() const { return SoloRuleParam3 + TeamRuleParam3; }
    int ParamTotal() const;
    /// In these slots; 0 without a position. DugoutCapacityUtil has the bonuses of a team.
    int64_t GetCapa(DUGOUT_POSLINEUP setpos, DUGOUT_LINEUP setlineup, const CapaBonus& bonus = {},
                    int64_t servantsBuff = 0) const;

    // Support cards

    bool HasServant() const;
    bool IsSetServant() const;  // any but one of the hero's interview
    int GetServantsCount() const;
    bool CanEnterAnyServantSlot() const { return isAssistant || isDravik || isAnnivReward; }
    std::string GetServantId(ServantType type) const;  // empty without one
    std::string GetServantThumbnailUrl(ServantType type) const;
    int GetServantParam(int index) const;
    int ServantParam1() const { return GetServantParam(1); }
    int ServantParam2() const { return GetServantParam(2); }
    int ServantParam3() const { return GetServantParam(3); }
    int GetServantParam(int index, ServantType type) const;
    int GetBonusParam(int index) const;
    int AddBonusP1() const { return GetBonusParam(1); }
    int AddBonusP2() const { return GetBonusParam(2); }
    int AddBonusP3() const { return GetBonusParam(3); }
    int GetBonusParam(int index, const std::string& ucId) const;
    int GetServantBBParam(int index) const;

    // What the player may do with it

    bool IsSell() const;
    bool IsSell_HighRarity() const;  // in the sale of rare cards
    bool IsTrade() const;
    bool IsGoFarm() const;
    bool IsLeader() const;  // of the team that the dugout shows
    bool CanCaptain() const;
    bool CanSubAbilityStrengthen() const;
    bool IsMascot_LearnableSubAbility() const;
    bool IsAdjustmentPitcther() const;  // rests
    int64_t GetRemainingTime() const;   // seconds of rest; below 0 when it is over

    // Texts

    std::string GetName() const;
    std::string ShortMainAbi() const;   // "【打】"
    std::string Skill() const;          // "【打】強打 + 2"
    std::string SkillCategory() const;  // "【打】+2"
    int AbilityCategoryId() const { return MemberParam::AbilityCategoryId(ab); }
    std::string GetBattingHand() const;
    std::string GetPitchingHand() const;
    std::string GetThumbnailUrl() const;
    std::string GetBigThumbnailUrl() const;
    operator CardIdentity() const { return {charaId, std::to_string(season), team, pv}; }
    operator game::CardParts() const;

    std::string id;       // the owned card
    std::string charaId;  // its master card
    int lv = 0, exp = 0;
    int p1 = 0, p2 = 0, p3 = 0;  // batting, fielding, running; fastball, control, breaking balls
    int pos = 0;                 // where a batter plays: DUGOUT_POSLINEUP
    int lineup = 0;              // DUGOUT_LINEUP
    int abLv = 0;
    bool ngTradePresent = false;          // may not be traded until released
    bool absoluteNgTradePresent = false;  // … never
    bool dugout = false, dugoutservant = false;
    bool subdugout = false, subdugoutservant = false;  // the same in the cup's team
    bool isCamp = false;
    bool isServant = false;  // supports another card
    std::optional<CharaProfile> prof;
    std::optional<MascotProfile> mascotProf;
    std::optional<CharaRecord> rec;
    std::optional<CharaSerial> serial;
    std::optional<CharaLimitBreak> limitBreak;
    std::optional<GradeData> grade;
    std::vector<ServantData> Servants;
    std::array<std::string, SUBABILITY_COUNT> SubabilityNames;
    std::array<int, SUBABILITY_COUNT> SubabilityIds{};  // 0: the slot is empty
    int currentSubabilityNum = 0, maxSubabilityNum = 0;
    int64_t RecoverAt = 0;  // Unix seconds, or Member::INVALID_DATETIME
    std::string getDate;    // as the server writes it

    std::string name;
    int season = 0;  // two-digit year and the season's number: 2202
    int maxLv = 0, maxP1 = 0, maxP2 = 0, maxP3 = 0;
    int pv = 0;           // version of the photo
    std::string uniform;  // number on the shirt
    std::string special_uniform_url;
    int mainPos = 0;  // DUGOUT_POSITION
    int team = 0;     // 1 to 12 are the clubs
    int cost = 0, price = 0;
    int stop = 0;
    int ab = 0;  // main ability
    std::string abn;
    int rarity = 0;      // MemberParam::Rarity
    int rarityRank = 0;  // RarityRank
    int role = 0;        // CharaRole::RoleId
    GradeMap<DUGOUT_POSITION> Positions;
    GradeMap<DUGOUT_LINEUP> Lineups;
    bool RA = false;  // can be trained in the quest
    bool isAssistant = false, isDravik = false, isAnnivReward = false;
    bool isCaptaincy = false, isCoaching = false;
    bool is2015Award = false, ob = false, is2015Memorial = false;
    bool isIgnoreMainRule = false;  // of the cup
    bool hasSamuraiBonus = false, hasCrownBonus = false, hasTimeSlipBonus = false;
    bool prize = false, timeslip = false;
    std::vector<std::string> teamBonusList;  // keys of DugoutTeamBonusData
    int64_t servantsBonusBuff = 0;           // strength that support cards add as a whole
    bool isHeadCoach = false, isCoach = false;
    bool isServantOnly = false;
    bool isRarevove = false;
    std::string mvpImageUrl;
    int effectType = 0, animationType = 0;  // 0: none
    std::string specialEffect;
    std::optional<CardParts> parts;

    int SoloRuleParam1 = 0, SoloRuleParam2 = 0, SoloRuleParam3 = 0;
    int TeamRuleParam1 = 0, TeamRuleParam2 = 0, TeamRuleParam3 = 0;

private:
    void ReadOwn(const JSONElement& card);
    void ReadMaster(const JSONElement& chara);
    void ReadRest(const JSONElement& card);
    void ReadSubability(const JSONElement& subAb, bool nameNeedsId);
    void NameMissingSubability();
    bool IsBound() const;  // to a team or another card
};

template <class Slot>
Slot SlotMap<Slot>::Find(const CharaData& card) const {
    for (const auto& [slot, other] : m_slots) {
        if (other && (other.get() == &card || other->id == card.id)) return slot;
    }
    return Slot::L_NONE;
}

template <class Slot>
CharaList SlotMap<Slot>::Cards() const {
    CharaList cards;
    cards.reserve(m_slots.size());
    for (const auto& entry : m_slots) {
        if (entry.second) cards.push_back(entry.second);
    }
    return cards;
}

}  // namespace game::Dugout
