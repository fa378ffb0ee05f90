#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "game/pennant/PennantUserData.h"

namespace game {

class JSONElement;

/// Rankings of a season, in pages that the views know by their places.
struct PennantRankingData {
    using UserSummary = Baseball::Pennant::UserSummary;
    struct RankInfo {
        FIELDS(rank, point, winCount, loseCount)

        int rank = 0, point = 0;
        int winCount = 0, loseCount = 0;
    };
    /// The player himself.
    struct PlayerStatus {
        FIELDS(userSummary, rankInfo, currentClass, nextClass, prevClass, promoteBorder,
               demoteBorder)

        UserSummary userSummary;
        RankInfo rankInfo;
        int currentClass = 0, nextClass = 0, prevClass = 0;
        int promoteBorder = 0, demoteBorder = 0;  // race points; 0: there is none
    };
    struct RankingUserData {
        FIELDS(userSummary, rankInfo, leaderThumbPath)

        UserSummary userSummary;
        RankInfo rankInfo;
        std::string leaderThumbPath;  // on the image server
    };
    struct PageList {
        FIELDS(notice, ranking)

        std::string notice;  // in place of a list
        std::vector<RankingUserData> ranking;
    };

    FIELDS(borderStatus, borderNotice)

    /// What the reply lacks stays as it was.
    void Deserialize(const JSONElement& jsonElem);
    /// Takes the reply's first page for page 0.
    void OverwritePagelist(const JSONElement& jsonElem);
    /// Null when there is no such page.
    const PageList* Page(size_t place) const {
        return place < m_lstPageList.size() ? &m_lstPageList[place] : nullptr;
    }

    int borderStatus = 0;
    std::string borderNotice;
    PlayerStatus m_PlayerStatus;
    std::vector<PageList> m_lstPageList;
};

}  // namespace game
