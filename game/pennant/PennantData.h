#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/net/CommonData.h"
#include "game/pennant/PennantEventData.h"
#include "game/pennant/PennantUserData.h"

namespace game {

/// The player's race: his streak of wins, the starters who take turns, the matches left today.
struct Pennant {
    struct StartingPitcher {
        FIELDS(name, imgUrl, isSelect, restSec)

        void SetResttime();  // his rest begins now
        bool isRest() const;
        std::string RestTime() const;  // "回復まで" and the time; empty when he doesn't rest

        std::string name;
        std::string imgUrl;          // a path on the image server
        bool isSelect = false;       // he pitches next
        int restSec = 0;             // that were left when this was read
        int64_t m_RestDateTime = 0;  // its end in Unix seconds
    };

    /// The qualifier of the championship. Matches aren't limited while it is open.
    struct Tournament {
        struct Border {
            FIELDS(rp, time)

            int rp = 0;
            std::string time;
        };
        struct Header {
            FIELDS(jumpTo, imageUrl)

            std::string jumpTo, imageUrl;
        };

        FIELDS(border, header, strBattleNumText)

        Border border;
        Header header;
        std::string strBattleNumText =
            "[ffff00]QVXペナント予選開催中は[-]\n[ff0000]無制限[-][ffff00]で戦えます[-]";
    };

    FIELDS(currentWinNum, dailyWinNum, isOpen, risingForce, ratingCount, totalCapa, addCapa,
           rotation)

    void Initialize();                           // all rests begin now
    const StartingPitcher* NextStarter() const;  // null when nobody is marked
    /// What so many wins in a row add to the strength, in per cent.
    int RisingForce(int wins) const;

    int currentWinNum = 0;  // in a row
    int dailyWinNum = 0;
    bool isOpen = true;
    std::vector<int> risingForce;  // by wins in a row, from one on
    int ratingCount = 0;           // matches left today
    int64_t totalCapa = 0, addCapa = 0;
    std::vector<StartingPitcher> rotation;
    std::optional<Tournament> tournament;
    bool IsText = false;  // its text stands in place of today's matches
};

/// All that the season's top reply tells. Each reply is read into the same record.
struct PennantData {
    using EventData = PennantEventData;

    /// Matches against anybody, for the race, against the strong.
    INNER_ENUM(BattleType, NONE = -1, FREE, RATING, CHALLENGE)

    struct Urls {
        FIELDS(helpUrl, boardUrl)

        std::string helpUrl, boardUrl;
    };
    /// A day of the strip above the screen.
    struct Calendar {
        bool isFinish = true;
        bool currentDay = false;
        std::string date;
    };
    /// What has happened since the last visit, to be shown once.
    struct Action {
        struct PrevIncentive {
            struct incentive {
                FIELDS(name, imgUrl)

                std::string name;
                std::string imgUrl;  // a path on the image server
            };

            FIELDS(winCount, loseCount, ranking)

            int winCount = 0, loseCount = 0;
            int ranking = 0;
            std::optional<std::vector<incentive>> incentives;
        };
        static constexpr int NoClassDiff = -99;

        FIELDS(classDiff, reachedMaxWinCons)

        std::optional<PrevIncentive> prevWeek, prevDaily;
        int classDiff = NoClassDiff;  // classes up, or down below 0
        bool reachedMaxWinCons = false;
    };
    /// A day of this week or the last.
    struct DialogCalendar {
        FIELDS(dateTime, dateClass, dateWinCount, dateLoseCount, dateRacePoint)

        std::string dateTime;
        int dateClass = 0;  // 0: he didn't take part
        int dateWinCount = 0, dateLoseCount = 0;
        int dateRacePoint = 0;
    };
    /// The race points after a match.
    struct History {
        FIELDS(racePoint, type, dateTime)

        int racePoint = 0;
        int type = 0;
        std::string dateTime;
    };

    FIELDS(menuData, ver, nowDt, user, urls, portionCount, portionAceCount, borderList)

    void Deserialize(const JSONElement& elem);
    /// After cans were used for pitchers. Returns the text that names who is rested.
    std::string ReceiveRecoveryJson(const JSONElement& jsonElem);

    // How the server names the kind of match, and what it must know of the events

    int GetBattleType_ToWeb() const;
    int GetViewStateMiracle_Matching() const;
    int GetViewStatusMiracleSlot_Matching() const;

    bool IsQVXOpen() const { return pennant.tournament.has_value(); }
    bool IsBrixaClass() const { return user.isBrixaClass; }
    /// The mascot's rush runs.
    bool IsTobboRash() const;

    // For the whole life of the program

    static inline bool m_bShowTobboRash = false;  // the effect of this rush has been shown
    static inline bool m_bShowMiracleZone = false;
    static inline int incentiveEventType = 0;   // which event the slot's boxes belong to
    static inline int m_befoureGauge = -1;      // the slot's, before the last gain; -1: none
    static inline bool m_bMiracleSlot = false;  // the slot's top screen is to be loaded

    CommonData::MenuData menuData;
    std::string ver;
    std::string nowDt;  // the server's time; empty before the first reply
    Baseball::Pennant::PennantUserData user;
    Pennant pennant;
    Urls urls;
    std::vector<Calendar> calendar;  // this week, up to next Monday
    Action action;
    int portionCount = 0;     // cans
    int portionAceCount = 0;  // ace cans
    std::vector<DialogCalendar> thisWeek, lastWeek;
    std::vector<int> borderList;  // race points between the classes
    std::vector<History> historyList;
    BattleType m_SelectBattleType = BattleType::NONE;
    EventData eventData;

private:
    void GetCallender();
};

/// Rewards for reaching so many medals.
struct PennantMedalIncentive {
    FIELDS(medal, incentives)

    static PennantMedalIncentive Deserialize(const JSONElement& jsonElement);

    int medal = 0;
    std::vector<Baseball::Pennant::Incentive> incentives;
};

}  // namespace game
