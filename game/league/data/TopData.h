#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "game/data/PlayerName.h"
#include "game/dugout/data/CharaData.h"
#include "game/league/data/FacilityInfo.h"
#include "game/league/data/GuildInfo.h"
#include "game/league/data/LeaguePictures.h"
#include "game/league/data/RankingCreateInfo.h"

namespace game::League {

/// How many things wait, in the league and behind the footer's buttons.
struct BadgeInfo {
    FIELDS(bmc, nc, gc, mc)

    int BBSBadgeCount() const { return bmc; }
    int NotificationCount() const { return nc; }
    int GachaCount() const { return gc; }
    int MatchupCount() const { return mc; }

    int bmc = 0, nc = 0, gc = 0, mc = 0;
};

/// What the main screen celebrates once.
struct PerformInfo {
    FIELDS(ty, pm, ai)

    enum Kind { None = 0, RankingFinished = 35, GachaShare = 37, LevelUp = 38 };

    int Type() const { return ty; }
    std::string Text() const;  // with line feeds
    const std::string& ActivityID() const { return ai; }

    int ty = 0;
    std::vector<std::string> pm;
    std::string ai;  // the entry of the feed that it belongs to
};

/// One way to advertise for the league's matches.
struct AdItem {
    FIELDS(id, price, hp)

    int Id() const { return id; }
    int64_t Price() const { return price; }
    int64_t Hp() const { return hp; }

    int id = 0;
    int64_t price = 0, hp = 0;
};

struct AdInfo {
    FIELDS(eventStatus, adStatus, eventImg, adImg, remainCnt, remainSec)

    /// A part of the day in which the league may advertise: 930 is half past nine.
    struct OpenHm {
        int openAt = 0, closeAt = 0;
    };

    void Deserialize(const JSONElement& element);

    AdEventState EventStatus() const { return static_cast<AdEventState>(eventStatus); }
    AdLeagueState AdStatus() const { return static_cast<AdLeagueState>(adStatus); }
    const std::string& EventImageUrl() const { return eventImg; }
    const std::string& AdImageUrl() const { return adImg; }
    int RemainAdCount() const { return remainCnt; }
    int RemainAdSecond() const { return remainSec; }
    const std::vector<AdItem>& AdItems() const { return items; }
    const std::vector<OpenHm>& OpenHmList() const { return openHms; }
    bool OpenAdCampaign() const { return eventStatus >= 1 && eventStatus <= 3; }
    void UpdateAdLeagueStatus(AdLeagueState state) { adStatus = static_cast<int>(state); }

    int eventStatus = 0, adStatus = 0;
    std::string eventImg, adImg;
    int remainCnt = 0;
    int remainSec = 0;  // as it was at deserializeTime
    std::vector<AdItem> items;
    std::vector<OpenHm> openHms;
    int64_t deserializeTime = 0;
};

/// An entry of the league's feed.
struct ActivityInfo {
    FIELDS(id, ty, gi, ui, nm, dl, cd, eu, lu, ti)

    const std::string& ID() const { return id; }
    int Type() const { return ty; }
    int LeagueID() const { return gi; }
    const std::string& UserID() const { return ui; }
    const std::string& UserName() const { return nm; }
    const std::vector<std::string>& DataList() const { return dl; }
    const std::string& CreatedDate() const { return cd; }
    const std::string& EmblemURL() const { return eu; }
    const std::string& LearderURL() const { return lu; }
    int TeamID() const { return ti; }
    /// What it says; empty when nobody knows its type.
    std::string FormatText() const;

    std::string id;
    int ty = 0, gi = 0;
    std::string ui;
    PlayerName nm;
    std::vector<std::string> dl;  // fills the gaps in the text of its type
    std::string cd, eu, lu;
    int ti = 0;
};

struct ActivityMessageMaster {
    FIELDS(ty, fm)

    int Type() const { return ty; }
    const std::string& Format() const { return fm; }

    int ty = 0;
    std::string fm;
};

/// A card for LeagueGachaShareSprite: a picture and its texts, each with the place where it stands.
struct ActivityCharaMaster {
    FIELDS(id, yr, rr, si, nm, lv, ab, an, pn, mp, p1, p2, p3, cu, pab, plv, pnm, pp1, pp2, pp3,
           pps)

    const std::string& ID() const { return id; }
    int Year() const { return yr; }
    int Rarelity() const { return rr; }
    int SeasonID() const { return si; }
    const std::string& Name() const { return nm; }
    const std::string& Level() const { return lv; }
    int AbilityID() const { return ab; }
    const std::string& AbilityName() const { return an; }
    const std::string& PositionName() const { return pn; }
    int MainPosition() const { return mp; }
    int Param01() const { return p1; }
    int Param03() const { return p3; }
    const std::string& CardURL() const { return cu; }
    Vec3 AbilityNamePosition() const { return Place(pab); }
    Vec3 LevelPosition() const { return Place(plv); }
    Vec3 NamePosition() const { return Place(pnm); }
    Vec3 Param01Position() const { return Place(pp1); }
    Vec3 Param02Position() const { return Place(pp2); }
    Vec3 Param03Position() const { return Place(pp3); }
    Vec3 PositionNamePosition() const { return Place(pps); }

