/*
 * Joins each request of the event to the function that stores its reply and to a way out after an
 * error. A call asks through AskOrRestart and, where there is something to store, names a reader
 * with Into; the reader has run by the time the waiting routine goes on. Most readers belong to
 * ManagementData, and the three here add steps for the player list. Requests without a reader
 * leave the stored records as they were.
 */
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/ui/Screens.h"

namespace game::Management {

namespace {

// Gives the requests their common way out, the return to the event's first scene, so that a new
// one should be made through here as well.
template <class Request, class... Args>
ServerAnswer AskOrRestart(const Args&... args) {
    return Ask<Request>(args...).OrElse(&ManagementUtil::OnErrorHandlingToTopScene);
}

void ReadList(const JSONElement& reply) {
    // A reply without "players" would leave the old ones in place, and a list for new contracts
    // could then show those of a renewal. Clearing waits for the reply, so the old list stays
    // readable until then.
    ManagementData::CharaList_().players.clear();  // others than before
    ManagementData::DeserializeCharaListData(reply);
}

void ReadDetails(const JSONElement& reply) {
    ManagementData::CharaList_().DeserializeCharaDetailData(reply);
}

void ReadChange(const JSONElement& reply) {
    // Lineup, positions and bench aren't rebuilt here, so they still hold the stored team while
    // the cards already know their new places.
    ManagementData::CharaList_().UpdateCharaListData(reply);
    ManagementData::CharaList_().DeserializeChangeAfterTotalCapa(reply);
}

}  // namespace

ServerAnswer ManagementUtil::DBRequestTopData() {
    return AskOrRestart<DBRequestTop>().Into(&ManagementData::DeserializeTopData);
}

ServerAnswer ManagementUtil::DBRequestOffice() {
    // Inside these members the plain name means the function itself, so the request class needs
    // its namespace in front. DBRequestTop has no function of its name and does without.
    return AskOrRestart<Management::DBRequestOffice>().Into(&ManagementData::DeserializeOfficeData);
}

ServerAnswer ManagementUtil::DBRequestStartEvent() {
    return AskOrRestart<Management::DBRequestStartEvent>();
}

ServerAnswer ManagementUtil::DBRequestAnimationFlag() {
    return AskOrRestart<Management::DBRequestAnimationFlag>().Into(
        &ManagementData::DeserializeAnimationFlagData);
}

ServerAnswer ManagementUtil::DBRequestCharaList(RequestCharaListType type) {
    return AskOrRestart<Management::DBRequestCharaList>(type).Into(&ReadList);
}

ServerAnswer ManagementUtil::DBRequestCharaDetail(int64_t userEMCId) {
    return AskOrRestart<Management::DBRequestCharaDetail>(userEMCId).Into(&ReadDetails);
}

ServerAnswer ManagementUtil::DBRequestContractCharaDetail(int64_t userEMCId) {
    return AskOrRestart<Management::DBRequestContractCharaDetail>(userEMCId).Into(&ReadDetails);
}

ServerAnswer ManagementUtil::DBRequestNewContract(const std::string& userEMCId, int offeringRate) {
    // Nothing is stored, so the player list is still the one from before the signing; ask for it
    // again to show the change.
    return AskOrRestart<Management::DBRequestNewContract>(userEMCId, offeringRate);
}

ServerAnswer ManagementUtil::DBRequestRenewContract(const std::string& userEMCId,
                                                    int offeringRate) {
    return AskOrRestart<Management::DBRequestRenewContract>(userEMCId, offeringRate);
}

ServerAnswer ManagementUtil::DBRequestLineup(const Order& order, const Order& prevOrder,
                                             bool isFinish) {
    // A finished change is read as a full list, which rebuilds the slots and the bench. One still
    // being tried goes through ReadChange, which also notes the total it would bring.
    return AskOrRestart<Management::DBRequestLineup>(order, prevOrder, isFinish)
        .Into(isFinish ? &ManagementData::DeserializeCharaListData : &ReadChange);
}

ServerAnswer ManagementUtil::DBRequestMatch() {
    return AskOrRestart<Management::DBRequestMatch>().Into(&ManagementData::DeserializeMatchData);
}

ServerAnswer ManagementUtil::DBRequestGameResult() {
    return AskOrRestart<Management::DBRequestGameResult>().Into(
        &ManagementData::DeserializeGameResultData);
}

ServerAnswer ManagementUtil::DBRequestGameResultPlayerList() {
    // Fills the players before and after, from which FindAfter then finds one by his id. A reply
    // to DBRequestShape is read in the same way.
    return AskOrRestart<Management::DBRequestGameResultPlayerList>().Into(
        &ManagementData::DeserializeResultCharaListData);
}

ServerAnswer ManagementUtil::DBRequestShape(const CharaList& rest, const CharaList& training) {
    return AskOrRestart<Management::DBRequestShape>(rest, training)
        .Into(&ManagementData::DeserializeResultCharaListData);
}

ServerAnswer ManagementUtil::DBRequestEnergyRecover(const EnergyPayment& payment) {
    // Goes into the office record, not one of its own, so the office shows the new energy without
    // being asked for again.
    return AskOrRestart<Management::DBRequestEnergyRecover>(payment).Into(
        &ManagementData::DeserializeRecoverData);
}

ServerAnswer ManagementUtil::DBRequestRankingList(int type) {
    return AskOrRestart<Management::DBRequestRankingList>(type).Into(
        &ManagementData::DeserializeRankingData);
}

ServerAnswer ManagementUtil::DBRequestUserRanking(
    Management::DBRequestUserRanking::RequestType type) {
    // Kept apart from the record of DBRequestRankingList: this list outlasts ReleaseDataAll, the
    // other doesn't.
    return AskOrRestart<Management::DBRequestUserRanking>(type).Into(
        &ManagementData::DeserializeUserRankingList);
}

void ManagementUtil::OnErrorHandlingToTopScene() {
    // The same scene that DBRequestManagementBase names for a refusal, so both ways lead to one
    // place.
    SceneManager::I()->changeSceneToGame(SceneType::MANAGEMENT_ROOT, true,
                                         ScreenAnimation::Type::BLACK_FADE);
}

Answer<> ManagementUtil::FadeOut() {
    return CoverScreen();
}

Answer<> ManagementUtil::FadeIn() {
    return UncoverScreen();
}

}  // namespace game::Management
