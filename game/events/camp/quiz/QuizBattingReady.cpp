/*
 * Reads the server's replies into one shared record of the quiz and answers questions about it.
 * Each reply is laid over that record, so a part it leaves out keeps its earlier value. The
 * question number in the parameters then picks a question from the stage, and that question's
 * level picks the ball speed.
 */
#include "game/events/camp/quiz/QuizBattingReady.h"

#include <algorithm>

#include "game/app/GameData.h"
#include "game/data/UtilJSON.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game::QuizBatting {

const BattingQuizPanel* BattingQuiz::PanelOf(int key) const {
    // Searches by letter because the list is in target order: A may well stand second or third.
    // The pointer leads into the list, so don't keep it past the next reply.
    const auto found = std::ranges::find(panel, key, &BattingQuizPanel::key);
    return found == panel.end() ? nullptr : &*found;
}

void BattingParam::Deserialize(const JSONElement& element) {
    UtilJSON::Deserialize(*this, element);
    // The list isn't among the FIELDS and is read by itself; a reply without one keeps the earlier
    // answers.
    if (element.getElement("answer")) {
        answer = UtilJSON::DeserializeMembers<BattingAnswer>(element, "answer");
    }
}

int BattingParam::CollectCount() const {
    return static_cast<int>(std::ranges::count(answer, true, &BattingAnswer::correct));
}

bool BattingParam::IsOffered(int target) const {
    return (target == 1 && panel1) || (target == 2 && panel2) || (target == 3 && panel3);
}

void BattingStage::Deserialize(const JSONElement& element) {
    const std::string profile = "prof";
    // The pitcher has to be read first, since the batter is built from his type. Without any
    // pitcher, the batter stays unset.
    if (const JSONElement json = UtilJSON::GetRecord(element, "pitcher")) {
        pitcher = std::make_shared<PitcherParam>(json, profile);
    }
    // A switch hitter looks at the pitcher's hand.
    if (const JSONElement json = UtilJSON::GetRecord(element, "batter"); json && pitcher) {
        batter = std::make_shared<BatterParam>(json, 1, pitcher->Type(), profile);
    }
    if (element.getElement("quiz")) {
        quiz = UtilJSON::DeserializeMembers<BattingQuiz, BattingQuizPanel>(element, "quiz");
    }
    if (element.getElement("speed")) {
        speed = UtilJSON::DeserializeMembers<BattingBallSpeed>(element, "speed");
    }
}

void BattingReady::Deserialize(const JSONElement& reply) {
    if (!reply) return;
    UtilJSON::Deserialize(*this, reply);
    if (const JSONElement json = reply.getElement("param")) param.Deserialize(json);
    if (const JSONElement json = reply.getElement("stage")) stage.Deserialize(json);
    const JSONElement stadium = reply.getElement("stadium");
    if (!stadium) return;
    UtilJSON::Deserialize(*this, stadium);
    const JSONElement infos = UtilJSON::GetRecord(stadium, "stadiumInfos");
    if (!infos) return;
    GameData::StadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(infos);
    StadiumDataModel::Shared().CurrentStadium = static_cast<StadiumType>(stadiumId);
}

const BattingQuiz* BattingReady::Quiz() const {
    const int count = static_cast<int>(stage.quiz.size());
    // Numbers count from 1: of ten questions, 10 gives index 9, while 0 and 11 give null.
    return param.quiz >= 1 && param.quiz <= count ? &stage.quiz[param.quiz - 1] : nullptr;
}

const BattingBallSpeed* BattingReady::BallSpeed() const {
    const BattingQuiz* question = Quiz();
    if (!question) return nullptr;
    const auto found = std::ranges::find(stage.speed, question->level, &BattingBallSpeed::level);
    return found == stage.speed.end() ? nullptr : &*found;
}

void BattingData::DeserializeTopData(const JSONElement& reply) {
    // One record serves the whole quiz; the scene drops it on entering, so that nothing of an
    // earlier quiz remains.
    if (!battingReady) battingReady = std::make_shared<BattingReady>();
    battingReady->Deserialize(reply);
}

}  // namespace game::QuizBatting
