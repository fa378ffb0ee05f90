#include "game/league/data/LeagueUtil.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/league/data/LeagueData.h"
#include "game/ui/Exchange.h"

namespace game {

using namespace League;

namespace {

using Action = LeagueUtil::Action;
using Then = Exchange::Then;

constexpr int64_t TicketWorth = 10000;

/// What comes after a reply, unless the records of this moment were released until then: the scene
/// was left or entered anew.
Then WhileHeld(Then then) {
    return [records = std::weak_ptr(LeagueData::topData),
            then = std::move(then)](const JSONElement& reply) {
        if (!records.expired()) then(reply);
    };
}

template <class Request, class... Args>
void Ask(Exchange exchange, Args&&... args) {
    exchange.read = WhileHeld(std::move(exchange.read));
    exchange.success = WhileHeld(std::move(exchange.success));
    exchange.Send<Request>(std::forward<Args>(args)...);
}

/// The feed will tell of what the player has done.
void MarkActivity() {
    LeagueData::Top().isAcitivityUpdate = true;
}

/// The reply's message is shown by the exchange. Here the text is made from the records.
void Tell(const std::string& title, const std::string& text, Then onClose) {
    OverlayCalls::ShowInformation(
        title, text, [then = WhileHeld(std::move(onClose))](int) { then(JSONElement()); }, true);
}

/// "1,250,000→1,275,000"
std::string Change(int64_t from, int64_t to) {
    return NumberText::Grouped(from) + "→" + NumberText::Grouped(to);
}

Then Both(std::function<void()> first, Action second) {
    return [first = std::move(first), second = std::move(second)] {
        first();
        if (second) second();
    };
}

}  // namespace

// What the screens show

void LeagueUtil::DBRequestLeagueTopData(Action success, Action failure) {
    const auto read = [](const JSONElement& reply) {
        LeagueData::DeserializeTopData(reply);
        LeagueData::DeserializeMenuData(reply);
    };
    Exchange{.read = read, .success = success, .failure = failure}.Send<DBRequsetLeagueTop>();
}

void LeagueUtil::DBRequestLeagueCreateTop(Action success, Action failure) {
    Ask<DBRequsetLeagueCreateTop>({.success = success, .failure = failure});
}

void LeagueUtil::DBRequestLeagueSearchData(const LeagueSearch& search, int page, bool isAppend,
                                           Action success, Action failure) {
    const auto read = [isAppend](const JSONElement& reply) {
        LeagueData::Menu().DeserializeSearchData(reply, isAppend);
    };
    Ask<DBRequsetLeagueSearch>({.read = read, .success = success, .failure = failure}, search,
                               page);
}

void LeagueUtil::DBRequestLeagueScoutList(int page, bool isAppend, Action success, Action failure) {
    const auto read = [isAppend](const JSONElement& reply) {
        LeagueData::Menu().DeserializeScoutData(reply, isAppend);
    };
    Ask<DBRequsetLeagueScoutList>({.read = read, .success = success, .failure = failure}, page);
}

void LeagueUtil::DBRequestLeagueMemberList(GetMemberListMode mode, int page, Action success,
                                           Action failure) {
    const auto read = [mode](const JSONElement& reply) {
        TopData& top = LeagueData::Top();
        top.DeserializeMemberInfo(reply);
        if (mode != GetMemberListMode::MEMBER_AND_REQUEST_MEMBER) return;
        const auto members = std::ranges::count_if(top.memberInfoList, [](const auto& member) {
            return member.MemberType() != MemberType::PENDING;
        });
        top.guildInfo.UpdateMemberCount(static_cast<int>(members));
    };
    Ask<DBRequsetLeagueMemberList>({.read = read, .success = success, .failure = failure}, mode,
                                   page);
}

void LeagueUtil::DBRequestLeaguePastRanking(int page, bool isAppend, Action success,
                                            Action failure) {
    const auto read = [isAppend](const JSONElement& reply) {
        LeagueData::Top().DeserializeRankingCreateList(reply, isAppend);
    };
    Ask<DBRequsetLeaguePastRankingCreateList>(
        {.read = read, .success = success, .failure = failure}, page);
}

void LeagueUtil::DBRequestLeagueRankingCreateRankerList(int rankingID, int page, bool isAppend,
                                                        Action success, Action failure) {
    const auto read = [isAppend](const JSONElement& reply) {
        LeagueData::Top().DeserializeRankingCreateRankingList(reply, isAppend);
    };
    Ask<DBRequsetLeagueRankingCreateRankerList>(
        {.read = read, .success = success, .failure = failure}, rankingID, page);
}

void LeagueUtil::DBRequsetLeagueDetail(int leagueID, Action success, Action failure) {
    Ask<League::DBRequsetLeagueDetail>(
        {.read = &LeagueData::DeserializeDetailData, .success = success, .failure = failure},
        leagueID);
}

void LeagueUtil::DBRequestLeagueAcitivity(int page, bool isAppend, Action success, Action failure) {
    const auto read = [isAppend](const JSONElement& reply) {
        LeagueData::Top().DeserializeActivity(reply, isAppend);
        // An older page doesn't tell what is new.
        if (!isAppend) LeagueData::Top().isAcitivityUpdate = false;
    };
    Ask<League::DBRequestLeagueAcitivity>({.read = read, .success = success, .failure = failure},
                                          page);
}

void LeagueUtil::DBRequestLeaguePressureHomeRunTopData(Action success, Action failure) {
    Ask<DBRequsetLeaguePressureHomeRunTop>({.read = &LeagueData::DeserializePressureHomeRunTopData,
                                            .success = success,
                                            .failure = failure});
}

void LeagueUtil::DBRequestLeaguePressureHomeRunBattingHistoryData(int pageNum, Action success,
                                                                  Action failure) {
    const auto& held = LeagueData::pressureHomeRunTopData;
    const int guildId = held && held->eventData ? held->eventData->guildId : 0;
    Ask<DBRequsetLeaguePressureHomeRunBattingHistory>(
        {.read = &LeagueData::DeserializePressureHomeRunBattingHistoryData,
         .success = success,
         .failure = failure},
        guildId, pageNum);
}

void LeagueUtil::DBRequestLeaguePressureHomeRunBattingAvailable(Action success, Action failure) {
    Ask<DBRequsetLeaguePressureHomeRunBattingAvailable>(
        {.read = &LeagueData::DeserializePressureHomeRunBattingAvailable,
         .success = success,
         .failure = failure});
}

// The league's settings

void LeagueUtil::DBRequsetLeagueNameEdit(const std::string& name, Action success, Action failure) {
    const auto store = [name] {
        MarkActivity();
        LeagueData::Top().guildInfo.UpdateName(name);
    };
    Ask<League::DBRequsetLeagueNameEdit>(
        {.notice = "リーグ名変更", .success = Both(store, success), .failure = failure}, name);
}

void LeagueUtil::DBRequsetLeagueIntroductionEdit(const std::string& text, Action success,
                                                 Action failure) {
    const auto store = [text] {
        LeagueData::Top().guildInfo.UpdateIntroduction(LeagueText::WithLineFeeds(text));
    };
    Ask<DBRequsetLeagueIntroductionType>({.read = MarkActivity,
                                          .notice = "リーグ紹介文変更",
                                          .success = Both(store, success),
                                          .failure = failure},
                                         text);
}

void LeagueUtil::DBRequsetLeagueTypeEdit(int type, Action success, Action failure) {
    const auto store = [type] { LeagueData::Top().guildInfo.UpdateLeagueType(type); };
    Ask<League::DBRequsetLeagueTypeEdit>({.read = MarkActivity,
                                          .notice = "リーグ方針変更",
                                          .success = Both(store, success),
                                          .failure = failure},
                                         type);
}

void LeagueUtil::DBRequsetLeagueRecruitConditionEdit(int level, Action success, Action failure) {
    const auto store = [level] { LeagueData::Top().guildInfo.UpdateRecruitCondition(level); };
    Ask<League::DBRequsetLeagueRecruitConditionEdit>({.read = MarkActivity,
                                                      .notice = "リーグメンバー条件変更",
                                                      .success = Both(store, success),
                                                      .failure = failure},
                                                     level);
}

void LeagueUtil::DBRequsetLeagueEmblemEdit(const Emblem& emblem, Action success, Action failure) {
    const auto read = [emblem](const JSONElement& reply) {
        MarkActivity();
        GuildInfo& guild = LeagueData::Top().guildInfo;
        std::string url = guild.eu;
        UtilJSON::GetString(url, "eu", reply);
        guild.UpdateEmblem(emblem.baseColor, emblem.basePattern, emblem.frameColor,
                           emblem.framePattern, emblem.motif, url);
    };
    Ask<League::DBRequsetLeagueEmblemEdit>(
        {.read = read, .notice = "リーグフラッグ変更", .success = success, .failure = failure},
        emblem);
}

void LeagueUtil::DBRequsetLeagueLeagueDissolution(Action success, Action failure) {
    Exchange{.read = &LeagueData::ReleaseDataAll,
             .notice = "オリジナルリーグ解体",
             .success = success,
             .failure = failure}
        .Send<League::DBRequsetLeagueLeagueDissolution>();
}

// Its money, and what is built of it

void LeagueUtil::DBRequsetLeagueInvest(int64_t money, int ticket, Action success, Action failure) {
    const int64_t amount = money + ticket * TicketWorth;
    const auto store = [money, ticket, amount] {
        TopData& top = LeagueData::Top();
        top.guildInfo.UpdateMoney(top.guildInfo.Money() + amount);
        top.userInfo.UpdateMoney(top.userInfo.Money() - money);
        top.userInfo.UpdateTicket(top.userInfo.CreateLeagueTicketCount() - ticket);
    };
    const auto tell = [amount, then = Both(store, success)] {
        const int64_t held = LeagueData::Top().guildInfo.Money();
        Tell("資金投入",
             NumberText::Grouped(amount) + "マネー出資しました！\n\nリーグマネー：\n" +
                 Change(held, held + amount),
             then);
    };
    Ask<League::DBRequsetLeagueInvest>({.read = MarkActivity, .success = tell, .failure = failure},
                                       money, ticket);
}

void LeagueUtil::DBRequsetLeagueAdvertise(int selectedNum, Action success, Action failure) {
    const auto& items = LeagueData::Top().adInfo.AdItems();
    if (selectedNum < 1 || selectedNum > static_cast<int>(items.size())) return;
    const AdItem item = items[selectedNum - 1];
    const auto tell = [price = item.price, success](const JSONElement& reply) {
        const int64_t held = LeagueData::Top().guildInfo.Money();
        const auto store = [price, reply] {
            TopData& top = LeagueData::Top();
            top.guildInfo.UpdateMoney(top.guildInfo.Money() - price);
            top.DeserializeAdInfo(reply);
        };
        Tell("マネーの広告投資",
             NumberText::Grouped(price) + "マネー投資しました！\n\nリーグマネー：\n" +
                 Change(held, held - price),
             Both(store, success));
    };
    Ask<DBRequestLeagueAdvertise>({.read = MarkActivity, .success = tell, .failure = failure},
                                  item.id);
}

void LeagueUtil::DBRequsetLeagueBuildStadium(Action success, Action failure) {
    const auto read = [](const JSONElement& reply) {
        MarkActivity();
        TopData& top = LeagueData::Top();
        top.DeserializeStadiumMaster(reply);
        GuildInfo& guild = top.guildInfo;
        guild.UpdateStadiumID(guild.StadiumID() + 1);
        const StadiumMaster* built = top.GetStadiumMaster(guild.StadiumID());
        if (!built) return;
        guild.UpdateMaxMember(built->MaxMemberCount());
        guild.UpdateMaxSubLeader(built->MaxSubLeaderCount());
        guild.UpdateMoney(guild.Money() - built->Price());
    };
    const auto tell = [success] {
        const TopData& top = LeagueData::Top();
        const StadiumMaster* built = top.GetStadiumMaster(top.guildInfo.StadiumID());
        Tell("スタジアム建設", (built ? built->Name() : "") + "を建設しました", success);
    };
    Ask<League::DBRequsetLeagueBuildStadium>({.read = read, .success = tell, .failure = failure});
}

void LeagueUtil::DBRequsetLeagueFacilityRemove(TrainingFacilityType type, Action success,
                                               Action failure) {
    const auto read = [type](const JSONElement& reply) {
        MarkActivity();
        TopData& top = LeagueData::Top();
        // By what it was before the reply.
        const FacilityInfo* facility = top.GetFacilityInfo(type);
        const FacilityMaster* level =
            facility ? top.GetFacilityMaster(facility->rk, type) : nullptr;
        if (level) top.guildInfo.UpdateMoney(top.guildInfo.Money() + level->Refund());
        top.DeserializeFacilityMaster(reply);
        top.DeserializeFacilityInfo(reply);
    };
    const auto tell = [type, success] {
        Tell("施設削除", std::string(LookOf(type).name) + "練習施設を撤去しました", success);
    };
    Ask<League::DBRequsetLeagueFacilityRemove>({.read = read, .success = tell, .failure = failure},
                                               type);
}

void LeagueUtil::DBRequsetLeagueBuildFacility(TrainingFacilityType type, Action success,
                                              Action failure) {
    const auto read = [type](const JSONElement& reply) {
        MarkActivity();
        TopData& top = LeagueData::Top();
        top.DeserializeFacilityMaster(reply);
        top.DeserializeFacilityInfo(reply);
        const FacilityInfo* facility = top.GetFacilityInfo(type);
        const FacilityMaster* level =
            facility ? top.GetFacilityMaster(facility->rk, type) : nullptr;
        if (level) top.guildInfo.UpdateMoney(top.guildInfo.Money() - level->Price());
    };
    const auto tell = [type, success] {
        Tell("施設建設", std::string(LookOf(type).name) + "練習施設を増設しました", success);
    };
    Ask<League::DBRequsetLeagueBuildFacility>({.read = read, .success = tell, .failure = failure},
                                              type);
}

bool LeagueUtil::IsBuildFacility() {
    const TopData& top = LeagueData::Top();
    const StadiumMaster* stadium = top.GetStadiumMaster(top.guildInfo.StadiumID());
    return top.guildInfo.id != 0 && stadium &&
           static_cast<int>(top.facilityInfo.size()) < stadium->MaxFacilityCount();
}

// Rankings among its members

void LeagueUtil::DBRequsetLeagueRankingCreate(const NewRanking& ranking, Action success,
                                              Action failure) {
    const auto read = [](const JSONElement& reply) {
        MarkActivity();
        LeagueData::Top().DeserializeRankingCreate(reply);
        LeagueData::Top().DeserializeRankingCreateIncentiveInfo(reply);
    };
    Ask<League::DBRequsetLeagueRankingCreate>({.read = read,
                                               .notice = "ランキングクリエイト登録",
                                               .success = success,
                                               .failure = failure},
                                              ranking);
}

void LeagueUtil::DBRequsetLeagueRankingEntry(Action success, Action failure) {
    const auto read = [] {
        MarkActivity();
        LeagueData::Top().rankingCreateInfo.JoinRanking();
    };
    Ask<League::DBRequsetLeagueRankingEntry>({.read = read,
                                              .notice = "ランキングクリエイト参加",
                                              .success = success,
                                              .failure = failure});
}

// Its members

void LeagueUtil::DBRequsetLeagueMemberExpulsion(const std::string& userID, Action success,
                                                Action failure) {
    const auto read = [userID] {
        MarkActivity();
        TopData& top = LeagueData::Top();
        GuildInfo& guild = top.guildInfo;
        const MemberInfo* member = top.FindMember(userID);
        if (member && member->MemberType() == MemberType::SUB_LEADER) {
            guild.UpdateSubLeaderCount(guild.SubLeaderCount() - 1);
        }
        top.RemoveMember(userID);
        guild.UpdateMemberCount(guild.MemberCount() - 1);
    };
    Ask<League::DBRequsetLeagueMemberExpulsion>(
        {.read = read, .notice = "メンバー除名", .success = success, .failure = failure}, userID);
}

void LeagueUtil::DBRequsetLeagueChangeSubLeader(const std::string& userID, Action success,
                                                Action failure) {
    const auto read = [userID] {
        MarkActivity();
        TopData& top = LeagueData::Top();
        MemberInfo* member = top.FindMember(userID);
        if (!member) return;
        const int change = member->MemberType() == MemberType::SUB_LEADER ? -1 : 1;
        top.guildInfo.UpdateSubLeaderCount(top.guildInfo.SubLeaderCount() + change);
        member->ChangeSubLeader();
    };
    Ask<League::DBRequsetLeagueChangeSubLeader>(
        {.read = read, .notice = "副代表管理", .success = success, .failure = failure}, userID);
}

void LeagueUtil::DBRequsetLeagueLeagueJoinRequest(const std::string& userID, bool isApproval,
                                                  Action success, Action failure) {
    const auto read = [userID, isApproval] {
        MarkActivity();
        TopData& top = LeagueData::Top();
        if (!isApproval) return top.RemoveMember(userID);
        if (MemberInfo* member = top.FindMember(userID)) member->JoinMember();
    };
    Ask<League::DBRequsetLeagueLeagueJoinRequest>(
        {.read = read, .notice = "加入申請", .success = success, .failure = failure}, userID,
        isApproval ? 1 : 2);
}

void LeagueUtil::DBRequsetLeagueReaderTransfar(const std::string& userID, Action success,
                                               Action failure) {
    const auto read = [userID] {
        MarkActivity();
        LeagueData::Top().guildInfo.ChangeLeader(userID);
    };
    Ask<League::DBRequsetLeagueReaderTransfar>(
        {.read = read, .notice = "リーダー権委譲", .success = success, .failure = failure}, userID);
}

void LeagueUtil::DBRequsetLeagueScoutCancel(const std::string& userID, Action success,
                                            Action failure) {
    const auto read = [userID] { LeagueData::Top().RemoveMember(userID); };
    Ask<League::DBRequsetLeagueScoutCancel>(
        {.read = read, .notice = "スカウト取り下げ", .success = success, .failure = failure},
        userID);
}

// The player joins, founds or leaves a league

void LeagueUtil::DBRequsetLeagueScout(int LeagueID, ScoutSelectType mode, Action success,
                                      Action failure) {
    const auto read = [LeagueID] {
        MarkActivity();
        std::erase_if(LeagueData::Menu().guildInfoList,
                      [LeagueID](const GuildInfo& guild) { return guild.id == LeagueID; });
    };
    Ask<League::DBRequsetLeagueScout>(
        {.read = read, .notice = "スカウト承認/拒否", .success = success, .failure = failure},
        LeagueID, mode);
}

void LeagueUtil::DBRequsetLeagueJoin(int leagueID, Action success, Action failure) {
    const auto read = [] {
        MarkActivity();
        LeagueData::Menu().userInfo.UpdateMenberType(MemberType::PENDING);
    };
    Ask<League::DBRequsetLeagueJoin>(
        {.read = read, .notice = "リーグ加入申請", .success = success, .failure = failure},
        leagueID);
}

void LeagueUtil::DBRequsetLeagueCancel(int leagueID, Action success, Action failure) {
    const auto read = [] {
        MarkActivity();
        LeagueData::Menu().userInfo.UpdateMenberType(MemberType::NO_MEMBER);
    };
    Ask<League::DBRequsetLeagueCancel>(
        {.read = read, .notice = "リーグ加入申請", .success = success, .failure = failure},
        leagueID);
}

void LeagueUtil::DBRequsetLeagueLeave(Action success, Action failure) {
    Exchange{.read = &LeagueData::ReleaseDataAll,
             .notice = "オリジナルリーグ退会",
             .success = success,
             .failure = failure}
        .Send<League::DBRequsetLeagueLeave>();
}

void LeagueUtil::DBRequsetLeagueCreate(const NewLeague& league, Action success, Action failure) {
    const auto tell = [name = league.name, success](const JSONElement& reply) {
        std::string message;
        UtilJSON::GetString(message, "message", reply);
        Tell("オリジナルリーグ創設", LeagueText::Replace(message, "%s", name), success);
    };
    Ask<League::DBRequsetLeagueCreate>({.success = tell, .failure = failure}, league);
}

// What the player saw last

std::string LeagueUtil::Saved(const char* key) {
    return Settings::GetText(key);
}

void LeagueUtil::Save(const char* key, const std::string& text) {
    Settings::SetText(key, text);
}

}  // namespace game