    std::string id;
    int yr = 0, rr = 0, si = 0;
    std::string nm, lv;
    int ab = 0;
    std::string an, pn;
    int mp = 0, p1 = 0, p2 = 0, p3 = 0;
    std::string cu;
    std::vector<int> pab, plv, pnm, pp1, pp2, pp3, pps;

private:
    /// Out of sight for a text without a place.
    static Vec3 Place(const std::vector<int>& place) {
        return place.size() < 2 ? Vec3(1000, 10000, 0) : Vec3(place[0], place[1], 0);
    }
};

/// The cards that a member has drawn and shows to the league.
struct ActivityCharaJsonList {
    void Deserialize(const JSONElement& list);

    std::vector<Dugout::Chara> charaDatas;
};

/// All that a member sees of his league.
struct TopData {
    FIELDS(userInfo, guildInfo, rankingCreateInfo, rankingCreateIncentiveInfo, battleInfo,
           baseUrlInfo, rankingCreateList, rankingCreateRanker, performInfo, badgeInfo,
           performRankingCreateInfo, peformRankingCreateRanker, pressureHomerunDisclosed,
           pressureHomerunMedalCampaign, leaveMessage)

    // Replies. What one lacks stays as it is, but for lists: those that a reply is about are
    // emptied.

    void Deserialize(const JSONElement& reply);
    /// Entries that are held already don't come twice.
    void DeserializeActivity(const JSONElement& reply, bool isAppend);
    void DeserializeAdInfo(const JSONElement& reply);
    void DeserializeMemberInfo(const JSONElement& reply);
    void DeserializeRankingCreate(const JSONElement& reply);
    void DeserializeRankingCreateIncentiveInfo(const JSONElement& reply);
    void DeserializeRankingCreateList(const JSONElement& reply, bool isAppend);
    void DeserializeRankingCreateRankingList(const JSONElement& reply, bool isAppend);
    void DeserializeFacilityInfo(const JSONElement& reply);
    void DeserializeStadiumMaster(const JSONElement& reply);
    void DeserializeFacilityMaster(const JSONElement& reply);

    // Null when there is none.

    const FacilityInfo* GetFacilityInfo(TrainingFacilityType type) const;
    const FacilityMaster* GetFacilityMaster(int rank, TrainingFacilityType type) const;
    const StadiumMaster* GetStadiumMaster(int id) const;
    const StadiumMaster* NextStadium() const { return GetStadiumMaster(guildInfo.sid + 1); }
    const EmblemPartsInfo* GetEmblemPartsInfo(EmblemPartsType type) const;
    const ActivityMessageMaster* GetActivityMessageMaster(int type) const;
    const ActivityCharaMaster* GetActivityCharaMaster(const std::string& id) const;
    MemberInfo* FindMember(const std::string& id);

    int GetInstalledFacilityCount() const;
    bool IsStadiumMax() const { return !NextStadium(); }
    std::vector<MemberInfo> GetTeamMemberList() const;
    void RemoveMember(const std::string& id);

    /// The feed that is held is out of date.
    bool isAcitivityUpdate = false;

    UserInfo userInfo;
    GuildInfo guildInfo;
    RankingCreateInfo rankingCreateInfo;  // the present one
    RankingCreateIncentiveInfo rankingCreateIncentiveInfo;
    BattleInfo battleInfo;
    BaseUrlInfo baseUrlInfo;
    std::vector<FacilityInfo> facilityInfo;
    std::vector<ActivityInfo> activityInfo;
    std::vector<MemberInfo> memberInfoList;
    std::vector<RankingCreateInfo> rankingCreateList;  // past ones
    std::vector<RankingCreateRankingInfo> rankingCreateRanker;
    std::vector<EmblemPartsInfo> emblemPartsUrlInfo;  // by EmblemPartsType
    PerformInfo performInfo;
    BadgeInfo badgeInfo;
    AdInfo adInfo;
    ImageData RankingCreateRewardImg, GuildBattleImg;
    RankingCreateInfo performRankingCreateInfo;
    RankingCreateRankingInfo peformRankingCreateRanker;
    ActivityCharaJsonList activityCharaJsonList;
    std::vector<StadiumMaster> stadiumMaster;
    std::vector<FacilityMaster> facilityMaster;
    std::vector<ActivityMessageMaster> activityMessageMaster;
    std::vector<ActivityCharaMaster> activityCharaMaster;
    bool pressureHomerunDisclosed = false;
    bool pressureHomerunMedalCampaign = false;
    std::string leaveMessage;
};

}  // namespace game::League
