/*
 * Fills a card record from the server's JSON and answers from it how strong the card is, where it
 * fits and what may be done with it. A reply has two layers, the owned card and its master card in
 * "chara", which share some keys, so the order in which the two are read decides which value
 * stays. Placeholder names come last because they depend on fields of both. The later queries
 * compute afresh from the stored fields on each call. Some of them also read DugoutData::topData,
 * and give a cautious default while it is null.
 */
#include "game/dugout/data/CharaData.h"

#include <algorithm>
#include <span>
#include <tuple>

#include "engine/data/Date.h"
#include "game/cards/data/DugoutFilter.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"

namespace game::Dugout {

namespace {

// Keys are numbers written as text, so {"3": 2} stores grade 2 under Key(3). With keepsNone false
// a grade of 0 leaves no entry, and the lookups then use their own default for it. Entries are
// added to the map, which is not cleared first.
template <class Key>
void ReadGrades(GradeMap<Key>& grades, const JSONElement& object, bool keepsNone) {
    if (!object) return;
    for (const std::string& key : object.getKeys()) {
        const int grade = object.getValueInt(key);
        if (grade != 0 || keepsNone) grades.Set(Key(std::atoi(key.c_str())), DUGOUT_GRADE(grade));
    }
}

// The index counts from 1 while the array counts from 0, hence the range check before the member
// pointer is picked.
int Sum(std::span<const ServantData> servants, int index,
        const std::array<int ServantData::*, 3>& fields) {
    if (index < 1 || index > 3) return 0;
    int sum = 0;
    for (const ServantData& servant : servants) sum += servant.*fields[index - 1];
    return sum;
}

constexpr std::array Gains = {&ServantData::addP1, &ServantData::addP2, &ServantData::addP3};
constexpr std::array BonusGains = {&ServantData::addBonusP1, &ServantData::addBonusP2,
                                   &ServantData::addBonusP3};
constexpr std::array BBBonusGains = {&ServantData::addBBBonusP1, &ServantData::addBBBonusP2,
                                     &ServantData::addBBBonusP3};

// The result points into the vector, so it holds only until the vector changes. Null when no entry
// of that type is set up.
const ServantData* Find(const std::vector<ServantData>& servants, ServantType type) {
    const auto servant = std::ranges::find_if(
        servants, [type](const ServantData& s) { return s.IsSetup() && s.SlotType() == type; });
    return servant == servants.end() ? nullptr : &*servant;
}

/// Per cent, by how well the card does there.
int PositionFactor(DUGOUT_GRADE grade) {
    switch (grade) {
        case DUGOUT_GRADE::NONE:
            return 50;
        case DUGOUT_GRADE::WEAK:
            return 95;
        case DUGOUT_GRADE::STRONG:
            return 105;
        default:
            return 100;
    }
}

// A missing grade costs nothing in the batting order, while on the field it halves the value.
int OrderFactor(DUGOUT_GRADE grade) {
    return grade == DUGOUT_GRADE::NONE ? 100 : PositionFactor(grade);
}

/// How often each parameter counts for those who do one thing only. Null for all others.
const std::array<int, 3>* Weights(DUGOUT_POSLINEUP slot) {
    // Static, because the caller gets a pointer to one of them. Each adds up to 3, like the three
    // parameters of a card that counts each once.
    static constexpr std::array<int, 3> Hitter{2, 0, 1}, PinchHitter{3, 0, 0}, Runner{0, 0, 3},
        Defender{0, 3, 0};
    using enum DUGOUT_POSLINEUP;
    switch (slot) {
        case L_DH:
            return &Hitter;
        case L_PH:
            return &PinchHitter;
        case L_PR:
            return &Runner;
        case L_DI:
        case L_DO:
        case L_SC1:
        case L_SC2:
            return &Defender;
        default:
            return nullptr;
    }
}

std::string Hand(int hand, const char* right, const char* left, const char* both) {
    return hand == 1 ? right : hand == 2 ? left : hand == 3 ? both : "";
}

/// What "chara" may have, too, but of the master card.
auto OwnValues(CharaData& card) {
    // A tuple of references: assigning one to another copies the listed members from card to card.
    // A key that occurs in both objects and must keep the owned card's value in DeserializeFromTop
    // has to be in this list.
    return std::tie(card.id, card.charaId, card.lv, card.exp, card.p1, card.p2, card.p3, card.pos,
                    card.lineup, card.abLv, card.ngTradePresent, card.absoluteNgTradePresent,
                    card.dugout, card.dugoutservant, card.subdugout, card.subdugoutservant,
                    card.isCamp, card.isServant);
}

}  // namespace

// The result is never null; an empty element gives a card with default values.
Chara CharaData::Create(const JSONElement& card) {
    auto chara = std::make_shared<CharaData>();
    chara->Deserialize(card);
    return chara;
}

// The master card is read first, so a key that the card object has as well ends with the owned
// card's value. The grades follow because isPlayer and IsMascot need the fields read before.
void CharaData::Deserialize(const JSONElement& card) {
    if (!card) return;
    const JSONElement chara = card.getElement("chara");
    ReadMaster(chara);
    ReadOwn(card);
    if (chara && (isPlayer() || IsMascot())) {
        const JSONElement positions = chara.getElement("positions");
        ReadGrades(Positions, positions, false);
        // GetProperPosition takes an empty map for "NORMAL everywhere". If all grades are 0, as in
        // {"3": 0, "4": 0}, the first pass stores nothing, so the second keeps the zeros to make
        // the map non-empty.
        if (Positions.empty()) ReadGrades(Positions, positions, true);  // it can play nowhere
        // Zeros are kept here because GetProperLineup takes a missing entry for NORMAL.
        if (isPlayer()) ReadGrades(Lineups, chara.getElement("lineups"), true);
    }
    if (const JSONElement subAb = card.getElement("subAb")) ReadSubability(subAb, false);
    ReadRest(card);
}

void CharaData::DeserializeFromTop(const JSONElement& card) {
    if (!card) return;
    const JSONElement chara = card.getElement("chara");
    ReadOwn(card);
    // Taken between the two reads: ReadMaster overwrites shared keys such as lv, and the next line
    // but one puts the owned card's values back. Shared keys outside OwnValues keep what "chara"
    // says.
    CharaData own = *this;
    ReadMaster(chara);
    OwnValues(*this) = OwnValues(own);
    if (chara) {
        ReadGrades(Positions, chara.getElement("positions"), false);
        ReadGrades(Lineups, chara.getElement("lineups"), false);
    }
    if (const JSONElement subAb = card.getElement("subAb")) ReadSubability(subAb, true);
    ReadRest(card);
}

void CharaData::ReadOwn(const JSONElement& card) {
    UtilJSON::Deserialize<CharaData, CharaProfile, MascotProfile, CharaRecord, CharaSerial,
                          CharaLimitBreak, GradeData>(*this, card);
    // IsStartMember tests for anything but 0, so a negative value would count as a place in the
    // team and bind the card.
    lineup = std::max(lineup, 0);  // a place in lists
}

void CharaData::ReadMaster(const JSONElement& chara) {
    if (chara) UtilJSON::Deserialize<CharaData, CardParts>(*this, chara);
}

void CharaData::ReadRest(const JSONElement& card) {
    // Without this key the support cards stay as they were.
    if (const JSONElement servants = card.getElement("servants")) {
        Servants = UtilJSON::DeserializeArray<ServantData>(servants);
    }
    // If the text can't be read, RecoverAt keeps its value. On a new card that is 0, long past, so
    // the card does not rest.
    if (UtilJSON::HasValue(card, "recoverAt")) {
        // What is no date must not cost the whole roster.
        RecoverAt = Member::ReadRecoverAt(card.getValueString("recoverAt")).value_or(RecoverAt);
    }
    if (const JSONElement dt = card.getElement("dt")) UtilJSON::GetString(getDate, "date", dt);
    // Has to come after all other reading: it looks at the first name, and CanSubAbilityStrengthen
    // needs season, rank and the coach flags.
    NameMissingSubability();
}

void CharaData::ReadSubability(const JSONElement& subAb, bool nameNeedsId) {
    static constexpr const char *Ids[] = {"ab1", "ab2", "ab3", "ab4", "ab5"},
                                *Names[] = {"abn1", "abn2", "abn3", "abn4", "abn5"};
    for (size_t i = 0; i < SUBABILITY_COUNT; ++i) {
        UtilJSON::GetInt(SubabilityIds[i], Ids[i], subAb);
        // Only the name is skipped. The id has been read already, so an emptied slot still gets
        // its 0.
        if (SubabilityIds[i] == 0 && nameNeedsId) continue;
        UtilJSON::GetString(SubabilityNames[i], Names[i], subAb);
    }
    UtilJSON::GetInt(currentSubabilityNum, "lv", subAb);
    // Set before reading, so that a reply without "maxLv" gives the old count and not that of an
    // earlier reply.
    maxSubabilityNum = OLD_SUBABILITY_COUNT;
    UtilJSON::GetInt(maxSubabilityNum, "maxLv", subAb);
}

// Puts a text for the player into the first slot, either "not acquired yet" or "can't be set". A
// name there is therefore no proof of an ability; the ids tell.
void CharaData::NameMissingSubability() {
    if (!SubabilityNames[0].empty()) return;
    SubabilityNames[0] = CanSubAbilityStrengthen() ? "サブアビ未取得" : "サブアビ設定不可";
}

void CharaData::UpdateSubability(const JSONElement& object) {
    // Cleared first, so that abilities the reply no longer has disappear and the placeholder can
    // take the first slot.
    SubabilityNames = {};
    SubabilityIds = {};
    if (const JSONElement subAb = object.getElement("ucSubAbility")) ReadSubability(subAb, false);
    NameMissingSubability();
}

void CharaData::SetSoloRule(int p1, int p2, int p3) {
    SoloRuleParam1 = p1;
    SoloRuleParam2 = p2;
    SoloRuleParam3 = p3;
}

// These count in ParamTotal but not in GetCapa, which adds the solo parameters only.
void CharaData::SetTeamRule(int p1, int p2, int p3) {
    TeamRuleParam1 = p1;
    TeamRuleParam2 = p2;
    TeamRuleParam3 = p3;
}

bool CharaData::isFlashEffect() const {
    return rarityRank == RarityRank::RARITY_RANK_DIA || rarityRank == RarityRank::RARITY_RANK_XTR;
}

bool CharaData::isSpecialTrainingRarity() const {
    return DugoutFilter::HighRarityCoach(rarity);
}

// The bar moves with the running season: in 2400 it is HRC, in 2500 FAL. Without top data, or in
// other seasons, no card reaches it, so it blocks neither sale nor trade then.
bool CharaData::highRarity() const {
    if (!DugoutData::topData) return false;
    switch (DugoutData::topData->nowSeasonYear) {
        case 2400:
            return rarityRank >= RarityRank::RARITY_RANK_HRC;
        case 2500:
            return rarityRank >= RarityRank::RARITY_RANK_FAL;
        default:
            return false;
    }
}

bool CharaData::HasEffectOrAnimation() const {
    return HasEffectType() || HasAnimationType() || !specialEffect.empty();
}

// For places 1 to 9 lineup is only the batting order, and pos tells the position: lineup 4 with
// pos 6 gives slot 6. Beyond that lineup names the slot itself, so 12 gives slot 12 whatever pos
// says.
DUGOUT_POSLINEUP CharaData::GetPosLineup() const {
    const bool bats = lineup >= 1 && lineup <= 9;
    return DUGOUT_POSLINEUP(bats ? pos : lineup);
}

DUGOUT_GRADE CharaData::GetProperPosition(DUGOUT_POSLINEUP slot) const {
    return GetProperPosition(UtilDugout::ConvertToDugoutPosition(slot));
}

// Once there are entries, a position that isn't listed counts as NONE. An empty map and a mascot
// at its own position count as NORMAL.
DUGOUT_GRADE CharaData::GetProperPosition(DUGOUT_POSITION position) const {
    const bool isCheering = IsMascot() && int(position) == mainPos;
    if (isCheering || Positions.empty()) return DUGOUT_GRADE::NORMAL;
    return Positions.Get(position, DUGOUT_GRADE::NONE);
}

DUGOUT_GRADE CharaData::GetProperLineup(DUGOUT_LINEUP slot) const {
    return IsBatter() ? Lineups.Get(slot, DUGOUT_GRADE::NORMAL) : DUGOUT_GRADE::NORMAL;
}

// Every term is 0 for an index outside 1 to 3, so the sum is too.
int CharaData::GetParam(int index) const {
    const int own = index == 1 ? p1 : index == 2 ? p2 : index == 3 ? p3 : 0;
    return own + GetServantParam(index) + GetBonusParam(index);
}

int CharaData::ParamTotal() const {
    return Param1() + Param2() + Param3() + RuleParam1() + RuleParam2() + RuleParam3() +
           static_cast<int>(servantsBonusBuff);
}

// Works in three steps: the team's percentages raise the card's own parameters, the support cards'
// gains are added, then slot weights or grades apply. Each division drops its fraction at once, so
// merging the steps would change results. With a rate of 110, p1 = 55 and a gain of 5, the first
// parameter is 6050 / 100 = 60, then 65.
int64_t CharaData::GetCapa(DUGOUT_POSLINEUP setpos, DUGOUT_LINEUP setlineup, const CapaBonus& bonus,
                           int64_t servantsBuff) const {
    constexpr int MemorialSeason = 1503;
    if (setpos == DUGOUT_POSLINEUP::L_NONE) return 0;
    const int64_t rate = 100 + bonus.nSamuraiBonus + bonus.TimeSwapBonus + bonus.crownBonus +
                         bonus.otherTeamBonus + bonus.captaincyBonus +
                         (season == MemorialSeason ? bonus.SPMaxBonus : 0);
    std::array<int64_t, 3> param = {rate * p1 / 100, rate * p2 / 100, rate * p3 / 100};
    // Added after the rate, so team bonuses don't raise what support cards give.
    for (int i = 0; i < 3; ++i) param[i] += GetServantParam(i + 1) + GetBonusParam(i + 1);

    int fieldFactor = 100;
    // Slots with weights ignore the position grade, and fieldFactor stays 100.
    if (const auto* weights = Weights(setpos)) {
        for (int i = 0; i < 3; ++i) param[i] *= (*weights)[i];
    } else {
        fieldFactor = PositionFactor(GetProperPosition(setpos));
    }
    const bool bats = setlineup >= DUGOUT_LINEUP::L_1 && setlineup <= DUGOUT_LINEUP::L_9;
    // The order grade acts on the first and third parameters, the position grade on the second.
    // With 60, 40 and 50, a WEAK position and a STRONG place in the order give 63 + 38 + 52 = 153.
    // Outside places 1 to 9 the field factor serves all three.
    const int orderFactor = bats ? OrderFactor(GetProperLineup(setlineup)) : fieldFactor;
    return orderFactor * param[0] / 100 + fieldFactor * param[1] / 100 +
           orderFactor * param[2] / 100 + servantsBuff + SoloRuleParam1 + SoloRuleParam2 +
           SoloRuleParam3;
}

bool CharaData::HasServant() const {
    return std::ranges::any_of(Servants, &ServantData::IsSetup);
}

bool CharaData::IsSetServant() const {
    using enum ServantType;
    // The lambda returns a pointer, and any that isn't null counts as a match.
    return std::ranges::any_of(std::array{PLAYER, RA, PRIZE, COACHING},
                               [this](ServantType type) { return Find(Servants, type); });
}

// Goes by cId and doesn't ask IsSetup, unlike HasServant.
int CharaData::GetServantsCount() const {
    return static_cast<int>(
        std::ranges::count_if(Servants, [](const ServantData& s) { return !s.cId.empty(); }));
}

std::string CharaData::GetServantId(ServantType type) const {
    const ServantData* servant = Find(Servants, type);
    return servant ? servant->ucId : "";
}

std::string CharaData::GetServantThumbnailUrl(ServantType type) const {
    const ServantData* servant = Find(Servants, type);
    return servant ? servant->GetThumbnailUrl() : "";
}

int CharaData::GetServantParam(int index) const {
    return Sum(Servants, index, Gains);
}

int CharaData::GetServantParam(int index, ServantType type) const {
    const ServantData* servant = Find(Servants, type);
    return servant ? Sum({servant, 1}, index, Gains) : 0;
}

int CharaData::GetBonusParam(int index) const {
    return Sum(Servants, index, BonusGains);
}

// Entries that share the ucId add up.
int CharaData::GetBonusParam(int index, const std::string& ucId) const {
    int sum = 0;
    for (const ServantData& servant : Servants) {
        if (servant.ucId == ucId) sum += Sum({&servant, 1}, index, BonusGains);
    }
    return sum;
}

// Kept apart: neither GetParam nor GetCapa includes these gains.
int CharaData::GetServantBBParam(int index) const {
    return Sum(Servants, index, BBBonusGains);
}

// The common bar to sale, trade and farm. A support card of a type that IsSetServant doesn't list
// leaves the card free.
bool CharaData::IsBound() const {
    return subdugout || IsStartMember() || isServant || subdugoutservant || IsSetServant();
}

// Only RA cards are held back by season. If the limit is 2000, an RA card of 2101 stays and one of
// 1901 may go, as may any other unbound card of 2101. Until top data is there, a constant serves
// as the limit.
bool CharaData::IsSell_HighRarity() const {
    const int firstKept = DugoutData::topData ? DugoutData::topData->cannotSellRASeason
                                              : TopData::FIRST_RA_SEASON_KEPT;
    return !IsBound() && !(RA && season >= firstKept);
}

bool CharaData::IsSell() const {
    return IsSell_HighRarity() && !highRarity() && !isGloriousHeadCoach();
}

bool CharaData::IsTrade() const {
    return !IsBound() && !RA && !ngTradePresent && !untradableRarity();
}

bool CharaData::IsGoFarm() const {
    return !IsBound();
}

bool CharaData::IsLeader() const {
    if (!DugoutData::topData) return false;
    const MyData& my = DugoutData::topData->myData;
    // The cup's team has a leader of its own, and bSOC chooses which of the two is compared.
    return id == (DugoutData::bSOC ? my.subLeaderUserCharaId : my.leaderUserCharaId);
}

bool CharaData::CanCaptain() const {
    // The last test is about the slot; isPlayer has already ruled out mascot cards.
    return IsStartMember() && !IsLeader() && isPlayer() && !DugoutFilter::CheckMascot(lineup);
}

bool CharaData::CanSubAbilityStrengthen() const {
    if (isServantOnly) return false;
    // For RA cards the season alone decides, with a gap: 1403 and 1601 pass, 1503 doesn't. Other
    // cards have no gap from 1400 on.
    if (RA) return season >= 1600 || (season >= 1400 && season <= 1499);
    return season >= 1400 && !isCoach && !isHeadCoach &&
           (!IsMascot() || IsMascot_LearnableSubAbility());
}

bool CharaData::IsMascot_LearnableSubAbility() const {
    return season >= 2203 && rarityRank >= RarityRank::RARITY_RANK_PRM;
}

bool CharaData::IsAdjustmentPitcther() const {
    return IsPitcher() && GetRemainingTime() > 0;
}

int64_t CharaData::GetRemainingTime() const {
    // The marker for "no date" is not a time and must not enter the subtraction. The 0 it gives
    // means no rest, since IsAdjustmentPitcther asks for more than 0.
    return RecoverAt == Member::INVALID_DATETIME ? 0 : RecoverAt - Date::Now();
}

std::string CharaData::GetName() const {
    return MemberParam::NameOnCard(name, RA, season);
}

std::string CharaData::ShortMainAbi() const {
    return MemberParam::AbilityCategoryName(ab);
}

std::string CharaData::Skill() const {
    return MemberParam::SkillText(ab, abn, abLv);
}

std::string CharaData::SkillCategory() const {
    return isRarevove ? ShortMainAbi() : fmt::format("{}+{}", ShortMainAbi(), abLv);
}

std::string CharaData::GetBattingHand() const {
    // Empty without a profile, as for a code other than 1 to 3.
    return prof ? Hand(prof->bhand, "右打ち", "左打ち", "両打ち") : "";
}

std::string CharaData::GetPitchingHand() const {
    return prof ? Hand(prof->phand, "右投げ", "左投げ", "両投げ") : "";
}

std::string CharaData::GetThumbnailUrl() const {
    return CardIdentity(*this).Path("thumb", ".jpg");
}

std::string CharaData::GetBigThumbnailUrl() const {
    const char* folder = season >= 1300 ? "leader" : "card";
    return CardIdentity(*this).Path(folder, ".jpg");
}

// The target is the type in namespace game, not the Dugout::CardParts held in parts. Without parts
// its pictures keep their defaults, and only a mascot with a profile passes on the profile's id.
CharaData::operator game::CardParts() const {
    game::CardParts card{.season = season,
                         .team = team,
                         .uniform = uniform,
                         .special_uniform_url = special_uniform_url};
    if (parts) {
        card.back = parts->back;
        card.logo = parts->logo;
        card.copyright = parts->copyright;
    }
    if (IsMascot() && prof) card.mascotProfile = prof->id;
    return card;
}

std::string ServantData::GetThumbnailUrl() const {
    return CardIdentity(*this).Path("thumb/", ".jpg");
}

}  // namespace game::Dugout
