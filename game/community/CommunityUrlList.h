#pragma once

#include <string>

namespace game {

/// Pages of the community, which the application shows.
class CommunityUrlList {
public:
    static constexpr const char* TradeSearch = "/tradestorage/search";
    static constexpr const char* FriendList = "/friend/list";
    static constexpr const char* FriendSearch = "/friend/search";
    static constexpr const char* Message = "/friend/message";
    static constexpr const char* Notifications = "/news/notifications";

    // Boards for trades, by the cards' rarity

    static constexpr const char* SRareBbs = "/community/board?boardId=14";
    static constexpr const char* SSRareBbs = "/community/board?boardId=13";
    static constexpr const char* BrixaRareBbs = "/community/board?boardId=35";
    static constexpr const char* MasterRareBbs = "/community/board?boardId=37";
    static constexpr const char* UltimateRareBbs = "/community/board?boardId=39";
    static constexpr const char* DiamondRareBbs = "/community/board?boardId=40";
    static constexpr const char* ExtremeRareBbs = "/community/board?boardId=43";
    static constexpr const char* GloriousRareBbs = "/community/board?boardId=46";
    static constexpr const char* VanguardRareBbs = "/community/board?boardId=47";
    static constexpr const char* SkyWordRareBbs = "/community/board?boardId=48";
    static constexpr const char* ProminenceRareBbs = "/community/board?boardId=49";
    static constexpr const char* MajesticRareBbs = "/community/board?boardId=50";
    static constexpr const char* HeroicRareBbs = "/community/board?boardId=51";
    static constexpr const char* FearlessRareBbs = "/community/board?boardId=52";
    static constexpr const char* TriumphRareBbs = "/community/board?boardId=53";

    static constexpr const char* PennantBbs = "/pennant2016/board";
    static constexpr const char* LeagueMemberBbs = "/community/board?boardId=31";
    static constexpr const char* FriendRecruitBbs = "/community/board?boardId=3";
    static constexpr const char* GreetingBbs = "/community/board?boardId=7";
    static constexpr const char* QuestionBbs = "/community/board?boardId=2";
    static constexpr const char* ChatBbs = "/community/board?boardId=5";
    static constexpr const char* OpinionBox = "/help/opinionbox";
    static constexpr const char* HelpCautionTrade = "/help/caution?mode=trade";
    static constexpr const char* HelpCautionPost = "/help/caution?mode=post";

    /// The board of a club, 1 to 12; empty for anything else.
    static std::string GetTeamBbsUrl(int teamId);
};

}  // namespace game
