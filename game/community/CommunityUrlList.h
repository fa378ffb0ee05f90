#pragma once

#include <string>

#include "game/Game.h"

namespace game {

/// The application's web pages that the community leads to.
struct CommunityUrlList {
    static constexpr const char* TradeSearch = "/tradestorage/search";
    static constexpr const char* FriendList = "/friend/list";
    static constexpr const char* FriendSearch = "/friend/search";
    static constexpr const char* Message = "/friend/message";
    static constexpr const char* Notifications = "/news/notifications";
    static constexpr const char* PennantBbs = "/pennant2016/board";
    static constexpr const char* OpinionBox = "/help/opinionbox";
    static constexpr const char* HelpCautionTrade = "/help/caution?mode=trade";
    static constexpr const char* HelpCautionPost = "/help/caution?mode=post";

    // Boards by their numbers
    enum class Board {
        QuestionBbs = 2,
        FriendRecruitBbs = 3,
        ChatBbs = 5,
        GreetingBbs = 7,
        // Cards to trade, by rarity
        SSRareBbs = 13,
        SRareBbs = 14,
        BrixaRareBbs = 35,
        MasterRareBbs = 37,
        UltimateRareBbs = 39,
        DiamondRareBbs = 40,
        ExtremeRareBbs = 43,
        GloriousRareBbs = 46,
        VanguardRareBbs = 47,
        SkyWordRareBbs = 48,
        ProminenceRareBbs = 49,
        MajesticRareBbs = 50,
        HeroicRareBbs = 51,
        FearlessRareBbs = 52,
        TriumphRareBbs = 53,
        // Clubs, in the order of their ids
        FightersBbs = 19,
        EaglesBbs,
        LionsBbs,
        MarinesBbs,
        GiantsBbs,
        SwallowsBbs,
        BaystarsBbs,
        DragonsBbs,
        BuffaloesBbs,
        TigersBbs,
        CarpBbs,
        HawksBbs,
        LeagueMemberBbs = 31
    };

    static std::string BoardUrl(Board board);
    /// Of a club, 1 to 12; empty for any other.
    static std::string GetTeamBbsUrl(int teamId);
};

}  // namespace game
