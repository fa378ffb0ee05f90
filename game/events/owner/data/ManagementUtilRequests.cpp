#include "game/app/SceneManager.h"
#include "game/data/UtilJSON.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/ui/Exchange.h"
#include "game/ui/Screens.h"

namespace game::Management {

namespace {

/// Hands on whether the player has signed.
CheckedRequest::Reply HearSuccess(std::function<void(bool)> success) {
    return [success = std::move(success)](const JSONElement& reply) {
        bool isSuccess = false;
        UtilJSON::GetBool(isSuccess, "isSuccess", reply);
        if (success) success(isSuccess);
    };
}

void ReadList(const JSONElement& reply) {
    ManagementData::CharaList_().players.clear();  // others than before
    ManagementData::DeserializeCharaListData(reply);
}

void ReadDetails(const JSONElement& reply) {
    ManagementData::CharaList_().DeserializeCharaDetailData(reply);
}

void ReadChange(const JSONElement& reply) {
    ManagementData::CharaList_().UpdateCharaListData(reply);
    ManagementData::CharaList_().DeserializeChangeAfterTotalCapa(reply);
}

}  // namespace

void ManagementUtil::DBRequestTopData(Action success, Action failure) {
    Exchange{.read = &ManagementData::DeserializeTopData, .success = success, .failure = failure}
        .Send<DBRequestTop>();
}

void ManagementUtil::DBRequestOffice(Action success, Action failure) {
    Exchange{.read = &ManagementData::DeserializeOfficeData, .success = success, .failure = failure}
        .Send<Management::DBRequestOffice>();
}

void ManagementUtil::DBRequestStartEvent(Action success, Action failure) {
    Exchange{.success = success, .failure = failure}.Send<Management::DBRequestStartEvent>();
}

void ManagementUtil::DBRequestAnimationFlag(Action success, Action failure) {
    Exchange{.read = &ManagementData::DeserializeAnimationFlagData,
             .success = success,
             .failure = failure}
        .Send<Management::DBRequestAnimationFlag>();
}

void ManagementUtil::DBRequestCharaList(RequestCharaListType type, Action success, Action failure) {
    Exchange{.read = &ReadList, .success = success, .failure = failure}
        .Send<Management::DBRequestCharaList>(type);
}

void ManagementUtil::DBRequestCharaDetail(int64_t userEMCId, Action success, Action failure) {
    Exchange{.read = &ReadDetails, .success = success, .failure = failure}
        .Send<Management::DBRequestCharaDetail>(userEMCId);
}

void ManagementUtil::DBRequestContractCharaDetail(int64_t userEMCId, Action success,
                                                  Action failure) {
    Exchange{.read = &ReadDetails, .success = success, .failure = failure}
        .Send<Management::DBRequestContractCharaDetail>(userEMCId);
}

void ManagementUtil::DBRequestNewContract(const std::string& userEMCId, int offeringRate,
                                          std::function<void(bool)> success, Action failure) {
    Exchange{.success = HearSuccess(std::move(success)), .failure = failure}
        .Send<Management::DBRequestNewContract>(userEMCId, offeringRate);
}

void ManagementUtil::DBRequestRenewContract(const std::string& userEMCId, int offeringRate,
                                            std::function<void(bool)> success, Action failure) {
    Exchange{.success = HearSuccess(std::move(success)), .failure = failure}
        .Send<Management::DBRequestRenewContract>(userEMCId, offeringRate);
}

void ManagementUtil::DBRequestLineup(const LineupMap& lineup, const PositionMap& pos,
                                     const LineupMap& prevLineup, const PositionMap& prevPos,
                                     bool isFinish, Action success, Action failure) {
    Exchange{.read = isFinish ? &ManagementData::DeserializeCharaListData : &ReadChange,
             .success = success,
             .failure = failure}
        .Send<Management::DBRequestLineup>(lineup, pos, prevLineup, prevPos, isFinish);
}

void ManagementUtil::DBRequestMatch(Action success, Action failure) {
    Exchange{.read = &ManagementData::DeserializeMatchData, .success = success, .failure = failure}
        .Send<Management::DBRequestMatch>();
}

void ManagementUtil::DBRequestGameResult(Action success, Action failure) {
    Exchange{
        .read = &ManagementData::DeserializeGameResultData, .success = success, .failure = failure}
        .Send<Management::DBRequestGameResult>();
}

void ManagementUtil::DBRequestGameResultPlayerList(Action success, Action failure) {
    Exchange{.read = &ManagementData::DeserializeResultCharaListData,
             .success = success,
             .failure = failure}
        .Send<Management::DBRequestGameResultPlayerList>();
}

void ManagementUtil::DBRequestShape(const CharaList& rest, const CharaList& training,
                                    Action success, Action failure) {
    Exchange{.read = &ManagementData::DeserializeResultCharaListData,
             .success = success,
             .failure = failure}
        .Send<Management::DBRequestShape>(rest, training);
}

void ManagementUtil::DBRequestEnergyRecover(RequestEnergyRecoverItemType means, int itemId,
                                            int useCount, Action success, Action failure) {
    Exchange{
        .read = &ManagementData::DeserializeRecoverData, .success = success, .failure = failure}
        .Send<Management::DBRequestEnergyRecover>(means, itemId, useCount);
}

void ManagementUtil::DBRequestRankingList(int type, Action success, Action failure) {
    Exchange{
        .read = &ManagementData::DeserializeRankingData, .success = success, .failure = failure}
        .Send<Management::DBRequestRankingList>(type);
}

void ManagementUtil::DBRequestUserRanking(Management::DBRequestUserRanking::RequestType type,
                                          Action success, Action failure) {
    Exchange{
        .read = &ManagementData::DeserializeUserRankingList, .success = success, .failure = failure}
        .Send<Management::DBRequestUserRanking>(type);
}

void ManagementUtil::OnErrorHandlingToTopScene() {
    SceneManager::I()->changeSceneToGame(SceneType::MANAGEMENT_ROOT, true,
                                         ScreenAnimation::Type::BLACK_FADE);
}

void ManagementUtil::FadeOut(Action action) {
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK,
                                              std::move(action));
}

void ManagementUtil::FadeIn(Action action) {
    GUIOverlayManager::I()->FrontScreenFadeOut(std::move(action));
}

}  // namespace game::Management
