#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/net/CommonData.h"

/// The board-game event as the server tells it. Fields are the keys of the replies.
namespace game::SugorokuGame {

ENUM(StageId, KYUSYU = 1, SHIKOKU, CHUGOKU, KINKI, CHUBU, KANTO, TOHOKU, HOKKAIDO, HAWAII = 100,
     MOON = 200)
ENUM(EventCategory, NONE = 0, BOSS = 2, STADIUM, BACK_TO_JAPAN, PRESENT, QUIZ, VERSUS, BATTING,
     PITCING, EXPERIENCE, EXP_OR_ITEM, FORTUNE)
ENUM(PanelId, START = 10001, BOSS = 20001, STADIUM = 30001, BACK_TO_JAPAN_HAWAII = 40001,
     BACK_TO_JAPAN_MOON, PRESENT_MOMO = 50001, PRESENT_GOLD, PRESENT_RAINBOW, PRESENT_BLACK,
     QUIZ_EASY = 60001, QUIZ_NORMAL, QUIZ_HARD, VERSUS_CLASS1 = 70001, VERSUS_CLASS2, VERSUS_CLASS3,
     VERSUS_CLASS4, VERSUS_CLASS5, VERSUS_CLASS6, VERSUS_CLASS7, VERSUS_CLASS8,
     BATTING_RAID_EASY = 80101, BATTING_RAID_HARD, BATTING_TARGET_EASY = 80201, BATTING_TARGET_HARD,
     BATTING_COMBO_EASY = 80301, BATTING_COMBO_NORMAL, BATTING_COMBO_HARD, BATTING_BONNO = 80401,
     BATTING_SUMMER, BATTING_GOLDEN_WEEK, PITCHING_MISSION_EASY = 90101, PITCHING_MISSION_NORMAL,
     PITCHING_MISSION_HARD, EXPERIENCE = 100001, BATTING_PRESSURE_FORTUNE_TICKET = 120501,
     BATTING_PRESSURE_FORTUNE_TICKET_HARD, SOS = 990001)
ENUM(VehicleId, BUS = 0, AIRPLAIN, SPACESHUTTLE)
ENUM(OpenStatus, EVENT_STATUS_BEFORE_OPEN = -1, EVENT_STATUS_OPEN,
     EVENT_STATUS_NOTICE,  // it has ended; the final ranking is being announced
     EVENT_STATUS_CLOSE = 9)
ENUM(SeasonType, SUMMER = 1, WINTER, GOLDEN_WEEK)
ENUM(QuizDifficulty, EASY = 1, NORMAL, HARD)
ENUM(RecoverItemName, BRIXA_BALL = 0, ACTION, ACTION_HALF, ATTACK, ATTACK_HALF, ITEM)
ENUM(RankingType, TOP30 = 0, AROUND_USER, INSIDE_LEAGUE)

/// What medals cost.
struct MedalPayment {
    RecoverItemName by{};
    int cost = 0;    // balls
    int itemId = 0;  // a can
    int count = 0;
};

struct Incentive {
    FIELDS(name, imgPath)

    std::string GetThumbnailUrl() const { return imgPath; }

    std::string name;
    std::string imgPath;
};

/// What so many fans bring.
struct PointIncentive {
    FIELDS(point, incentives)

    int point = 0;
    std::vector<Incentive> incentives;
};
using NextIncentive = PointIncentive;  // none left: it has no incentives

// What a square does

struct RoulettePanelQuiz {
    FIELDS(id, lv, question, answer1, answer2, answer3, answer4)

    /// From 1 on, like the question with line feeds for its "<br>". Empty for any other number.
    std::string AnswerText(int number) const;
    std::string QuestionText() const;

    int id = 0;  // 0: no quiz
    int lv = 0;
    std::string question;
    std::string answer1, answer2, answer3, answer4;
};

/// Somebody to play against.
struct RoulettePanelTargetList {
    FIELDS(userId, name, lv, team, leader, imgPath, win, lose, ranking)

