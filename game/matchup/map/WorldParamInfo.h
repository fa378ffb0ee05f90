#pragma once

#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "game/Game.h"

namespace game {

/// Where the camera of the quest map stands for each model of a world, in a file.
class WorldParamInfo : public Asset {
public:
    struct WorldParam {
        FIELDS(modelWorldId, cameraParentPosition, cameraPosition, cameraMove, cameraRotation)

        int modelWorldId = 0;
        Vec3 cameraParentPosition{0};
        Vec3 cameraPosition{0};  // x and y, below the parent
        Vec3 cameraMove{0};      // how far the player can push it from there, in x and y
        Vec3 cameraRotation{0};  // of the parent, in degrees; y near 180
    };

    /// Null when no model has that number.
    const WorldParam* Find(int modelWorldId) const;

    FIELDS(WorldParam_Fighters, WorldParam_Eagles, WorldParam_Lions, WorldParam_Marines,
           WorldParam_Giants, WorldParam_Swallows, WorldParam_Baystars, WorldParam_Dragons,
           WorldParam_Buffaloes, WorldParam_Tigers, WorldParam_Carp, WorldParam_Hawks)

private:
    WorldParam WorldParam_Fighters, WorldParam_Eagles, WorldParam_Lions, WorldParam_Marines,
        WorldParam_Giants, WorldParam_Swallows, WorldParam_Baystars, WorldParam_Dragons,
        WorldParam_Buffaloes, WorldParam_Tigers, WorldParam_Carp, WorldParam_Hawks;
};

}  // namespace game
