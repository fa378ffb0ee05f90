/*
 * Sends the camp's requests and writes the answers into the shared records. Each DBRequest method
 * pairs a request type with a reader, and AskInto joins them, with Restart as the way out after an
 * error. AskInto doesn't create the TopData record, so QuizBattingData::DeserializeTopData must
 * have run before, or the answer is dropped. Most readers change just their part of the record and
 * put a returned camp in the place of its region's old one.
 */
#include "game/events/camp/data/QuizBattingUtil.h"

#include <array>

#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"

namespace game {

using namespace QuizBatting;

namespace {

/// What a reply says is written down unless the event was left meanwhile.
template <class Request, class... Args>
ServerAnswer AskInto(std::function<void(TopData& top, const JSONElement& reply)> read,
                     Args&&... args) {
    // topData is looked at when the reply comes, not when the request goes out, since a release
    // may happen in between. Top() would throw here instead of skipping the reply.
    const auto write = [read = std::move(read)](const JSONElement& reply) {
        if (QuizBattingData::topData) read(*QuizBattingData::topData, reply);
    };
    return Ask<Request>(std::forward<Args>(args)...).Into(write).OrElse(&QuizBattingUtil::Restart);
}

void ReadFlags(TopData& top, const JSONElement& reply) {
    top.isReset = reply.getValueBool("isReset");
    top.isLoop = reply.getValueBool("isLoop");
}

void ReadCampAndMile(TopData& top, const JSONElement& reply) {
    UtilJSON::GetInt(top.mile, "mile", reply);
    // UpdateCampList follows the pointer to get the region, so it is called only when the reply
    // has a camp.
    if (const JSONElement camp = reply.getElement("campData")) top.UpdateCampList(ReadCamp(camp));
}

// Keeps the camp as it was before and the effects of the training, then brings the list up to
// date. After a reset the list is replaced as a whole, otherwise just the finished camp is.
void ReadFinished(TopData& top, const JSONElement& reply) {
    // Starts from a blank record so that nothing of the camp finished before this one remains in
    // it.
    top.addExpEffectParam = {};
    top.addExpEffectParam.Deserialize(reply.getElement("addExpEffectParam"));
    top.addExpEffectParam.beforeCampData = ReadCamp(reply.getElement("beforeCampData"));
    // Has to come before the branch below, which must go by this reply's isReset and not by that
    // of an earlier one.
    ReadFlags(top, reply);
    if (top.isReset) {
        top.UpdateCampList(ReadCamps(reply, "afterCampDatas"));
    } else if (const JSONElement camp = reply.getElement("afterCampData")) {
        top.UpdateCampList(ReadCamp(camp));
    }
    for (const auto& camp : top.campDatas) {
        Debug::Log("camp{} {} {}", camp->region, camp->status, camp->name);
    }
}

// Effects and earlier camps are two lists matched by position: effect 0 belongs to before[0]. With
// three effects and two camps, the third effect gets no camp from here.
void ReadAllFinished(TopData& top, const JSONElement& reply) {
    const Camps before = ReadCamps(reply, "beforeCampDataList");
    top.addExpEffectParams.clear();
    if (const JSONElement effects = reply.getElement("addExpEffectParamList"); effects.isList()) {
        for (const JSONElement effect : effects) {
            // Taken before emplace_back, so that it is the index of the new entry.
            const size_t number = top.addExpEffectParams.size();
            EffectParam& param = top.addExpEffectParams.emplace_back();
            param.Deserialize(effect);
            if (number < before.size()) param.beforeCampData = before[number];
        }
    }
    ReadFlags(top, reply);
    // Each camp finds its place by region, so their order doesn't matter; a region that the list
    // lacks isn't added.
    for (const auto& camp : ReadCamps(reply, "afterCampDataList")) top.UpdateCampList(camp);
}

void ReadExchange(TopData& top, const JSONElement& reply) {
    top.exchangeItem.Deserialize(reply);
}

}  // namespace

ServerAnswer QuizBattingUtil::DBRequestTopData() {
    // std::function calls a member pointer on its first argument, so the record reads the reply
    // itself.
    return AskInto<DBRequestTop>(&TopData::Deserialize);
}

ServerAnswer QuizBattingUtil::DBRequestReloadCampList() {
    return AskInto<QuizBatting::DBRequestReloadCampList>(&TopData::Deserialize);
}

ServerAnswer QuizBattingUtil::DBRequestCampList() {
    const auto read = [](TopData& top, const JSONElement& reply) {
        top.boxItem.Deserialize(reply);
    };
    return AskInto<QuizBatting::DBRequestCampList>(read);
}

ServerAnswer QuizBattingUtil::DBRequestCampSelect(int regionId) {
    const auto read = [regionId](TopData& top, const JSONElement& reply) {
        // A reply that lacks the camp must not leave the last one's: the card would go there.
        if (const Camp camp = top.FindCamp(regionId)) top.selectCampCharaData.campData = camp;
        // Comes after campData is set, so that what the reply brings has the last word.
        top.selectCampCharaData.Deserialize(reply);
    };
    return AskInto<QuizBatting::DBRequestCampSelect>(read, regionId);
}

ServerAnswer QuizBattingUtil::DBRequestCampStart(int regionId, const std::string& ucId,
                                                 const std::string& slots) {
    return AskInto<QuizBatting::DBRequestCampStart>(ReadCampAndMile, regionId, ucId, slots);
}

ServerAnswer QuizBattingUtil::DBRequestCampGiveUp(int regionId) {
    // When the reply says isFull, the request shows its own message instead of passing the reply
    // on, so the reader doesn't run and the record stays unchanged.
    return AskInto<QuizBatting::DBRequestCampGiveUp>(ReadCampAndMile, regionId);
}

ServerAnswer QuizBattingUtil::DBRequestCampFinish(int regionId) {
    return AskInto<QuizBatting::DBRequestCampFinish>(ReadFinished, regionId);
}

ServerAnswer QuizBattingUtil::DBRequestCampAllReceiveFinish() {
    return AskInto<QuizBatting::DBRequestCampAllReceiveFinish>(ReadAllFinished);
}

ServerAnswer QuizBattingUtil::DBRequestEnergyRecover(
    const QuizBatting::DBRequestEnergyRecover::Payment& payment) {
    return AskInto<QuizBatting::DBRequestEnergyRecover>(&TopData::DeserializeEnergyRecover,
                                                        payment);
}

ServerAnswer QuizBattingUtil::DBRequestForgetSubAbility(int subAbId, const std::string& ucId) {
    // ucId is captured by value, because the reader runs when the reply comes and the caller's
    // string may be gone by then.
    const auto read = [ucId](TopData& top, const JSONElement& reply) {
        top.selectCampCharaData.UpdateCampChara(ucId, reply.getElement("userCharas"));
    };
    return AskInto<QuizBatting::DBRequestForgetSubAbility>(read, subAbId, ucId);
}

ServerAnswer QuizBattingUtil::DBRequestMileExchangeList() {
    return AskInto<QuizBatting::DBRequestMileExchangeList>(ReadExchange);
}

ServerAnswer QuizBattingUtil::DBRequestMileItemExchange(int key) {
    return AskInto<QuizBatting::DBRequestMileItemExchange>(ReadExchange, key);
}

// The ranking has a record of its own, but AskInto still requires topData. A reply that comes
// after the release therefore can't create a ranking record anew.
ServerAnswer QuizBattingUtil::DBRequestRankingList(int type) {
    const auto read = [](TopData&, const JSONElement& reply) {
        QuizBattingData::DeserializeRankingData(reply);
    };
    return AskInto<QuizBatting::DBRequestRankingList>(read, type);
}

std::string QuizBattingUtil::GetCampName(int id) {
    constexpr std::array names{"北海道", "東北", "関東", "中部", "関西",
                               "中国",   "四国", "九州", "沖縄"};
    // Regions count from 1: 3 gives names[2], 関東, while 0 and 10 give an empty string.
    return id >= 1 && id <= static_cast<int>(names.size()) ? names[id - 1] : "";
}

void QuizBattingUtil::Restart() {
    SceneManager::I()->changeSceneToGame(SceneType::QUIZ_BATTING_ROOT, true,
                                         ScreenAnimation::Type::BLACK_FADE);
}

void QuizBattingUtil::CancelNotification(int regionId) {
    // The number must be the one that the notice was set with, so both have to come from
    // NotificationOf: region 3 has 1003.
    Native::CancelLocalNotification(NotificationOf(regionId));
}

// Lets the dugout's cards send this request through DugoutCalls. Outside of the event there is no
// topData, and the reader is skipped.
FILL_CALLS(DugoutCalls::RequestForgetSubAbilityAtCamp = QuizBattingUtil::DBRequestForgetSubAbility)

}  // namespace game
