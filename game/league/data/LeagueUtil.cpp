/*
 * Sends the league's requests and brings the held LeagueData in line with what the server
 * accepted. Requests for a screen read the reply into LeagueData; most actions instead work out
 * the new counts, money and names from the records already held. Functions that return a
 * ServerAnswer do this in the reader given to Into, while the Routines mostly do it after their
 * co_await. Nearly all actions also set the activity flag, which stays set until the first page of
 * the feed is read. Many steps depend on whether a record is read before or after the reply
 * replaces it.
 */
#include "game/league/data/LeagueUtil.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/league/data/LeagueData.h"
#include "game/ui/Screens.h"

namespace game {

using namespace League;

namespace {

constexpr int64_t TicketWorth = 10000;

/// The feed will tell of what the player has done.
void MarkActivity() {
    // Cleared again by DBRequestLeagueAcitivity when it reads page 0.
    LeagueData::Top().isAcitivityUpdate = true;
}

/// The player waits to be taken there, or no more.
auto Apply(int leagueID, bool isApplied) {
    // Captured by value, since the reader runs when the reply comes, after Apply has returned.
    return [leagueID, isApplied](const JSONElement&) {
        MarkActivity();
        NotJoinedInfo& menu = LeagueData::Menu();
        menu.userInfo.UpdateMenberType(isApplied ? MemberType::PENDING : MemberType::NO_MEMBER);
        // The league is also marked in the list that the player chose it from, so the list agrees
        // with the new member type without another request.
        for (GuildInfo& guild : menu.guildInfoList) {
            if (guild.ID() == leagueID) guild.ap = isApplied;
        }
    };
}

/// What has become of the league's money.
std::string MoneyText(int64_t amount, std::string_view what, int64_t before, int64_t after) {
    // With 50000 put into 200000, the first line starts with "50,000" and the last one is
    // "200,000→250,000".
    return fmt::format("{}{}\n\nリーグマネー：\n{}→{}", NumberText::Grouped(amount), what,
                       NumberText::Grouped(before), NumberText::Grouped(after));
}

/// The level that it has, by the records of this moment. Null when they lack it.
const FacilityMaster* LevelOf(TrainingFacilityType type) {
    // The answer depends on when it is asked: DBRequsetLeagueFacilityRemove calls this before it
    // reads the reply, to get the former level, and DBRequsetLeagueBuildFacility after it, to get
    // the new one.
    const TopData& top = LeagueData::Top();
    const FacilityInfo* facility = top.GetFacilityInfo(type);
    return facility ? top.GetFacilityMaster(facility->rk, type) : nullptr;
}

}  // namespace

// What the screens show

ServerAnswer LeagueUtil::DBRequestLeagueTopData() {
    // One reply fills both the records of the player's own league and those of the menu.
    return Ask<DBRequsetLeagueTop>().Into([](const JSONElement& reply) {
        LeagueData::DeserializeTopData(reply);
        LeagueData::DeserializeMenuData(reply);
    });
}

ServerAnswer LeagueUtil::DBRequestLeagueCreateTop() {
    return Ask<DBRequsetLeagueCreateTop>();
}

ServerAnswer LeagueUtil::DBRequestLeagueSearchData(const LeagueSearch& search, int page) {
    return Ask<DBRequsetLeagueSearch>(search, page).Into([page](const JSONElement& reply) {
        // The flag is false for page 0 and true for later pages, which are added to the held ones.
        // The other paged lists pass it in the same way.
        LeagueData::Menu().DeserializeSearchData(reply, page != 0);
    });
}

ServerAnswer LeagueUtil::DBRequestLeagueScoutList(int page) {
    return Ask<DBRequsetLeagueScoutList>(page).Into([page](const JSONElement& reply) {
        LeagueData::Menu().DeserializeScoutData(reply, page != 0);
    });
}

ServerAnswer LeagueUtil::DBRequestLeagueMemberList(GetMemberListMode mode, int page) {
    return Ask<DBRequsetLeagueMemberList>(mode, page).Into([mode](const JSONElement& reply) {
        TopData& top = LeagueData::Top();
        top.DeserializeMemberInfo(reply);
        // Only this mode asks for members and applicants together; a count over another mode's
        // list would overwrite the league's member count with a part of it.
        if (mode != GetMemberListMode::MEMBER_AND_REQUEST_MEMBER) return;
        // Applicants are in the list but are not members yet: 12 entries with 3 of them pending
        // give 9.
        const auto members = std::ranges::count_if(top.memberInfoList, [](const auto& member) {
            return member.MemberType() != MemberType::PENDING;
        });
        top.guildInfo.UpdateMemberCount(static_cast<int>(members));
    });
}

ServerAnswer LeagueUtil::DBRequestLeaguePastRanking(int page) {
    return Ask<DBRequsetLeaguePastRankingCreateList>(page).Into([page](const JSONElement& reply) {
        LeagueData::Top().DeserializeRankingCreateList(reply, page != 0);
    });
}

ServerAnswer LeagueUtil::DBRequestLeagueRankingCreateRankerList(int rankingID, int page) {
    const auto read = [page](const JSONElement& reply) {
        LeagueData::Top().DeserializeRankingCreateRankingList(reply, page != 0);
    };
    return Ask<DBRequsetLeagueRankingCreateRankerList>(rankingID, page).Into(read);
}

ServerAnswer LeagueUtil::DBRequsetLeagueDetail(int leagueID) {
    // The namespace must be written out here, because inside this class the plain name means the
    // method and not the request. The same holds for the other requests that share their method's
    // name.
    return Ask<League::DBRequsetLeagueDetail>(leagueID).Into(&LeagueData::DeserializeDetailData);
}

ServerAnswer LeagueUtil::DBRequestLeagueAcitivity(int page) {
    return Ask<League::DBRequestLeagueAcitivity>(page).Into([page](const JSONElement& reply) {
        LeagueData::Top().DeserializeActivity(reply, page != 0);
        // An older page doesn't tell what is new.
        if (page == 0) LeagueData::Top().isAcitivityUpdate = false;
    });
}

ServerAnswer LeagueUtil::DBRequestLeaguePressureHomeRunTopData() {
    return Ask<DBRequsetLeaguePressureHomeRunTop>().Into(
        &LeagueData::DeserializePressureHomeRunTopData);
}

ServerAnswer LeagueUtil::DBRequestLeaguePressureHomeRunBattingHistoryData(int pageNum) {
    const auto& held = LeagueData::pressureHomeRunTopData;
    // The id comes from the top data, so DBRequestLeaguePressureHomeRunTopData has to be answered
    // first. Without event data 0 is sent.
    const int guildId = held && held->eventData ? held->eventData->guildId : 0;
    return Ask<DBRequsetLeaguePressureHomeRunBattingHistory>(guildId, pageNum)
        .Into(&LeagueData::DeserializePressureHomeRunBattingHistoryData);
}

ServerAnswer LeagueUtil::DBRequestLeaguePressureHomeRunBattingAvailable() {
    return Ask<DBRequsetLeaguePressureHomeRunBattingAvailable>().Into(
        &LeagueData::DeserializePressureHomeRunBattingAvailable);
}

// The league's settings

Routine LeagueUtil::DBRequsetLeagueNameEdit(std::string name) {
    // The name is a parameter by value, so it lives in the coroutine's frame and can still be used
    // after the wait.
    co_await AskToChange<League::DBRequsetLeagueNameEdit>(name).Tell("リーグ名変更");
    MarkActivity();
    LeagueData::Top().guildInfo.UpdateName(name);
}

Routine LeagueUtil::DBRequsetLeagueIntroductionEdit(std::string text, Action failure) {
    co_await Ask<DBRequsetLeagueIntroductionType>(text).OrElse(failure).Tell("リーグ紹介文変更");
    MarkActivity();
    // The server gets the text with its "%BR%" marks, while the held record has real line feeds
    // for display.
    LeagueData::Top().guildInfo.UpdateIntroduction(LeagueText::WithLineFeeds(text));
}

Routine LeagueUtil::DBRequsetLeagueTypeEdit(int type) {
    co_await AskToChange<League::DBRequsetLeagueTypeEdit>(type).Tell("リーグ方針変更");
    MarkActivity();
    LeagueData::Top().guildInfo.UpdateLeagueType(type);
}

Routine LeagueUtil::DBRequsetLeagueRecruitConditionEdit(int level) {
    co_await AskToChange<League::DBRequsetLeagueRecruitConditionEdit>(level).Tell(
        "リーグメンバー条件変更");
    MarkActivity();
    LeagueData::Top().guildInfo.UpdateRecruitCondition(level);
}

Routine LeagueUtil::DBRequsetLeagueEmblemEdit(Emblem emblem) {
    const auto read = [emblem](const JSONElement& reply) {
        MarkActivity();
        GuildInfo& guild = LeagueData::Top().guildInfo;
        // Starts as the held address, and the reply's "eu" is read over it.
        std::string url = guild.eu;
        UtilJSON::GetString(url, "eu", reply);
        guild.UpdateEmblem(emblem, url);
    };
    co_await AskToChange<League::DBRequsetLeagueEmblemEdit>(emblem).Into(read).Tell(
        "リーグフラッグ変更");
}

ServerAnswer LeagueUtil::DBRequsetLeagueLeagueDissolution() {
    // No single record is updated here, since the whole league is gone; what a screen has taken
    // from LeagueData before must not be used afterwards.
    return AskToChange<League::DBRequsetLeagueLeagueDissolution>()
        .Into([](const JSONElement&) { LeagueData::ReleaseDataAll(); })
        .Tell("オリジナルリーグ解体");
}

// Its money, and what is built of it

Routine LeagueUtil::DBRequsetLeagueInvest(int64_t money, int ticket, Action failure) {
    co_await AskToChange<League::DBRequsetLeagueInvest>(money, ticket).OrElse(failure);
    MarkActivity();
    // A ticket counts as 10000 for the league: 30000 in money and 2 tickets make 50000. The
    // product is worked out in 64 bits, because TicketWorth is int64_t.
    const int64_t amount = money + ticket * TicketWorth;
    // Taken once before the message, so the sum that the player reads is the one that is stored
    // below.
    const int64_t held = LeagueData::Top().guildInfo.Money();
    co_await Tell("資金投入", MoneyText(amount, "マネー出資しました！", held, held + amount));
    // Fetched after the last wait, so that no reference into LeagueData is held while the routine
    // is suspended.
    TopData& top = LeagueData::Top();
    top.guildInfo.UpdateMoney(held + amount);
    // The player's own money falls only by the money part; the tickets are taken off their own
    // count.
    top.userInfo.UpdateMoney(top.userInfo.Money() - money);
    top.userInfo.UpdateTicket(top.userInfo.CreateLeagueTicketCount() - ticket);
}

Routine LeagueUtil::DBRequsetLeagueAdvertise(int selectedNum) {
    // Numbers start from 1, so 1 picks the first item. It is copied, because its price is needed
    // after the waits, when the held list may have changed.
    const AdItem item = LeagueData::Top().adInfo.AdItems().at(selectedNum - 1);
    const JSONElement reply = co_await AskToChange<DBRequestLeagueAdvertise>(item.id);
    MarkActivity();
    const int64_t held = LeagueData::Top().guildInfo.Money();
    co_await Tell("マネーの広告投資",
                  MoneyText(item.price, "マネー投資しました！", held, held - item.price));
    LeagueData::Top().guildInfo.UpdateMoney(held - item.price);
    // Comes last, from the reply kept since the request; the message above needs only the copied
    // item.
    LeagueData::Top().DeserializeAdInfo(reply);
}

Routine LeagueUtil::DBRequsetLeagueBuildStadium() {
    const JSONElement reply = co_await AskToChange<League::DBRequsetLeagueBuildStadium>();
    MarkActivity();
    TopData& top = LeagueData::Top();
    // Must come before the lookup below, which searches these records for the new stadium.
    top.DeserializeStadiumMaster(reply);
    GuildInfo& guild = top.guildInfo;
    // Stadiums are built one after the other, so the new one's id is the former id plus 1.
    guild.UpdateStadiumID(guild.StadiumID() + 1);
    std::string name;
    // Limits, price and name all come from the new stadium's record. When it isn't found, only the
    // id moves on.
    if (const StadiumMaster* built = top.GetStadiumMaster(guild.StadiumID())) {
        guild.UpdateMaxMember(built->MaxMemberCount());
        guild.UpdateMaxSubLeader(built->MaxSubLeaderCount());
        guild.UpdateMoney(guild.Money() - built->Price());
        name = built->Name();
    }
    co_await Tell("スタジアム建設", name + "を建設しました");
}

Routine LeagueUtil::DBRequsetLeagueFacilityRemove(TrainingFacilityType type) {
    const JSONElement reply = co_await AskToChange<League::DBRequsetLeagueFacilityRemove>(type);
    MarkActivity();
    TopData& top = LeagueData::Top();
    // Asked before the reply is read: the refund belongs to the level that is being removed, and
    // the reply's records no longer tell of it.
    if (const FacilityMaster* former = LevelOf(type)) {
        top.guildInfo.UpdateMoney(top.guildInfo.Money() + former->Refund());
    }
    top.DeserializeFacilityMaster(reply);
    top.DeserializeFacilityInfo(reply);
    co_await Tell("施設削除", std::string(LookOf(type).name) + "練習施設を撤去しました");
}

Routine LeagueUtil::DBRequsetLeagueBuildFacility(TrainingFacilityType type) {
    const JSONElement reply = co_await AskToChange<League::DBRequsetLeagueBuildFacility>(type);
    MarkActivity();
    TopData& top = LeagueData::Top();
    top.DeserializeFacilityMaster(reply);
    top.DeserializeFacilityInfo(reply);
    // The other way round from removal: the price is that of the level just built, which is known
    // only once both parts of the reply are read.
    if (const FacilityMaster* built = LevelOf(type)) {
        top.guildInfo.UpdateMoney(top.guildInfo.Money() - built->Price());
    }
    co_await Tell("施設建設", std::string(LookOf(type).name) + "練習施設を増設しました");
}

bool LeagueUtil::IsBuildFacility() {
    const TopData& top = LeagueData::Top();
    const StadiumMaster* stadium = top.GetStadiumMaster(top.guildInfo.StadiumID());
    // With room for 4, three facilities give true and four give false. A league id of 0 or an
    // unknown stadium gives false as well.
    return top.guildInfo.id != 0 && stadium &&
           static_cast<int>(top.facilityInfo.size()) < stadium->MaxFacilityCount();
}

// Rankings among its members

ServerAnswer LeagueUtil::DBRequsetLeagueRankingCreate(const NewRanking& ranking) {
    const auto read = [](const JSONElement& reply) {
        MarkActivity();
        // The ranking and its rewards are two parts of the same reply, each with its own reader.
        LeagueData::Top().DeserializeRankingCreate(reply);
        LeagueData::Top().DeserializeRankingCreateIncentiveInfo(reply);
    };
    return AskToChange<League::DBRequsetLeagueRankingCreate>(ranking).Into(read).Tell(
        "ランキングクリエイト登録");
}

ServerAnswer LeagueUtil::DBRequsetLeagueRankingEntry() {
    const auto read = [](const JSONElement&) {
        MarkActivity();
        TopData& top = LeagueData::Top();
        top.rankingCreateInfo.JoinRanking();
        // The entry cost is paid from the player's own money, not the league's, and is taken from
        // the held ranking.
        top.userInfo.UpdateMoney(top.userInfo.Money() - top.rankingCreateInfo.EntryCost());
    };
    return AskToChange<League::DBRequsetLeagueRankingEntry>().Into(read).Tell(
        "ランキングクリエイト参加");
}

// Its members

ServerAnswer LeagueUtil::DBRequsetLeagueMemberExpulsion(const std::string& userID) {
    // The id is copied into the reader, as the caller's string may be gone when the reply comes.
    // The other readers here do the same.
    const auto read = [userID](const JSONElement&) {
        MarkActivity();
        TopData& top = LeagueData::Top();
        GuildInfo& guild = top.guildInfo;
        // Looked up before RemoveMember, because the member's type decides whether the count of
        // sub-leaders falls too.
        const MemberInfo* member = top.FindMember(userID);
        if (member && member->MemberType() == MemberType::SUB_LEADER) {
            guild.UpdateSubLeaderCount(guild.SubLeaderCount() - 1);
        }
        top.RemoveMember(userID);
        guild.UpdateMemberCount(guild.MemberCount() - 1);
    };
    return AskToChange<League::DBRequsetLeagueMemberExpulsion>(userID).Into(read).Tell(
        "メンバー除名");
}

ServerAnswer LeagueUtil::DBRequsetLeagueChangeSubLeader(const std::string& userID) {
    const auto read = [userID](const JSONElement&) {
        MarkActivity();
        TopData& top = LeagueData::Top();
        MemberInfo* member = top.FindMember(userID);
        if (!member) return;
        // The request works as a switch: a sub-leader loses the role and anyone else gains it. The
        // type is read before ChangeSubLeader changes it.
        const int change = member->MemberType() == MemberType::SUB_LEADER ? -1 : 1;
        top.guildInfo.UpdateSubLeaderCount(top.guildInfo.SubLeaderCount() + change);
        member->ChangeSubLeader();
    };
    return AskToChange<League::DBRequsetLeagueChangeSubLeader>(userID).Into(read).Tell(
        "副代表管理");
}

ServerAnswer LeagueUtil::DBRequsetLeagueLeagueJoinRequest(const std::string& userID,
                                                          bool isApproval) {
    const auto read = [userID, isApproval](const JSONElement&) {
        MarkActivity();
        TopData& top = LeagueData::Top();
        // Someone refused leaves the list, while someone approved stays in it and becomes a
        // member.
        if (!isApproval) return top.RemoveMember(userID);
        if (MemberInfo* member = top.FindMember(userID)) member->JoinMember();
    };
    // 1 accepts and 2 refuses, the same numbers as in ScoutSelectType.
    return AskToChange<League::DBRequsetLeagueLeagueJoinRequest>(userID, isApproval ? 1 : 2)
        .Into(read)
        .Tell("加入申請");
}

ServerAnswer LeagueUtil::DBRequsetLeagueReaderTransfar(const std::string& userID) {
    const auto read = [userID](const JSONElement&) {
        MarkActivity();
        LeagueData::Top().guildInfo.ChangeLeader(userID);
    };
    return AskToChange<League::DBRequsetLeagueReaderTransfar>(userID).Into(read).Tell(
        "リーダー権委譲");
}

ServerAnswer LeagueUtil::DBRequsetLeagueScoutCancel(const std::string& userID) {
    // Unlike the other changes to members, this one leaves the activity flag as it is.
    const auto read = [userID](const JSONElement&) { LeagueData::Top().RemoveMember(userID); };
    return AskToChange<League::DBRequsetLeagueScoutCancel>(userID).Into(read).Tell(
        "スカウト取り下げ");
}

// The player joins, founds or leaves a league

ServerAnswer LeagueUtil::DBRequsetLeagueScout(int leagueID, ScoutSelectType mode) {
    const auto read = [leagueID](const JSONElement&) {
        MarkActivity();
        // The offer leaves the list whether it was accepted or refused, since it has been answered
        // either way.
        std::erase_if(LeagueData::Menu().guildInfoList,
                      [leagueID](const GuildInfo& guild) { return guild.id == leagueID; });
    };
    return AskToChange<League::DBRequsetLeagueScout>(leagueID, mode)
        .Into(read)
        .Tell("スカウト承認/拒否");
}

ServerAnswer LeagueUtil::DBRequsetLeagueJoin(int leagueID) {
    return AskToChange<League::DBRequsetLeagueJoin>(leagueID)
        .Into(Apply(leagueID, true))
        .Tell("リーグ加入申請");
}

ServerAnswer LeagueUtil::DBRequsetLeagueCancel(int leagueID) {
    return AskToChange<League::DBRequsetLeagueCancel>(leagueID)
        .Into(Apply(leagueID, false))
        .Tell("リーグ加入申請");
}

ServerAnswer LeagueUtil::DBRequsetLeagueLeave() {
    return AskToChange<League::DBRequsetLeagueLeave>()
        .Into([](const JSONElement&) { LeagueData::ReleaseDataAll(); })
        .Tell("オリジナルリーグ退会");
}

Routine LeagueUtil::DBRequsetLeagueCreate(NewLeague league, Action failure, Action lost) {
    // There are separate ways out for a refused request and for a lost answer. Nothing is written
    // to LeagueData here, so the new league's records have to be asked for afterwards.
    const JSONElement reply =
        co_await Ask<League::DBRequsetLeagueCreate>(league).OrElse(failure).IfLost(lost);
    std::string message;
    UtilJSON::GetString(message, "message", reply);
    // The server's message has "%s" where the league's name belongs. A name that itself contains
    // "%s" stays as typed, because Replace doesn't search what it has inserted.
    co_await Tell("オリジナルリーグ創設", LeagueText::Replace(message, "%s", league.name));
}

// What the player saw last

std::string LeagueUtil::Saved(const char* key) {
    return Settings::GetText(key);
}

void LeagueUtil::Save(const char* key, const std::string& text) {
    Settings::SetText(key, text);
    // Written out at once, so the date doesn't wait for some later flush.
    Settings::Flush();
}

}  // namespace game
