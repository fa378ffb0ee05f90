#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/net/EventInfo.h"
#include "game/pennant/PennantUserData.h"
#include "game/pennant/events/MiracleSlotBoxData.h"

namespace game {

/// What the events of the season share. Times are Unix seconds.
struct PennantEvent {
    struct Schedules {
        FIELDS(opendAt, endAt, noticeEndAt)

        int64_t opendAt = 0, endAt = 0, noticeEndAt = 0;
    };

    FIELDS(openingStageId, endDialog, isLeague, schedules)

    int openingStageId = 0;  // its opening story; 0: none
    int endDialog = 0;       // above 0: the player has still to hear that it is over
    int isLeague = 0;
    Schedules schedules;
    std::string strFinishTime;  // "3/5 9:5まで"

protected:
    bool IsOver(bool hasParameters) const;
    bool IsOverNotice(bool hasParameters) const;
    void SetFinishTime();
};

/// The events that run on top of the season, as its top reply tells of them.
struct PennantEventData {
    /// The challenge world: no keys are won while it is open.
    using EventWorld = game::EventWorld::EventInfo;

    /// The mascot's home-run event: a won match may bring an at-bat for medals.
    struct EventMiracleBatting : PennantEvent {
        INNER_ENUM(SeasonEffectType, NONE = 0, SNOW, SAKURA)

        struct Parameters {
            FIELDS(currentPoint, nextRequiredPoint, isRush, feverPoint, feverEndAt,
                   highClassOpponentPoint)

            int currentPoint = 0;       // medals
            int nextRequiredPoint = 0;  // that are missing for the next reward
            bool isRush = false;
            int feverPoint = 0;              // gauge of the rush, up to 100
            int64_t feverEndAt = 0;          // of the rush
            int highClassOpponentPoint = 0;  // gauge of the star, up to 100
        };

        FIELDS_OF(PennantEvent, seasonEffectType)

        void Deserialize(const JSONElement& elem);

        int nMedalNum() const { return Values().currentPoint; }
        int nTobboRashGauge() const { return Values().feverPoint; }
        int nStarRashGauge() const { return Values().highClassOpponentPoint; }
        int nIncentiveMedalNum() const { return Values().nextRequiredPoint; }
        bool IsTobboRash() const { return Values().isRush; }
        bool IsTobboGaugeMax() const { return Values().feverPoint == 100; }
        bool IsReadyRush() const { return IsTobboGaugeMax() && !IsTobboRash(); }
        bool IsStarRash() const { return Values().highClassOpponentPoint == 100; }
        std::string strIncentiveName() const;
        std::string GetRashEndAt() const;  // what is left of the rush: "04分09秒"
        bool IsRemainRushTime() const;
        bool IsEventEnd() const { return IsOver(parameters.has_value()); }
        bool IsEventEndNotice() const { return IsOverNotice(parameters.has_value()); }

        int seasonEffectType = 0;
        std::optional<Parameters> parameters;  // none when the event is over
        std::vector<Baseball::Pennant::Incentive> nextIncentives;

    private:
        Parameters Values() const { return parameters.value_or(Parameters()); }
    };

    /// The slot event: won matches fill its reels and gauges.
    struct EventMiracleSlot : PennantEvent {
        static constexpr int LIMIT_VIEW_MEDAL = 9999999;

        struct Parameters {
            FIELDS(currentPoint, totalPoint, feverPoint, rushPoint, bonusPoint, reels, rushMode,
                   bonusMode, modeAnimation, completeRouteAnimation, beforeMode, gainedPoint,
                   gainedReel, gainedSymbolBonusPoint)

            int64_t currentPoint = 0, totalPoint = 0;           // medals
            int feverPoint = 0, rushPoint = 0, bonusPoint = 0;  // gauges
            std::vector<int> reels;
            int rushMode = -1, bonusMode = -1;  // -1: off; else which kind
            int modeAnimation = 0;              // a mode has begun: 1 the rush, 2 the bonus
            int completeRouteAnimation = 0;
            int beforeMode = 0;  // a mode has ended: 2 the rush, 3 the bonus
            int gainedPoint = 0, gainedReel = 0, gainedSymbolBonusPoint = 0;
        };
        struct MedalIncentives {
            FIELDS(medal, incentives)

            int medal = 0;
            std::vector<MiracleSlot::Incentive> incentives;
        };

        FIELDS_OF(PennantEvent, gainedReel)

        void Deserialize(const JSONElement& elem);

        int nMedalNum() const;
        int nViewMedalNum() const;
        int nViewMedalNum_Before() const;  // before the last match
        bool isLimitMedalNum() const { return parameters.currentPoint > LIMIT_VIEW_MEDAL; }
        int nCurrentGauge() const;
        int MiracleZoneType() const { return parameters.bonusMode; }
        bool IsMiracleZone() const { return parameters.bonusMode >= 0; }
        bool IsTobboRash() const { return parameters.rushMode >= 0; }
        /// None when no step is left, or it brings nothing.
        std::optional<MiracleSlot::Incentive> GetNextStepIncentive() const;
        bool IsEventEnd() const { return IsOver(true); }
        bool IsEventEndNotice() const { return IsOverNotice(true); }

        Parameters parameters;
        std::optional<MedalIncentives> nextMedalIncentive;
        std::optional<MiracleSlot::BoxData> lotteryInfo;
        int gainedReel = 0;
        // What has just happened, to be shown once
        bool IsTobboRashEffect = false, IsBonusModeEffect = false;
        bool IsFinishTobboRash = false, isFinishBonusMode = false;
    };

    FIELDS(strBattleNumText)

    /// What the reply lacks stays as it was, but for the slot event.
    void Deserialize(const JSONElement& elem);

    bool IsMiracleBatting() const { return miracle && miracle->parameters; }
    bool IsMiracleSlot() const { return miracleSlot.has_value(); }
    /// One of the two runs: matches aren't limited then.
    bool IsEventRunning() const;
    bool IsEventWorldOpen() const { return challengeWorld.IsOpen() && challengeWorld.isPause == 0; }
    bool IsEventWorldPause() const { return challengeWorld.IsOpen() && challengeWorld.isPause > 0; }
    int GetEventWorldOpenSec() const { return challengeWorld.GetOpenSec(); }
    std::string GetEventWorldOpenTime() const { return challengeWorld.GetOpenTime(); }

    std::string strBattleNumText =
        "[ffff00]イベント期間中は[-]\n[ff0000]無制限[-][ffff00]で戦えます[-]";
    EventWorld challengeWorld;
    std::optional<EventMiracleBatting> miracle;
    std::optional<EventMiracleSlot> miracleSlot;
};

}  // namespace game
