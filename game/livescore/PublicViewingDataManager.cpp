/*
 * Holds the latest state from the server in static members and merges each reply into it. A
 * request tells what is already known, as a time or as the remembered game, and its answer goes to
 * the matching Deserialize function. Since a merge leaves absent fields alone, the functions here
 * first clear whatever a reply could end merely by not mentioning it.
 */
#include "game/livescore/PublicViewingDataManager.h"

#include "game/data/JSONMerge.h"
#include "game/livescore/DBRequestPublicViewing.h"

namespace game::PublicViewing {

namespace {

template <class Record>
void Merge(std::optional<Record>& record, const JSONElement& reply) {
    // The first reply starts from the defaults; later ones are read over what is there.
    if (!record) record.emplace();
    JSONMerge::Read(*record, reply);
}

}  // namespace

// The entries of a map stay where they are when other games are added, so the pointer holds until
// Forget, though a reply changes what it points to.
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

void DataManager::DeserializeTop(const JSONElement& reply) {
    // Without the update flag a missing list means that nothing has changed, so the games are
    // kept.
    if (m_TopData && reply.getValueBool("update")) {  // a day may have no games
        m_TopData->games.clear();
        m_TopData->trouble = false;
    }
    Merge(m_TopData, reply);
}

void DataManager::DeserializeNotification(const JSONElement& reply) {
    Merge(m_NoticeData, reply);
}

void DataManager::DeserializeTeamRanking(const JSONElement& reply) {
    if (m_TeamRankingData) m_TeamRankingData->inter.clear();  // it is played for some weeks only
    Merge(m_TeamRankingData, reply);
}

void DataManager::DeserializeUpdaeteGame(const JSONElement& reply, int64_t gameId) {
    // Must be asked before the next line, which creates the entry.
    const bool isKnown = m_dicGameData.contains(gameId);
    DetailGameData& game = m_dicGameData[gameId];
    JSONMerge::Read(game, reply);
    if (!isKnown) return;
    // A new at-bat comes without a result: that of the batter before isn't his.
    DetailGameData alone;
    // Reading the reply into an empty record shows what it contains by itself. If result 5 is
    // remembered and a new play comes without one, alone has 0, the two differ and the remembered
    // 5 is reset. A reply that repeats the 5 leaves it standing.
    JSONMerge::Read(alone, reply);
    if (alone.updatePlay && alone.play.result.result != game.play.result.result) {
        game.play.result.result = 0;
    }
}

// Requests

ServerAnswer DataManager::DBRequestTop(int64_t latestGetTime) {
    return Ask<DBRequestTopData>(latestGetTime).Into(&DeserializeTop);
}

ServerAnswer DataManager::DBRequestUpdateGame(int64_t gameId, bool bRefresh) {
    const DetailGameData* const known = GetGameData(gameId);
    const auto read = [gameId, isChanged = bRefresh && known](const JSONElement& reply) {
        DeserializeUpdaeteGame(reply, gameId);
        DetailGameData& game = m_dicGameData[gameId];
        // Set after the merge, which may write these flags itself. updateInning isn't among them:
        // whoever needs the half inning drawn anew has to see to it, as Setup of the detail panel
        // does with bRefreshInning.
        if (isChanged) game.updateDetail = game.updateInfo = game.updatePlay = true;
    };
    return Ask<DBRequestUpdategame>(gameId, known ? *known : DetailGameData()).Into(read);
}

ServerAnswer DataManager::DBRequestNotification() {
    // 0 stands for no notices received yet.
    const int64_t known = m_NoticeData ? m_NoticeData->time : 0;
    return Ask<PublicViewing::DBRequestNotification>(known).Into(&DeserializeNotification);
}

ServerAnswer DataManager::DBRequestTeamRanking() {
    return Ask<PublicViewing::DBRequestTeamRanking>().Into(&DeserializeTeamRanking);
}

}  // namespace game::PublicViewing
