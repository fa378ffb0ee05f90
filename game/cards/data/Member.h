#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/app/CardPictures.h"
#include "game/cards/data/CharaRole.h"
#include "game/cards/data/MemberParam.h"
#include "game/cards/data/Servant.h"
#include "game/data/JSONElement.h"

namespace game {

/// An owned card as the quest's trainable cards come. The dugout's cards are Dugout::CharaData.
struct Member {
    /// A pitcher's rest that isn't set: the server writes 9999/01/01 00:00:00.
    static constexpr int64_t INVALID_DATETIME = 253'370'764'800;

    /// When a pitcher is fit again, in Unix seconds, from "2024/05/01 13:05:00" in the device's
    /// time zone. None for anything else.
    static std::optional<int64_t> ReadRecoverAt(std::string_view text);
    /// 11 of an entry "11,3" of Positions or Lineups; -1 when it isn't one.
    static int PositionOf(std::string_view entry);

    struct Parameter {
        std::string UCID;  // the owned card
        std::string Name;
        std::string CID;  // its master card
        int Season = 0;   // two-digit year and the season's number: 1501
        int Lv = 0, Exp = 0;
        int Parameter1 = 0, Parameter2 = 0, Parameter3 = 0;
        int MaxParameter1 = 0, MaxParameter2 = 0, MaxParameter3 = 0;
        int PhotoVersion = 0;
        int Pos = 0;      // MemberParam::Position, 0 outside the line-up
        int MainPos = 0;  // the same
        int Lineup = 0;   // MemberParam::Lineup
        int MaxLv = 0;
        int Team = 0;  // 1 to 12 are the clubs, 20 is the national team
        int Cost = 0, Price = 0;
        int Stop = 0;
        bool NgTradePresent = false;  // may not be traded
        int Ab = 0;                   // main ability; MemberParam::AbilityCategoryName
        std::string Abn;
        int AbLv = 0;
        int Rarity = 0;      // MemberParam::Rarity
        int RarityRank = 0;  // MemberParam::RarityRank
        bool RAMember = false;
        bool IsAssistant = false;
        std::vector<std::string> Positions;  // "11,3": position and grade; none for coaches
        std::vector<std::string> Lineups;    // the same for places in the batting order
        std::array<std::string, 4> Subability;
        std::array<int, 4> SubabilityId{};  // 0: the slot is empty
        int64_t RecoverAt = INVALID_DATETIME;
        std::vector<Servant> Servants;
        CharaRole::RoleId RoleID{};
        MemberParam::MemberType Type = MemberParam::PLAYER;
        bool IsFlashCard = false;  // an award card
        bool IsServant = false;    // supports another card
        bool IsSporder = false;    // plays in the cup's team
        int LimitBreakLv = 0, LimitBreakExp = 0;
        std::array<int, 3> LimitBreakAddPoints{};
        bool AvailableLimitBreak = false;
        int GradeLevel = 0;  // 0: has no grade
        std::array<int, 3> GradeStatus{};

        // For screens that count a training up. The server isn't told.

        void SetLv(int lv) { Lv = lv; }
        void SetMaxLv(int max) { MaxLv = max; }
        void SetRank(int rank) { RarityRank = rank; }
        void AddRank() { ++RarityRank; }
        void SetParameters(int p1, int p2, int p3);
        void RemoveSubAbility(int nId);  // the later ones move up

        int TotalStatus() const { return Parameter1 + Parameter2 + Parameter3 + ServantBonus(); }
        int ServantBonus() const { return ServantBonus(1) + ServantBonus(2) + ServantBonus(3); }
        int ServantBonus(int nPramNum) const;  // 1 to 3, else 0
        bool HasServant() const;
        int64_t GetRemainingTime() const;  // seconds of rest; below 0 when it is over
        /// Has one of these positions among Positions.
        bool Plays(int first, int last) const;

    private:
        friend Member;
        void parse(const JSONElement& json);
        void ReadCharacter(const JSONElement& chara);
        void ReadLimitBreak(const JSONElement& limitBreak);
        void ReadSubAbility(const JSONElement& subAb);
    };

    /// What the master data lacks gives an error line each. Throws for a rest that is no date, and
    /// for an occupied support slot or a grade without a required key.
    explicit Member(const JSONElement& json) { Params.parse(json); }

    operator CardIdentity() const {
        return {Params.CID, std::to_string(Params.Season), Params.Team, Params.PhotoVersion};
    }

    Parameter Params;
};

}  // namespace game
