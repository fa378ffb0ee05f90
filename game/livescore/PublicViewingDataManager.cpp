#include "game/livescore/PublicViewingDataManager.h"

#include "game/data/JSONMerge.h"
#include "game/livescore/DBRequestPublicViewing.h"
#include "game/net/NetworkManager.h"

namespace game::PublicViewing {

namespace {

template <class Record>
void Merge(std::optional<Record>& record, const std::string& json) {
    if (!record) record.emplace();
    JSONMerge::Read(*record, JSONElement(json));
}

DBRequest::ErrorCallback Failure(const DataManager::Callback& callback) {
    return [callback](int, const std::string&) {
        if (callback) callback(false);
    };
}

}  // namespace

const DetailGameData* DataManager::GetGameData(int64_t gameId) {
    const auto found = m_dicGameData.find(gameId);
    return found == m_dicGameData.end() ? nullptr : &found->second;
}

void DataManager::Forget() {
    m_TopData.reset();
    m_dicGameData.clear();
    m_NoticeData.reset();
    m_TeamRankingData.reset();
}

// Replies

void DataManager::DeserializeTop(const std::string& json) {
    Merge(m_TopData, json);
}

void DataManager::DeserializeNotification(const std::string& json) {
    Merge(m_NoticeData, json);
}

void DataManager::DeserializeTeamRanking(const std::string& json) {
    Merge(m_TeamRankingData, json);
}

void DataManager::DeserializeUpdaeteGame(const std::string& json, int64_t gameId) {
    const bool isKnown = m_dicGameData.contains(gameId);
    DetailGameData& game = m_dicGameData[gameId];
    const JSONElement reply(json);
    JSONMerge::Read(game, reply);
    if (!isKnown) return;
    // A new at-bat comes without a result: that of the batter before isn't his.
    DetailGameData alone;
    JSONMerge::Read(alone, reply);
    if (alone.updatePlay && alone.play.result.result != game.play.result.result) {
        game.play.result.result = 0;
    }
}

// Requests

void DataManager::DBRequestTop(int64_t latestGetTime, Callback callback) {
    const auto onReply = [callback](const std::string& json) {
        DeserializeTop(json);
        if (callback) callback(true);
    };
    NetworkManager::order().request<DBRequestTopData>().run(latestGetTime, onReply,
                                                            Failure(callback));
}

void DataManager::DBRequestUpdateGame(int64_t gameId, bool bRefresh,
                                      std::function<void(bool, int64_t)> callback) {
    const bool isKnown = m_dicGameData.contains(gameId);
    const auto answer = [callback, gameId](bool success) {
        if (callback) callback(success, gameId);
    };
    const auto onReply = [=](const std::string& json) {
        DeserializeUpdaeteGame(json, gameId);
        if (bRefresh && isKnown) {
            DetailGameData& game = m_dicGameData[gameId];
            game.updateDetail = game.updateInfo = game.updatePlay = true;
        }
        answer(true);
    };
    NetworkManager::order().request<DBRequestUpdategame>().run(
        gameId, isKnown ? m_dicGameData[gameId] : DetailGameData(), onReply, Failure(answer));
}

void DataManager::DBRequestNotification(Callback callback) {
    const auto onReply = [callback](const std::string& json) {
        DeserializeNotification(json);
        if (callback) callback(true);
    };
    NetworkManager::order().request<PublicViewing::DBRequestNotification>().run(
        m_NoticeData ? m_NoticeData->time : 0, onReply, Failure(callback));
}

void DataManager::DBRequestTeamRanking(Callback callback) {
    const auto onReply = [callback](const std::string& json) {
        DeserializeTeamRanking(json);
        const bool isWhole =
            !m_TeamRankingData->central.empty() && !m_TeamRankingData->pacific.empty();
        if (callback) callback(isWhole);
    };
    NetworkManager::order().request<PublicViewing::DBRequestTeamRanking>().run(onReply,
                                                                               Failure(callback));
}

}  // namespace game::PublicViewing