    std::string GetThumbnailUrl() const { return leader; }
    std::string GetBGUrl() const { return imgPath; }

    int64_t userId = 0;
    PlayerName name;
    int lv = 0;
    int team = 0;
    std::string leader, imgPath;  // his card, and what stands behind his row
    int win = 0, lose = 0;
    int ranking = 0;  // 0: none
};

struct Stadium {
    FIELDS(stadiumCount, maxStadiumCount, isReset, imgPath, name)

    std::string GetThumbnailUrl() const { return imgPath; }

    int stadiumCount = 0, maxStadiumCount = 0;  // the last visit brings the reward
    bool isReset = false;
    std::string imgPath, name;
};

/// What a mini-game asks for and pays, lowest mission first.
struct RouletteIngameData {
    FIELDS(gameType, title, requiredScoreText, clearPoint, clearTicket, clearTicketHard,
           clearPointHard)

    int gameType = 0;
    std::string title;
    std::vector<std::string> requiredScoreText;
    std::vector<int> clearPoint, clearTicket, clearTicketHard, clearPointHard;
};

struct RoulettePanelEvent {
    FIELDS(category, panelId, panelImageId, quiz, targetList, addPoint, exp, guildExp, levelUp,
           stadium, redirectUrl)

    void Deserialize(const JSONElement& json);
    SugorokuGame::EventCategory EventCategory() const {
        return static_cast<SugorokuGame::EventCategory>(category);
    }

    int category = 0;
    int panelId = 0;
    int panelImageId = 0;
    RoulettePanelQuiz quiz;
    std::vector<RoulettePanelTargetList> targetList;
    int addPoint = 0;  // fans
    int exp = 0, guildExp = 0;
    bool levelUp = false;
    Stadium stadium;
    RouletteIngameData ingameData;
    std::string redirectUrl;
};

struct RouletteData {
    FIELDS(step)

    void Deserialize(const JSONElement& json);

    int step = 0;
    RoulettePanelEvent panelEvent;
    std::vector<PointIncentive> pointIncentive;
    NextIncentive nextIncentive;
};

struct SelectItem {
    FIELDS(name, imgPath, isBonus, addCount)

    std::string GetItemURL() const { return imgPath; }

    std::string name, imgPath;
    bool isBonus = false;
    int addCount = 0;
};

struct PresentItem {
    FIELDS(itemNo, items)

    void Deserialize(const JSONElement& json);

    int itemNo = 0;
    std::vector<SelectItem> items;
};

struct ChooseItem {
    FIELDS(name)
    std::string name;
};

struct ExpOrItem {
    FIELDS(itemNo, addPoint, addTicket, levelUp, items)

    void Deserialize(const JSONElement& json);

    int itemNo = 0;
    int addPoint = 0, addTicket = 0;
    bool levelUp = false;
    std::vector<ChooseItem> items;
    std::vector<PointIncentive> pointIncentives;
    NextIncentive nextIncentive;
};

// The board

struct TopPanelInfo {
    FIELDS(position, id, imageId, name, x, z)

    int position = 0;  // from 1 on
    int id = 0;        // a PanelId
    int imageId = 0;
    std::string name;
    float x = 0, z = 0;
};

struct TopGotochiInfo {
    FIELDS(id, x, z)

    int id = 0;
    float x = 0, z = 0;
};

/// A stage. Its squares are shown in views of viewCount each.
struct TopStage {
    static constexpr int DefaultViewCount = 10;

    FIELDS(stageId, name, totalCount, viewCount, gotochiViewCount, loopCount, panelInfo,
           gotochiInfo)

    void Deserialize(const JSONElement& json);
    /// The view that holds a square, from 0 on.
    int ViewOf(int position) const { return (position - 1) / viewCount; }
    int GetNowStage() const;  // the player's

