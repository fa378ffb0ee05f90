#pragma once

#include <functional>

#include "game/pennant/PennantData.h"
#include "game/pennant/events/TobboEventRankingData.h"
#include "game/ui/UtilUIBase.h"

/// What events lay over the season's top. They stand above this area, which knows no more of them.
namespace game {

/// The banner of the championship, while its qualifier is open.
class PennantChampionshipBanner : public UtilUIBase {
public:
    /// `changeSceneCallback` runs when the player leaves by it.
    virtual void InitQVXUI(const PennantData& data, Action changeSceneCallback) = 0;
    virtual void Hide() = 0;
};

/// The mascot's event: medals, gauges, its rush.
class PennantEventBlock : public UtilUIBase {
public:
    using SeasonEffectType = PennantEventData::EventMiracleBatting::SeasonEffectType;

    virtual void Show(PennantData& data, Action showRanking) = 0;
    virtual void Hide() = 0;
    virtual void SetTouchEnable(bool enable) = 0;
    virtual void ShowTobboRash(SeasonEffectType effectType, Action callback) = 0;
};

/// The ranking of the mascot's event.
class PennantEventRanking : public UtilUIBase {
public:
    /// `callback` runs when the player leaves it.
    virtual void Show(const TobboEvent::RankingData& ranking, bool bLeague, Action callback) = 0;
    virtual void Hide() = 0;
};

}  // namespace game
