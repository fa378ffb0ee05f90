#pragma once

#include <map>
#include <optional>

#include "game/livescore/PublicViewingData.h"
#include "game/ui/Ask.h"

namespace game::PublicViewing {

/// Asks the server for the live scores and remembers them, for as long as the program runs. The
/// panels read them here; a reply writes over what it changes, so whoever shows something for
/// longer keeps a copy.
class DataManager {
public:
    // Null before the first reply

    static const TopData* GetTopData() { return m_TopData ? &*m_TopData : nullptr; }
    static const NoticeData* GetNoticeData() { return m_NoticeData ? &*m_NoticeData : nullptr; }
    static const TeamRankData* GetTeamRankingData() {
        return m_TeamRankingData ? &*m_TeamRankingData : nullptr;
    }
    static const DetailGameData* GetGameData(int64_t gameId);

    static ServerAnswer DBRequestTop(int64_t latestGetTime);
    /// With `bRefresh` all that is known counts as changed.
    static ServerAnswer DBRequestUpdateGame(int64_t gameId, bool bRefresh);
    static ServerAnswer DBRequestNotification();
    static ServerAnswer DBRequestTeamRanking();

    static void DeserializeTop(const JSONElement& reply);
    static void DeserializeNotification(const JSONElement& reply);
    static void DeserializeTeamRanking(const JSONElement& reply);
    static void DeserializeUpdaeteGame(const JSONElement& reply, int64_t gameId);
    static void Forget();  // all of it, for tests

private:
    static inline std::optional<TopData> m_TopData;
    static inline std::map<int64_t, DetailGameData> m_dicGameData;
    static inline std::optional<NoticeData> m_NoticeData;
    static inline std::optional<TeamRankData> m_TeamRankingData;
};

}  // namespace game::PublicViewing