    int stageId = 0;
    std::string name;
    int totalCount = 0;
    int viewCount = DefaultViewCount;
    int gotochiViewCount = 0;
    int loopCount = 0;
    std::vector<TopPanelInfo> panelInfo;  // in the order of the way
    std::vector<TopGotochiInfo> gotochiInfo;
};

struct TopRecover {
    FIELDS(act, maxAct, refActAt, atk, maxAtk, refAtkAt, bc, portion, portionLite, portionAce,
           greet, maxGreet)

    int act = 0, maxAct = 0, refActAt = 0;
    int atk = 0, maxAtk = 0, refAtkAt = 0;
    int bc = 0;
    int portion = 0, portionLite = 0, portionAce = 0;
    int greet = 0, maxGreet = 0;
    int64_t readAt = Date::Now();  // stamina and cost have grown since
};

/// Help that others gave while the player was away.
struct TopSosResolve {
    FIELDS(resolveUserName, addTicketCount, resolveCount, ticketImgPath)

    std::string GetOmikujiImageUrl() const { return ticketImgPath; }

    PlayerName resolveUserName;
    int addTicketCount = 0;
    int resolveCount = 0;
    std::string ticketImgPath;
};

struct TopUser {
    static constexpr int MedalMinutes = 60;  // until a medal comes back

    FIELDS(userId, teamId, cost, point, loopCount, stadiumCount, stageId, returnStageId, position,
           bossLoseCount, restRefreshCost, revengeCoolDownTime, ticketCount, ranking, sosResolve,
           recover)

    void Deserialize(const JSONElement& json);
    /// Adds the medals that came back since the last reply, while there are fewer than `most`. True
    /// when there were some.
    bool RefreshMedals(int most);

    int64_t userId = 0;
    int teamId = 0;
    int cost = 0;   // medals
    int point = 0;  // fans
    int loopCount = 0;
    int stadiumCount = 0;
    int stageId = 0, returnStageId = 0;
    int position = 0;  // of his square, from 1 on
    int bossLoseCount = 0;
    int restRefreshCost = 0;      // minutes until the next medal, when it was read
    int revengeCoolDownTime = 0;  // seconds, when it was read
    int ticketCount = 0;
    int ranking = 0;  // 0: none
    TopSosResolve sosResolve;
    TopRecover recover;

    int64_t medalDueAt = 0;  // when the next medal comes; 0: not told
};

struct TopResultSlotIncentive {
    FIELDS(bonusStage, reelId, incentive)

    bool bonusStage = false;
    int reelId = 0;  // 0: nothing won
    Incentive incentive;
};

/// What came of the last square, told once.
struct TopResult {
    FIELDS(panelId, isSuccess, addPoint, clearStageId, slotIncentive, slotImagePath, addTicketCount,
           ticketImgPath, voice, isAllClear, prevPosition, isNewStage)

    void Deserialize(const JSONElement& json);
    /// A boss was beaten: the piece moves on to another stage.
    bool IsAreaChange() const { return prevPosition != 0; }
    int GetPrevNowStage() const { return prevStage.ViewOf(prevPosition); }
    std::string GetOmikujiImageUrl() const { return ticketImgPath; }
    std::string GetSlotImageUrl() const { return slotImagePath; }

    int panelId = 0;  // 0: nothing to tell
    bool isSuccess = false;
    int addPoint = 0;
    std::vector<PointIncentive> pointIncentive;
    NextIncentive nextIncentive;
    int clearStageId = 0;
    TopResultSlotIncentive slotIncentive;
    std::string slotImagePath;
    int addTicketCount = 0;
    std::string ticketImgPath;
    std::string voice;
    bool isAllClear = false;
    TopStage prevStage;
    int prevPosition = 0;
    bool isNewStage = false;  // he has never been there
};

struct TopSosTargetUser {
    FIELDS(id, name, leader, level)

    std::string GetItemURL() const { return leader; }

    int64_t id = 0;
    PlayerName name;
    std::string leader;
    int level = 0;
};

/// Somebody asks for help against an opponent.
struct TopSos {
    FIELDS(sosId, division, classId, fromUserName, targetUser, rest)

