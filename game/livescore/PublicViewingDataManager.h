#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>

#include "game/livescore/PublicViewingData.h"

namespace game::PublicViewing {

/// Asks the server for the live scores and remembers them, for as long as the program runs. The
/// panels read them here; a reply writes over what it changes, so whoever shows something for
/// longer keeps a copy.
class DataManager {
public:
    using Callback = std::function<void(bool success)>;

    // Null before the first reply

    static const TopData* GetTopData() { return m_TopData ? &*m_TopData : nullptr; }
    static const NoticeData* GetNoticeData() { return m_NoticeData ? &*m_NoticeData : nullptr; }
    static const TeamRankData* GetTeamRankingData() {
        return m_TeamRankingData ? &*m_TeamRankingData : nullptr;
    }
    static const DetailGameData* GetGameData(int64_t gameId);

    static void DBRequestTop(int64_t latestGetTime, Callback callback);
    /// With `bRefresh` all that is known counts as changed.
    static void DBRequestUpdateGame(int64_t gameId, bool bRefresh,
                                    std::function<void(bool success, int64_t gameId)> callback);
    static void DBRequestNotification(Callback callback);
    /// Fails also without the tables of both leagues.
    static void DBRequestTeamRanking(Callback callback);

    static void DeserializeTop(const std::string& json);
    static void DeserializeNotification(const std::string& json);
    static void DeserializeTeamRanking(const std::string& json);
    static void DeserializeUpdaeteGame(const std::string& json, int64_t gameId);
    static void Forget();  // all of it, for tests

private:
    static inline std::optional<TopData> m_TopData;
    static inline std::map<int64_t, DetailGameData> m_dicGameData;
    static inline std::optional<NoticeData> m_NoticeData;
    static inline std::optional<TeamRankData> m_TeamRankingData;
};

}  // namespace game::PublicViewing
