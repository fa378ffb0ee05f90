#pragma once

#include <string>
#include <vector>

#include "game/events/camp/data/CampData.h"
#include "game/events/camp/data/MileData.h"
#include "game/net/CommonData.h"

namespace game::QuizBatting {

/// The player's training camp as of the last replies.
struct TopData {
    FIELDS(mile, totalMile, endDate, requiredReplaceMile, storyStageId, availableFree, isBatting,
           battingMile, eventStatus, et, isBattingTutorial, battingTutorialMile, isReset, isLoop,
           isBattingStartable)

    void Deserialize(const JSONElement& reply);
    /// Energy and what the player pays with.
    void DeserializeEnergyRecover(const JSONElement& reply);

    /// Null when the server has told of none.
    Camp FindCamp(int region) const;
    /// Takes the place of the region's camp.
    void UpdateCampList(const Camp& camp);
    void UpdateCampList(Camps camps) { campDatas = std::move(camps); }

    QuizBatting::EventStatus EventStatus() const {
        return static_cast<QuizBatting::EventStatus>(eventStatus);
    }
    bool IsOpen() const { return EventStatus() == QuizBatting::EventStatus::OPEN; }
    /// He has to bat before he can do anything else.
    bool isForceBatting() const { return isBattingTutorial && IsOpen(); }

    CommonData::User user;
    CommonData::Item items;
    CampEnergy energy;
    CommonData::MenuData menuData;

    Camps campDatas;
    int mile = 0;       // the player has
    int totalMile = 0;  // he has collected
    std::string endDate;
    int requiredReplaceMile = 0;  // for other trainings
    int storyStageId = 0;         // 0: no story
    bool availableFree = false;
    bool isBatting = false;  // a quiz was left
    int battingMile = 0;     // won in the last quiz, and not shown yet
    int eventStatus = 0;
    int et = 0;  // the event's number on web pages
    bool isBattingTutorial = false;
    int battingTutorialMile = 0;  // a present, not shown yet
    bool isReset = false;         // there was nothing left to train: all is new
    bool isLoop = false;          // only sub abilities are left
    bool isBattingStartable = false;
    std::vector<MisMatchChara> returnDialogList;
    std::vector<IncentiveList> mileIncentiveList;  // reached by the last quiz
    IncentiveList nextMileIncentive;

    // Of other replies

    SelectCampCharaData selectCampCharaData;
    BoxList boxItem;
    EffectParam addExpEffectParam;
    std::vector<EffectParam> addExpEffectParams;
    MileExchangeList exchangeItem;
};

}  // namespace game::QuizBatting