    int RestMinutes() const;  // below 0: too late
    bool GoesOn() const { return RestMinutes() >= 0; }

    int sosId = 0;
    int division = 0;  // 1 of the player's league, 2 a friend, 3 somebody else
    int classId = 0;
    PlayerName fromUserName;
    TopSosTargetUser targetUser;
    int rest = 0;  // minutes, when it was read
    int64_t getTime = Date::Now();
};

struct TopRankingIncentive {
    FIELDS(minRank, maxRank, incentives)

    int minRank = 0, maxRank = 0;
    std::vector<Incentive> incentives;
};

using TopFooter = CommonData::MenuData;

/// The whole event. Replies change one and the same; they may replace the records in it.
class TopData {
public:
    struct Answer {
        FIELDS(correct, addPoint, voice)

        void Deserialize(const JSONElement& json);

        bool correct = false;
        int addPoint = 0;
        std::string voice;
        std::vector<PointIncentive> pointIncentives;
        NextIncentive nextIncentive;
    };

    FIELDS(openStatus, storyStageId, endDate, fixedRanking, seasonType, vehicleType)

    // Replies. What they lack stays as it was.

    void Deserialize(const JSONElement& json);
    void DeserializeRoulette(const JSONElement& json);
    void DeserializeAnswer(const JSONElement& json);
    void DeserializeSOS(const JSONElement& json);
    void DeserializeDebugQuiz(const JSONElement& json);

    /// When the player's record was read: its times count from then.
    int64_t DeserializeTime() const { return deserializeTime; }
    bool IsOpen() const { return openStatus == static_cast<int>(OpenStatus::EVENT_STATUS_OPEN); }
    /// The event has ended, and the player doesn't know his rank yet.
    bool IsFinalRankingDue() const {
        return fixedRanking && openStatus == static_cast<int>(OpenStatus::EVENT_STATUS_NOTICE);
    }
    /// Those among the player's fans that a visit begins with and that the board has yet to add.
    int FansToCount() const { return result.addPoint + panelEvent.addPoint; }

    int openStatus = 0;
    int storyStageId = 0;  // its story comes before the board; 0: none
    TopRankingIncentive rankingIncentives;
    std::vector<TopSos> sosList;
    TopStage stage;
    TopUser userData;
    TopResult result;
    RouletteData rouletteData;
    PresentItem presentItem;
    ExpOrItem expOrItem;
    Answer answerData;
    RoulettePanelEvent panelEvent;  // of his square, not played yet
    TopFooter footerData;
    std::string endDate;
    bool fixedRanking = false;
    int seasonType = 0;
    int vehicleType = 0;
    RoulettePanelQuiz debugQuiz;

private:
    void ReadUser(const JSONElement& json);

    int64_t deserializeTime = 0;
};

struct Ranking {
    FIELDS(id, point, rank, name, team, lv, leader)

    std::string GetThumbnailUrl() const { return leader; }

    int64_t id = 0;
    int point = 0;
    int rank = 0;  // 0: none
    PlayerName name;
    int team = 0;
    int lv = 0;
    std::string leader;
};

struct RankingData {
    FIELDS(myRecord, rankingList, time)

    void Deserialize(const JSONElement& json);

    Ranking myRecord;
    std::vector<Ranking> rankingList;
    std::string time;  // "12/23 10:00"
};

/// How the player wants to bat for fortune tickets.
struct FotruneDifficultData {
    bool isHard = false;
    int seasonType = 0;
};

/// Where all screens find these records. The first two live while the scene does.
struct SugorokuGameData {
    static void DeserializeTopData(const JSONElement& json);
    static void DeserializeRankingData(const JSONElement& json);
    static void ReleaseDataAll();

    /// Throws when the event has been left.
    static TopData& Top();

    static inline std::optional<TopData> topData;
    static inline std::optional<RankingData> rankingData;
    static inline std::optional<FotruneDifficultData> fortuneData;  // until the batting takes it
};

}  // namespace game::SugorokuGame
