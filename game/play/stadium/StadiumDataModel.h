#pragma once

#include <map>
#include <memory>
#include <optional>

#include "game/Game.h"
#include "game/data/JSONDeserializer.h"

namespace game {

/// The names are those of the stadiums' bundles and nodes, too.
ENUM(StadiumType, STADIUM_TYPE_A = 1, STADIUM_TYPE_B, STADIUM_TYPE_C, STADIUM_TYPE_D,
     STADIUM_TYPE_E, STADIUM_TYPE_F, STADIUM_TYPE_TUTORIAL)

/// Where the screen behind centre field stands.
struct BackScreenInfo {
    Vec3 m_Position{0};
    Vec3 m_Rotation{0};  // degrees
    Vec3 m_Scale{1};
};

struct StadiumInfo {
    game::BackScreenInfo BackScreenInfo;
    bool IsDome = false;
};

/// The stadium of a play scene, and what is known of each.
struct StadiumDataModel : DataModelBase {
    using StadiumType = game::StadiumType;

    StadiumType CurrentStadium = StadiumType::STADIUM_TYPE_A;
    std::map<StadiumType, StadiumInfo> StadiumDict;

    /// Of the present stadium, or none.
    const StadiumInfo* Info() const;

    /// The one that all scenes share, GameData::StadiumDataModel.
    static StadiumDataModel& Shared();
    /// Where the club is at home.
    static StadiumType GetStadiumType(int teamId);
};

/// Reads the table of stadiums: a reply's "stadiumInfos".
class StadiumDataDeserializer
    : public JSONDeserializer<std::shared_ptr<StadiumDataModel>, StadiumDataDeserializer> {
public:
    /// Leaves out what it can't read, with a line in the log: a new ballpark must not shut out
    /// older programs.
    std::shared_ptr<StadiumDataModel> Deserialize(const JSONElement& jsonElem) override;
};

}  // namespace game
