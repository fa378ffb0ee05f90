/*
 * Finds the camera settings of a world's model by comparing its number with the twelve named
 * entries in turn.
 */
#include "game/matchup/map/WorldParamInfo.h"

#include "engine/core/SceneFile.h"

namespace game {

DATA_ASSET(WorldParamInfo)

const WorldParamInfo::WorldParam* WorldParamInfo::Find(int modelWorldId) const {
    for (const WorldParam* param :
         {&WorldParam_Fighters, &WorldParam_Eagles, &WorldParam_Lions, &WorldParam_Marines,
          &WorldParam_Giants, &WorldParam_Swallows, &WorldParam_Baystars, &WorldParam_Dragons,
          &WorldParam_Buffaloes, &WorldParam_Tigers, &WorldParam_Carp, &WorldParam_Hawks}) {
        // The first match wins, and the pointer leads into this asset, so it lives no longer.
        if (param->modelWorldId == modelWorldId) return param;
    }
    return nullptr;
}

}  // namespace game
