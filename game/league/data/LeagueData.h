#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/league/data/PressureHomeRunTopData.h"
#include "game/league/data/TopData.h"
#include "game/net/CommonData.h"

namespace game::League {

/// What a player without a league sees.
struct NotJoinedInfo {
    FIELDS(userInfo, AppealImg, baseUrlInfo, menuData)

    void Deserialize(const JSONElement& reply);
    void DeserializeSearchData(const JSONElement& reply, bool isAppend);
    void DeserializeScoutData(const JSONElement& reply, bool isAppend) {
        DeserializeSearchData(reply, isAppend);
    }

    UserInfo userInfo;
    ImageData AppealImg;
    BaseUrlInfo baseUrlInfo;
    CommonData::MenuData menuData;
    std::vector<EmblemPartsInfo> emblemPartsUrlInfo;
    std::vector<GuildInfo> guildInfoList;  // of the last search, or those that want the player
};

/// A league seen from outside.
struct LeagueDetailData {
    FIELDS(guildInfo, battleInfo)

    void Deserialize(const JSONElement& reply);
    /// Null when there is none.
    const FacilityMaster* GetFacilityMaster(int rank, TrainingFacilityType type) const;

    GuildInfo guildInfo;
    BattleInfo battleInfo;
    std::vector<FacilityInfo> facilityInfo;
    std::vector<StadiumMaster> stadiumMaster;
    std::vector<FacilityMaster> facilityMaster;
};

/// What the league's replies have told, for all of its screens. They read it anew each time that
/// they lay themselves out. None of the records is there outside of the league's scene.
class LeagueData {
public:
    static void ReleaseDataAll();

    /// What the scene's first reply has brought. These throw when it was released: a clock or a
    /// late reply that still asks ends there.
    static TopData& Top();
    static NotJoinedInfo& Menu();

    static void DeserializeTopData(const JSONElement& reply);
    static void DeserializeMenuData(const JSONElement& reply);
    static void DeserializeDetailData(const JSONElement& reply);
    static void DeserializePressureHomeRunTopData(const JSONElement& reply);
    static void DeserializePressureHomeRunBattingHistoryData(const JSONElement& reply);
    static void DeserializePressureHomeRunBattingAvailable(const JSONElement& reply);

    static inline std::shared_ptr<TopData> topData;
    static inline std::shared_ptr<NotJoinedInfo> menuData;
    static inline std::shared_ptr<LeagueDetailData> detailData;
    static inline std::shared_ptr<PressureHomeRunTopData> pressureHomeRunTopData;

    // These outlive a release.

    static inline int tempRankingID = 0;          // from which the player went to a member's page
    static inline RankingCreateInfo tempRanking;  // the same, or the present one
    static inline bool canBatting = false;
};

}  // namespace game::League
