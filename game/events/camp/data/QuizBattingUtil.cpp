#include "game/events/camp/data/QuizBattingUtil.h"

#include <array>

#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/SceneManager.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/DugoutCalls.h"
#include "game/ui/Exchange.h"
#include "game/ui/Screens.h"

namespace game {

using namespace QuizBatting;

namespace {

using Action = QuizBattingUtil::Action;
using Read = std::function<void(TopData& top, const JSONElement& reply)>;

/// What a reply says is written down unless the event was left meanwhile.
template <class Request, class... Args>
void Ask(Read read, Exchange::Then success, Action failure, Args&&... args) {
    const auto write = [read = std::move(read)](const JSONElement& reply) {
        if (QuizBattingData::topData) read(*QuizBattingData::topData, reply);
    };
    Exchange{.read = write, .success = std::move(success), .failure = std::move(failure)}
        .Send<Request>(std::forward<Args>(args)...);
}

/// The same for a card that comes back. It may find no room: then `what` has failed.
template <class Request, class... Args>
void TakeBack(const std::string& what, Read read, Action success, Action failure, Args&&... args) {
    const auto isFull = [](const JSONElement& reply) {
        return reply.ContainsKey("isFull") && reply.getValueBool("isFull");
    };
    const auto write = [=](TopData& top, const JSONElement& reply) {
        if (!isFull(reply)) read(top, reply);
    };
    const auto goOn = [=](const JSONElement& reply) {
        if (isFull(reply)) {
            OverlayCalls::ShowInformation(
                what + "失敗",
                "選手数が上限を超えるため" + what + "できません\n選手管理から選手を減らしましょう",
                [](int) { OpenScene(SceneType::DUGOUT_2016); }, true);
        } else if (success) {
            success();
        }
    };
    Ask<Request>(write, goOn, std::move(failure), std::forward<Args>(args)...);
}

void ReadFlags(TopData& top, const JSONElement& reply) {
    top.isReset = reply.getValueBool("isReset");
    top.isLoop = reply.getValueBool("isLoop");
}

void ReadCampAndMile(TopData& top, const JSONElement& reply) {
    UtilJSON::GetInt(top.mile, "mile", reply);
    if (const JSONElement camp = reply.getElement("campData")) top.UpdateCampList(ReadCamp(camp));
}

void ReadFinished(TopData& top, const JSONElement& reply) {
    top.addExpEffectParam = {};
    top.addExpEffectParam.Deserialize(reply.getElement("addExpEffectParam"));
    top.addExpEffectParam.beforeCampData = ReadCamp(reply.getElement("beforeCampData"));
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

void ReadAllFinished(TopData& top, const JSONElement& reply) {
    const Camps before = ReadCamps(reply, "beforeCampDataList");
    top.addExpEffectParams.clear();
    if (const JSONElement effects = reply.getElement("addExpEffectParamList"); effects.isList()) {
        for (const JSONElement effect : effects) {
            const size_t number = top.addExpEffectParams.size();
            EffectParam& param = top.addExpEffectParams.emplace_back();
            param.Deserialize(effect);
            if (number < before.size()) param.beforeCampData = before[number];
        }
    }
    ReadFlags(top, reply);
    for (const auto& camp : ReadCamps(reply, "afterCampDataList")) top.UpdateCampList(camp);
}

void ReadExchange(TopData& top, const JSONElement& reply) {
    top.exchangeItem.Deserialize(reply);
}

}  // namespace

void QuizBattingUtil::DBRequestTopData(Action success, Action failure) {
    const auto read = [](TopData& top, const JSONElement& reply) { top.Deserialize(reply); };
    Ask<DBRequestTop>(read, std::move(success), std::move(failure));
}

void QuizBattingUtil::DBRequestReloadCampList(Action success, Action failure) {
    const auto read = [](TopData& top, const JSONElement& reply) { top.Deserialize(reply); };
    Ask<QuizBatting::DBRequestReloadCampList>(read, std::move(success), std::move(failure));
}

void QuizBattingUtil::DBRequestCampList(Action success, Action failure) {
    const auto read = [](TopData& top, const JSONElement& reply) {
        top.boxItem.Deserialize(reply);
    };
    Ask<QuizBatting::DBRequestCampList>(read, std::move(success), std::move(failure));
}

void QuizBattingUtil::DBRequestCampSelect(int regionId, Action success, Action failure) {
    const auto read = [regionId](TopData& top, const JSONElement& reply) {
        // A reply that lacks the camp must not leave the last one's: the card would go there.
        if (const Camp camp = top.FindCamp(regionId)) top.selectCampCharaData.campData = camp;
        top.selectCampCharaData.Deserialize(reply);
    };
    Ask<QuizBatting::DBRequestCampSelect>(read, std::move(success), std::move(failure), regionId);
}

void QuizBattingUtil::DBRequestCampStart(int regionId, const std::string& ucId,
                                         const std::string& slots, Action success, Action failure) {
    Ask<QuizBatting::DBRequestCampStart>(ReadCampAndMile, std::move(success), std::move(failure),
                                         regionId, ucId, slots);
}

void QuizBattingUtil::DBRequestCampGiveUp(int regionId, Action success, Action failure) {
    TakeBack<QuizBatting::DBRequestCampGiveUp>("リタイア", ReadCampAndMile, std::move(success),
                                               std::move(failure), regionId);
}

void QuizBattingUtil::DBRequestCampFinish(int regionId, Action success, Action failure) {
    TakeBack<QuizBatting::DBRequestCampFinish>("完了", ReadFinished, std::move(success),
                                               std::move(failure), regionId);
}

void QuizBattingUtil::DBRequestCampAllReceiveFinish(Action success, Action failure) {
    TakeBack<QuizBatting::DBRequestCampAllReceiveFinish>("完了", ReadAllFinished,
                                                         std::move(success), std::move(failure));
}

void QuizBattingUtil::DBRequestEnergyRecover(
    const QuizBatting::DBRequestEnergyRecover::Payment& payment, Action success, Action failure) {
    const auto read = [](TopData& top, const JSONElement& reply) {
        top.DeserializeEnergyRecover(reply);
    };
    Ask<QuizBatting::DBRequestEnergyRecover>(read, std::move(success), std::move(failure), payment);
}

void QuizBattingUtil::DBRequestForgetSubAbility(int subAbId, const std::string& ucId,
                                                Action success, Action failure) {
    const auto read = [ucId](TopData& top, const JSONElement& reply) {
        top.selectCampCharaData.UpdateCampChara(ucId, reply.getElement("userCharas"));
    };
    Ask<QuizBatting::DBRequestForgetSubAbility>(read, std::move(success), std::move(failure),
                                                subAbId, ucId);
}

void QuizBattingUtil::DBRequestMileExchangeList(Action success, Action failure) {
    Ask<QuizBatting::DBRequestMileExchangeList>(ReadExchange, std::move(success),
                                                std::move(failure));
}

void QuizBattingUtil::DBRequestMileItemExchange(int key, Action success, Action failure) {
    Ask<QuizBatting::DBRequestMileItemExchange>(ReadExchange, std::move(success),
                                                std::move(failure), key);
}

void QuizBattingUtil::DBRequestRankingList(int type, Action success, Action failure) {
    const auto read = [](TopData&, const JSONElement& reply) {
        QuizBattingData::DeserializeRankingData(reply);
    };
    Ask<QuizBatting::DBRequestRankingList>(read, std::move(success), std::move(failure), type);
}

std::string QuizBattingUtil::GetCampName(int id) {
    constexpr std::array names{"北海道", "東北", "関東", "中部", "関西",
                               "中国",   "四国", "九州", "沖縄"};
    return id >= 1 && id <= static_cast<int>(names.size()) ? names[id - 1] : "";
}

void QuizBattingUtil::Restart() {
    SceneManager::I()->changeSceneToGame(SceneType::QUIZ_BATTING_ROOT, true,
                                         ScreenAnimation::Type::BLACK_FADE);
}

void QuizBattingUtil::CancelNotification(int regionId) {
    Native::CancelLocalNotification(NotificationOf(regionId));
}

FILL_CALLS(DugoutCalls::RequestForgetSubAbilityAtCamp = QuizBattingUtil::DBRequestForgetSubAbility)

}  // namespace game
