/*
 * Turns the boot document into a MatchResult. Parse first has ParseBattleData read the match
 * itself, then adds the settings around it, which have defaults or warnings instead of errors.
 * Inside, Read fills the match in place, section by section, with helpers for a player, a play and
 * half an inning. An exception from any of them ends the reading of the match, but not of the
 * settings.
 */
#include "game/playback/battle/MatchDataParser.h"

#include "game/app/Debug.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"

namespace game::Playback {

namespace {

/// Both entries of a member; both have to be there.
template <class Read>
void ForBothSides(const JSONElement& data, const char* key, Read read) {
    const JSONElement list = data.get(key);
    for (int side = 0; side < 2; ++side) {
        const JSONElement entry = list.get(side);
        // Names the entry, such as lineup[1], for the error line.
        if (!entry) throw JSONKeyNotFoundException(fmt::format("{}[{}]", key, side));
        read(side, entry);
    }
}

// Line-up places and innings arrive as member names, that is as text, but serve as integer keys. A
// name that isn't a number ends the reading of the match.
int Number(const std::string& key) {
    const auto number = NumberText::ReadInteger<int>(key);
    if (!number) throw JSONKeyNotFoundException(key);
    return *number;
}

int OptionalInt(const JSONElement& element, const std::string& key, int otherwise) {
    return element.ContainsKey(key) ? element.getValueInt(key) : otherwise;
}

// A missing speed keeps the value that the pitcher was created with.
void ReadPitcher(PitcherData& pitcher, const JSONElement& entry, int key) {
    const auto speed = [&](const char* name, int& value) {
        if (entry.ContainsKey(name)) {
            value = entry.getValueInt(name);
        } else {
            Debug::LogWarning("Failed to get {}... player key :{}", name, key);
        }
    };
    speed("baseSpeed", pitcher.BaseSpeed);
    speed("rangeSpeed", pitcher.RangeSpeed);
    // Param has to exist before the setters run. They take the team, name and number from the
    // pitcher, so ReadPlayer must have filled those in already.
    pitcher.Param.emplace(entry, "profile");
    pitcher.Param->SetTeam(pitcher.TeamId);
    pitcher.Param->SetName(pitcher.FullName);
    pitcher.Param->SetUniformNumber(pitcher.UniformNumberStr);
}

std::shared_ptr<PlayerData> ReadPlayer(const JSONElement& entry, int key) {
    // Read first because it decides which kind of player the factory creates.
    const int position = entry.getValueInt("position");
    const auto player = PlayerDataFactory::Create(position);
    player->Position = position;
    player->BattingOrder = key;
    for (int i = 1; i <= 3; ++i) {
        const std::string number = std::to_string(i);
        if (!entry.ContainsKey("param" + number)) {
            Debug::LogWarning("Failed to get players parameter... name : param{}", i);
        }
        // There are three entries in the list whatever is missing, so an index always means the
        // same parameter. With param2 at 40 and servant2 at 5 the second is 45; without param2 it
        // is 5.
        player->ParamList.push_back(OptionalInt(entry, "param" + number, 0) +
                                    OptionalInt(entry, "servant" + number, 0));
    }
    const JSONElement chara = entry.get("chara");
    player->UniformNumberStr = chara.getValueString("uniform");
    player->TeamId = chara.getValueInt("team");
    player->Season = chara.getValueInt("season");
    player->IdStr = chara.getValueString("id");
    player->PV = chara.getValueInt("pv");
    player->Rarity = chara.getValueString("rarityGroup");
    player->SetFullName(entry.get("profile").getValueString("name"));

    // Goes by the type that the factory chose, not by the position. A player of neither type keeps
    // just the common fields.
    if (auto* pitcher = dynamic_cast<PitcherData*>(player.get())) {
        ReadPitcher(*pitcher, entry, key);
    } else if (auto* batter = dynamic_cast<BatterData*>(player.get())) {
        batter->Param.emplace(entry, key, PitcherParam::PitcherType::RIGHT_HAND, "profile");
        batter->Param->SetPositionNumber(position);
    }
    return player;
}

// Packs the occupied bases into bits, the first base lowest: the list 1, 3 gives 1 | 4 = 5. A base
// named twice changes nothing, and a value outside 1 to 3 is logged and dropped.
int ReadRunners(const JSONElement& list) {
    int flags = 0;
    for (int i = 0; i < list.getCount(); ++i) {
        const int base = list.getValueInt(i);
        if (base >= 1 && base <= 3) {
            flags |= 1 << (base - 1);
        } else {
            Debug::LogError("Invalid runner value!! value : {}", base);
        }
    }
    return flags;
}

AbilityData ReadAbility(const JSONElement& entry) {
    AbilityData ability;
    ability.Id = static_cast<CommonDef::AbilityId>(entry.getValueInt("id"));
    ability.Side = entry.getValueInt("side");
    UtilJSON::GetBool(ability.Won, "result", entry);
    const JSONElement match = entry.get("match");
    // The line-up key of the duelling player on each side, which GetPlayerDataByAbility looks up
    // later.
    for (int side = 0; side < 2; ++side) ability.Faceoff[side] = match.getValueInt(side);
    ability.Name = entry.getValueString("name");
    return ability;
}

BattingResult ReadPlay(const JSONElement& entry) {
    BattingResult play;
    play.BattingOrder = entry.getValueInt("lineup");
    play.OutCountAfter = entry.getValueInt("out");
    play.RunnersFlag = ReadRunners(entry.get("runner"));
    // Without an event the play keeps the result that it was created with.
    play.Result = static_cast<CommonDef::ResultType>(
        OptionalInt(entry, "event", static_cast<int>(play.Result)));
    play.RunsBattedIn = OptionalInt(entry, "add", 0);
    UtilJSON::GetBool(play.HasBattingEvent, "batting", entry);
    const JSONElement ability = entry.getElement("ability");
    // The member may be absent or something other than an object; in both cases the play keeps its
    // default ability.
    if (ability && ability.isObject()) play.Ability = ReadAbility(ability);
    return play;
}

// An inning without a member counts as not played, which IsNoAttack records.
InningResult ReadInning(const JSONElement& innings, int inning) {
    const JSONElement plays = innings.getElement(std::to_string(inning));
    if (!plays) return InningResult::CreateEmptyInning();
    InningResult half;
    for (const JSONElement play : plays) half.BattingResultList.push_back(ReadPlay(play));
    return half;
}

// The order decides what survives an error: teams come first, then line-ups, scores, pitchers and
// at last the plays. A failure in the pitchers, for example, leaves the scores in place but no
// plays.
void Read(MatchResult& match, const JSONElement& data) {
    ForBothSides(data, "user", [&](int side, const JSONElement& entry) {
        TeamData& team = match.TeamDataList[side];
        team.Side = side;
        team.User.Id = entry.getValueInt("id");
        team.Prefecture = entry.getValueInt("pref");
        team.Name = entry.getValueString("name");
        team.Id = entry.getValueInt("team");
    });
    ForBothSides(data, "lineup", [&](int side, const JSONElement& entry) {
        for (const std::string& key : entry.getKeys()) {
            const int number = Number(key);
            match.TeamDataList[side].PlayerDict[number] = ReadPlayer(entry.get(key), number);
        }
    });
    const JSONElement total = data.get("total");
    for (int side = 0; side < 2; ++side) {
        // The total goes to index 9, behind the innings at 0 to 8.
        match.Scores[side][MatchResult::Total] = total.getValueInt(side);
    }
    ForBothSides(data, "score", [&](int side, const JSONElement& entry) {
        for (int inning = 1; inning <= MatchResult::Innings; ++inning) {
            // Inning 1 is stored at index 0. An inning without a score counts as 0 runs.
            match.Scores[side][inning - 1] = OptionalInt(entry, std::to_string(inning), 0);
        }
    });
    ForBothSides(data, "pitchers", [&](int side, const JSONElement& entry) {
        for (const std::string& inning : entry.getKeys()) {
            // Unlike the scores, this keeps the inning as it is, counted from 1. The value is a
            // key of the line-up.
            match.TeamDataList[side].InningToPitcherDict[Number(inning)] =
                entry.getValueInt(inning);
        }
    });
    ForBothSides(data, "detail", [&](int side, const JSONElement& entry) {
        auto& half = side == 0 ? match.InningDataListTop : match.InningDataListBottom;
        for (int inning = 1; inning <= MatchResult::Innings; ++inning) {
            // Adds one entry per inning, played or not, so that the index is the inning less 1. If
            // a play fails to read, the half stays shorter and MatchResult fills it up.
            half.push_back(ReadInning(entry, inning));
        }
    });
}

}  // namespace

MatchResult MatchDataParser::ParseBattleData(const JSONElement& battleData) {
    // Declared outside the try block, so that what was read before an error can still be returned.
    MatchResult match;
    try {
        Read(match, battleData);
    } catch (const std::exception& error) {
        Debug::LogError("MatchDataParser Error... {}", error.what());
    }
    return match;
}

MatchResult MatchDataParser::Parse(const JSONElement& param) {
    MatchResult match = ParseBattleData(param.getElement("battleData"));
    const auto text = [&](const char* key) {
        if (param.ContainsKey(key)) return param.getValueString(key);
        Debug::LogWarning("{} does not exist...", key);
        return std::string();
    };
    // A missing number becomes InvalidValue, while a missing text becomes an empty string; both
    // leave a warning.
    const auto number = [&](const char* key) {
        if (!param.ContainsKey(key)) Debug::LogWarning("{} does not exist...", key);
        return OptionalInt(param, key, CommonDef::InvalidValue);
    };
    if (!param.ContainsKey("side")) Debug::LogWarning("Failed to get user's side...");
    // Anything but 0 becomes 1, as does a missing side, so the value can index the arrays with two
    // sides.
    match.MyOffenceOrder = OptionalInt(param, "side", 1) == 0 ? 0 : 1;
    match.BattingURL = text("battingUrl");
    match.BattleStatusId = text("battleStatusId");
    match.ClassLevel = number("classId");
    match.StadiumId = number("stadiumId");
    match.ShowChance = number("showChance");
    match.Progress.IsSkipMode = number("skip") == 1;
    if (const JSONElement event = UtilJSON::GetRecord(param, "event")) {
        // EventStatus has a value only if the record is there, so its presence tells whether the
        // match belongs to an event.
        match.EventStatus.emplace();
        UtilJSON::GetString(match.EventStatus->LimitText, "limitText", event);
        UtilJSON::GetString(match.EventStatus->ImageURL, "imageUrl", event);
    }
    return match;
}

}  // namespace game::Playback
