/*
 * Reads a challenge from the server's JSON into one shared object, and the outcome of its at-bat
 * into a result that makes the dialog texts. Create fills the shared object through Read, which
 * first clears the old teams and players, then takes the stadium, the event and both teams. Batter
 * and pitcher are built from complete teams only, so IsComplete has to hold before either is used.
 * The strike count lives apart from this object, in the device's settings.
 */
#include "game/events/miracle/atbat/MiracleHomerunData.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "engine/files/Settings.h"
#include "game/app/GameData.h"
#include "game/data/UtilJSON.h"
#include "game/net/OpenPlays.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game {

namespace {

constexpr char StrikesKey[] = "MiracleHomerunStrikeCount";
const OpenPlays s_openPlays{StrikesKey};
constexpr int OpponentSide = 0, PlayerSide = 1;

Baseball::Pennant::Lineup ReadPlayer(const JSONElement& element) {
    auto player = UtilJSON::Deserialize<Baseball::Pennant::Lineup>(element);
    if (const JSONElement chara = element.getElement("chara")) {
        UtilJSON::Deserialize(player.charaData, chara);
    }
    if (const JSONElement profile = element.getElement("prof")) {
        UtilJSON::Deserialize(player.profile, profile);
    }
    return player;
}

MiracleHomerunData::Team ReadTeam(const JSONElement& element) {
    MiracleHomerunData::Team team;
    const JSONElement players = element.getElement("players");
    // Batters get keys 1 to 11 at most, as key 12 is the pitcher's: a list of 15 players is cut to
    // 11, and a missing list gives none.
    const int count =
        players ? std::min(players.getCount(), MiracleHomerunData::PitcherKey - 1) : 0;
    for (int i = 0; i < count; ++i) team[i + 1] = ReadPlayer(players.get(i));
    if (const JSONElement pitcher = UtilJSON::GetRecord(element, "pitcher")) {
        team[MiracleHomerunData::PitcherKey] = ReadPlayer(pitcher);
    }
    return team;
}

}  // namespace

std::shared_ptr<MiracleHomerunData> MiracleHomerunData::Create(const JSONElement& element) {
    // An object that exists is filled again rather than replaced, so holders of an earlier pointer
    // see the new challenge too.
    if (!instance) instance = std::make_shared<MiracleHomerunData>();
    instance->Read(element);
    return instance;
}

void MiracleHomerunData::Read(const JSONElement& element) {
    star = medalNum = rarevoveCutinType = 0;
    climax = rainbow = false;
    pitcherSetting = {};
    lineup = {};
    batter = nullptr;
    pitcher = nullptr;

    // The random globe is only a default: one named in the reply takes its place.
    globe = Random::Range(0, 2);
    UtilJSON::GetInt(globe, "globe", element);
    UtilJSON::GetInt(stadiumId, "stadiumId", element);
    if (const JSONElement infos = UtilJSON::GetRecord(element, "stadiumInfos")) {
        GameData::StadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(infos);
        StadiumDataModel::Shared().CurrentStadium = static_cast<StadiumType>(stadiumId);
    }
    const JSONElement event = element.getElement("eventData");
    if (!event) return;
    UtilJSON::Deserialize(*this, event);
    homurunIncentives = UtilJSON::DeserializeMembers<Incentive>(event, "homurunIncentives");
    if (const JSONElement speeds = event.getElement("pitcherSetting")) {
        UtilJSON::Deserialize(pitcherSetting, speeds);
    }
    ReadTeams(event);
    UtilJSON::GetInt(seasonEffectType, "seasonEffectType", element);
}

void MiracleHomerunData::ReadTeams(const JSONElement& event) {
    constexpr int batterIndex = 3;  // the fourth: the bases are set for him
    const JSONElement user = event.getElement("user"), opponent = event.getElement("targetUser");
    if (!user || !opponent) return;
    lineup[PlayerSide] = ReadTeam(user);
    lineup[OpponentSide] = ReadTeam(opponent);
    // A complete team has at least nine players, so batterIndex exists in the list; otherwise
    // batter and pitcher stay null.
    if (!IsComplete()) return;
    // The pitcher comes first, since the batter is built with his type.
    pitcher = std::make_shared<PitcherParam>(UtilJSON::GetRecord(opponent, "pitcher"), "prof");
    // Index 3 of the JSON list is key 4 in the lineup, as ReadTeam counts from 1.
    batter = std::make_shared<BatterParam>(user.getElement("players").get(batterIndex), 1,
                                           pitcher->Type(), "prof");
}

bool MiracleHomerunData::IsComplete() const {
    constexpr auto isComplete = [](const Team& team) {
        // ReadTeam numbers batters without gaps, so key 9 stands for keys 1 to 9.
        constexpr int lastBatter = 9;
        return team.contains(lastBatter) && team.contains(PitcherKey);
    };
    return isComplete(lineup[0]) && isComplete(lineup[1]);
}

int MiracleHomerunData::StrikeCount() {
    return Settings::GetInt(StrikesKey);
}

void MiracleHomerunData::SetStrikeCount(int count) {
    Settings::SetInt(StrikesKey, count);
    Settings::Flush();
}

// The result

void MiracleHomerunData::MiracleHomerunBattingResult::Deserialize(const JSONElement& reply) {
    UtilJSON::Deserialize(*this, reply);
    homurunIncentives = UtilJSON::DeserializeMembers<Incentive>(reply, "homurunIncentives");
    nextIncentives = UtilJSON::DeserializeMembers<Incentive>(reply, "nextIncentives");
    if (const JSONElement milestones = reply.getElement("medalIncentives")) {
        for (const JSONElement milestone : milestones) {
            // Kept in the reply's order, in which GetMedalIndentive hands them out.
            medalIncentives.push_back(PennantMedalIncentive::Deserialize(milestone));
        }
    }
}

std::string MiracleHomerunData::MiracleHomerunBattingResult::GetHomerunIncentive() const {
    std::string text;
    if (!rarevoveIncentives.empty()) text += "[00FFFF]" + rarevoveIncentives + "[-]\n\n";
    text += battleIncentives + "\n";
    // Each text ends its own line, so the total stands on the last one: with 120 medals it reads
    // total:[00ff00]120トッボメダル[-].
    for (const Incentive& incentive : homurunIncentives) text += incentive.text + "\n";
    return text + fmt::format("total:[00ff00]{}トッボメダル[-]", totalMedal);
}

std::string MiracleHomerunData::MiracleHomerunBattingResult::GetNextIncentive() const {
    std::string rewards;
    for (const Incentive& incentive : nextIncentives) {
        // A break goes between rewards, not after the last, so the closing tag follows the final
        // text directly.
        if (!rewards.empty()) rewards += "\n";
        rewards += incentive.text;
    }
    return fmt::format("あと[ffff00]{}トッボメダル[-]獲得で\n[ff00ff]{}[-]プレゼント！",
                       nextIncentiveMedal, rewards);
}

std::optional<PennantMedalIncentive>
MiracleHomerunData::MiracleHomerunBattingResult::GetMedalIndentive() {
    if (medalIncentives.empty()) return {};
    // Taken out of the queue as it is returned, so a caller can ask until the result is empty.
    const PennantMedalIncentive next = std::move(medalIncentives.front());
    medalIncentives.pop_front();
    return next;
}

}  // namespace game
