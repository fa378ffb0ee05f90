#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/Game.h"

namespace game {
class JSONElement;
}

/// The slot event's boxes, out of which prizes are drawn for medals. Whoever has all first prizes
/// of a box gets the next one; behind the last come the boxes A, B and C, round and round.
namespace game::MiracleSlot {

/// An item that a prize gives.
struct Incentive {
    FIELDS(text, imgPath, count)

    std::string GetImageURL() const;  // empty without a picture

    std::string text;
    std::string imgPath;  // on the image server
    int count = 0;
};

/// What has still to be shown after a draw.
class AnimationData {
public:
    AnimationData() = default;
    explicit AnimationData(const JSONElement& userAnimation);

    bool isStampAnimation() const { return !lotIncentiveId.empty(); }
    bool isGradeAnimation() const { return targetGradeId > 0; }
    bool IsAnimation() const { return isStampAnimation() || isGradeAnimation(); }
    void Add(const AnimationData& later);
    /// Takes the oldest one out: there must be one.
    int GetStampIncentiveId();
    /// Takes it out; 0: none.
    int GetNextGrade();

private:
    std::vector<int> lotIncentiveId;  // first prizes that have still to be stamped, oldest first
    int targetGradeId = 0;            // the box that comes next
};

struct BoxData {
    static constexpr int LOOP_A = 11, LOOP_B = 12, LOOP_C = 13;  // ids; lower ones are the grades

    struct Schedule {
        FIELDS(openAt, endAt)

        std::string openAt, endAt;
    };
    struct GachaData {
        FIELDS(eventType, title, schedule, hasStep, price, pointName)

        int eventType = 0;  // goes back to the server with each request
        std::string title;
        Schedule schedule;
        bool hasStep = false;  // there are rewards for reaching a number of medals
        int price = 0;         // of a draw, in medals
        std::string pointName;
    };
    struct UserGachaData {
        FIELDS(boxId, isLoopBox, lotteryPoint)

        int boxId = 0;
        bool isLoopBox = false;
        int64_t lotteryPoint = 0;  // medals
    };
    struct GachaIncentive {
        FIELDS(boxId, rank, lotIncentiveId, count, acquired, finished, requiredPoint, incentives)

        /// The one that shows; empty when the prize has none.
        Incentive GetIncentive() const;

        int boxId = 0;
        int rank = 0;  // 1 is the first prize
        int lotIncentiveId = 0;
        int count = 0, acquired = 0;  // in the box, and how many of them are drawn
        bool finished = false;
        int requiredPoint = 0;
        std::vector<Incentive> incentives;
    };
    struct LotteryIncentive {
        static constexpr int LowestRank = 4;

        int m_LotteryRank = LowestRank;                   // the best one
        std::vector<GachaIncentive> m_LotteryIncentives;  // the best first
        int doneCount = 0;                                // draws
    };

    void Deserialize(const JSONElement& elem);
    // These read what the reply has, and leave the rest.
    void UpdateBoxData(const JSONElement& elem);
    void UpdateUserGachaData(const JSONElement& elem);
    void UpdateLotteryIncentive(const JSONElement& elem);
    void UpdateUserAnimation(const JSONElement& elem);
    /// Puts in first prizes that aren't known yet, and renews the others.
    void UpdateTopIncentives(const JSONElement& elem);
    static std::vector<GachaIncentive> Deserialize_IncentiveList(const JSONElement& elem);

    std::vector<GachaIncentive> GetTopIncentive(int targetBoxId) const;
    /// Whether the medals suffice for so many draws.
    bool IsLottery(int nlotteryNum) const;
    int lotteryRank() const { return m_LotteryIncentive ? m_LotteryIncentive->m_LotteryRank : 0; }
    void RefreshTopIncentiveData();
    void ClearLotteryIncentive() { m_LotteryIncentive.reset(); }

    // Which box shows

    void ResetBoxId() { m_CurrentGrade = m_ActiveGrade; }
    void UpdateActiveBoxId(int nextBoiId) { m_CurrentGrade = m_ActiveGrade = nextBoiId; }
    void ChangeNextBoxId();
    void ChangePrevBoxId();
    void ForceChange_NextBoxId();  // for developers: the player gets it

    int m_CurrentGrade = 0;  // the box that shows
    int m_ActiveGrade = 0;   // the player's own
    GachaData m_GachaData;
    UserGachaData m_UserGachaData;
    std::optional<AnimationData> m_AnimationData;
    std::vector<GachaIncentive> m_topRateIncentiveList;  // first prizes of all boxes
    std::vector<int> m_GradeList;                        // their boxes
    std::optional<LotteryIncentive> m_LotteryIncentive;  // of the last draw

private:
    void AddGrade(int boxId);
    /// The box before or behind the one that shows, as the list has them.
    int Neighbour(int step) const;
};

}  // namespace game::MiracleSlot
