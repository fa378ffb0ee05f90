#pragma once

#include "game/cups/championship/TournamentModel.h"

namespace game::Baseball::Tournament {

/// A team that the player can vote for.
struct VoteTeam : Team {
    int TeamLevel = 1;
    int PennantClass = 0;
    std::string VoteNumber = "0";                                        // "12票"
    std::string LeaderCardTexUrl = "img/thumb/1304/02/13041053507.jpg";  // on the image server
};

class VoteTeamDeserializer : public JSONDeserializer<VoteTeam, VoteTeamDeserializer> {
protected:
    VoteTeam Deserialize(const JSONElement& jsonElem) override;
};

struct VoteTeamList : DataModelBase {
    std::string Message;
    std::map<int, VoteTeam> TeamList;  // from 1
};

struct VoteChart : DataModelBase {
    /// The first chart with that user, from 1; -1: none has him.
    int GetChartNo_VoteUser(const std::string& userId) const;
    /// His place there, from 1; -1: none has him.
    int GetUserNo_FromChart(const std::string& userId) const;

    std::string Message;
    std::map<int, ChartModel> ChartList;  // from 1
};

/// The vote for the winner.
struct TournamentExpectModel : DataModelBase {
    void Clear() { *this = {}; }
    std::string GetTournamentTitle() const { return ExpectHeader; }
    /// The page of the bracket that matters to the player.
    int GetChartNo() const;

    Tournament::EventStatus EventStatus = Tournament::EventStatus::End;
    bool IsFixedVote = false;  // he has voted
    int ExpectType = 0;
    std::string ExpectHeader, BackUrl, BgmId;
    int BackImageNum = 1;
    Tournament::VoteTeamList VoteTeamList;
    Tournament::VoteChart VoteChart;
    std::string VoteUserId;  // for whom
    std::string DialogTitle, DialogMessage, ConfirmMessage;
};

class TournamentExpectModelDeserializer
    : public JSONDeserializer<TournamentExpectModel, TournamentExpectModelDeserializer> {
protected:
    TournamentExpectModel Deserialize(const JSONElement& jsonElem) override;
};

/// The vote as a notice about it tells.
struct Vote : DataModelBase {
    std::string title, topViewTitle, topViewMessage;
    Tournament::VoteTeamList VoteTeamList;
    Tournament::VoteChart VoteChart;
    bool isVote = false;     // the player has voted
    std::string VoteUSerId;  // for whom
};

class VoteDeserializer : public JSONDeserializer<Vote, VoteDeserializer> {
protected:
    Vote Deserialize(const JSONElement& jsonElem) override;
};

}  // namespace game::Baseball::Tournament
