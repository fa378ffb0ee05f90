#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/dugout/data/CharaData.h"

/// What the server tells of the training camp. Members have its names.
namespace game::QuizBatting {

ENUM(RegionId, HOKKAIDO = 1, TOHOKU, KANTO, CHUBU, KANSAI, CHUGOKU, SHIKOKU, KYUSHU, OKINAWA, MAX)
/// Nothing to train, something to train, somebody is there.
ENUM(CampStatus, DISABLED = 0, ENABLED, PROCESSING)
ENUM(EventStatus, CLOSE = 0, OPEN, FINISHED)
/// Special level, main ability, a random sub ability, awakening, grade.
ENUM(TrainingType, NONE = 0, SP_TRAINING, ABILITY, SUB_ABILITY, AWAKING, GRADE)

/// The camp of a region. The screens share it with the event's record: its clock runs there.
struct CampData {
    FIELDS(region, type, level, name, time, status, charaImgPath, remainingTime, requiredMile)

    CampStatus Status() const { return static_cast<CampStatus>(status); }
    QuizBatting::TrainingType TrainingType() const {
        return static_cast<QuizBatting::TrainingType>(type);
    }
    QuizBatting::RegionId RegionId() const { return static_cast<QuizBatting::RegionId>(region); }
    bool IsFinished() const { return Status() == CampStatus::PROCESSING && remainingTime < 1; }
    std::string GetThumbnailUrl() const;  // of who is there; empty when nobody is

    int region = 0;
    int type = 0, level = 0;
    std::string name;  // of the training
    int time = 0;      // minutes
    int status = 0;
    std::string charaImgPath;  // without ending
    int remainingTime = 0;     // seconds
    int requiredMile = 0;
};
using Camp = std::shared_ptr<CampData>;
using Camps = std::vector<Camp>;

Camp ReadCamp(const JSONElement& camp);
/// Those of a list that the reply may lack.
Camps ReadCamps(const JSONElement& reply, std::string_view key);

struct CampEnergy {
    FIELDS(energy, maxEnergy, refreshEnergySec, maxRefreshEnergySec, greetCount, maxGreetCount)

    int energy = 0, maxEnergy = 0;
    int refreshEnergySec = 0;     // until the next point comes back
    int maxRefreshEnergySec = 0;  // from one to the next
    int greetCount = 0, maxGreetCount = 0;
};

/// The server writes "<br>" for a new line.
std::string WithLines(std::string_view text);

struct TrainingComfirm {
    FIELDS(title, type, text)

    std::string Text() const { return WithLines(text); }

    std::string title;
    int type = 0;
    std::string text;
};

/// A card that may go to the camp, with what it would have afterwards.
struct CampChara {
    FIELDS(bonusRegionRate, abLv, lv, exp, addParam, lbLv, lbExp, gradeLv, gradeUpLv, confirm)

    void Deserialize(const JSONElement& element);
    int SubAbCount() const;

    Dugout::Chara userChara = std::make_shared<Dugout::CharaData>();
    int bonusRegionRate = 0;  // percent of the time that it saves
    int abLv = 0, lv = 0, exp = 0;
    int addParam = 0;  // points for each parameter that is chosen
    int lbLv = 0, lbExp = 0;
    int gradeLv = 0, gradeUpLv = 0;
    TrainingComfirm confirm;
};

struct SubAblitiy {
    FIELDS(id, text)

    int id = 0;
    std::string text;
};

/// The camp for which the player is choosing a card, and the cards.
struct SelectCampCharaData {
    FIELDS(regionId)

    void Deserialize(const JSONElement& reply);
    std::string GetSubAbilityText(int id) const;  // empty for an unknown one
    /// The card's new record, from the first of these.
    void UpdateCampChara(const std::string& ucId, const JSONElement& userCharas);

    std::vector<std::shared_ptr<CampChara>> campCharas;
    int regionId = 0;
    Camp campData = std::make_shared<CampData>();
    std::vector<SubAblitiy> subAbilities;
};

/// A kind of training that is still to be had.
struct BoxItem {
    FIELDS(type, name, level, time, remainingAmount)

    int type = 0;
    std::string name;
    int level = 0;
    int time = 0;                 // minutes
    std::string remainingAmount;  // as it is shown
};

struct BoxList {
    FIELDS(boxId)

    void Deserialize(const JSONElement& reply);

    int boxId = 0;
    std::vector<BoxItem> items;
};

/// A camp that has ended without success: the card has changed meanwhile.
struct MisMatchChara {
    FIELDS(text, regionId)

    std::string text;
    int regionId = 0;
};

/// What a camp has made of a card.
struct EffectParam {
    void Deserialize(const JSONElement& element);

    Camp beforeCampData = std::make_shared<CampData>();
    Dugout::Chara beforeBase, afterBase;
};

}  // namespace game::QuizBatting
