/*
 * Names the requests of the event: its state and ranking, the training of a card, and the play in
 * the cage. Where the arguments go out as they are given, the request is an alias of RequestTo
 * with one Arg for each key. RATrainingResult and DBRequestBattingCenterBatting_Result are classes
 * because they first translate or derive what they send. A play starts with a machine and a
 * difficulty, and the result of a pitch carries both again, together with a seed that the caller
 * passes on.
 */
#pragma once

#include <array>
#include <string>

#include "game/batting/modes/BattingUtil.h"
#include "game/events/battingcenter/HelpSkill.h"
#include "game/net/RequestTo.h"
#include "game/net/SignedRequest.h"

namespace game {

/// The state of the event. The others below that change it answer alike.
using DBRequestBattingCenterTop =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_TOP>, "/ajax/eventbattingcenter/top/">;
using DBRequestBattingCenterReleaseMachine =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_TOP_RELEASE_MACHINE>,
              "/ajax/eventbattingcenter/releasemachine/", Arg<int, "machineLevel">>;
using DBRequestBattingCenterEnergyRecovery =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_TOP_ENERGY_RECOVERY>,
              "/ajax/eventbattingcenter/energyrecovery/", Arg<int, "itemId">,
              Arg<int, "itemCount">>;
using DBRequestBattingCenterRanking =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_RANKING>, "ajax/eventbattingcenter/ranking">;

// The card that is trained

using DBRequestBattingCenterRA =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_TOP_RA>, "/ajax/eventbattingcenter/ra/">;

// Trains the card in one way. It is a class of its own because the kind of training is translated
// into another number and the slot is sent only at times.
class RATrainingResult : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventbattingcenter/ragrowup";

    /// `slot`: which of the three parameters grows, from 1 on; 0 where there is no choice.
    void run(const std::string& charaId, BattingCenter::Training training, int slot,
             ReplyCallback onReply, ErrorCallback onError) {
        // Indexed by the enum's value, which starts at 1, so the leading 0 is a filler. The
        // numbers differ from the enum at the end: WAKEUP (6) goes out as 3, the same as SP, and
        // GRADE (7) as 6. A new kind of training needs an entry here, or the lookup would read
        // past the end.
        constexpr int numbers[] = {0, 1, 2, 3, 4, 5, 3, 6};  // the server's, by Training
        Args args{{"userCharaId", charaId}, {"training", numbers[static_cast<int>(training)]}};
        // Without a choice the key is left out altogether, rather than sent as 0.
        if (slot > 0) args["slot"] = slot;
        DBRequest::run(DBRequestId::BATTINGCENTER_TOP_RAGROWUP, REQUEST_URL, std::move(args),
                       std::move(onReply), std::move(onError));
    }
};

/// No screen sends this or the next.
using RAGetDBRequest = RequestTo<RequestWith<DBRequestId::BATTINGCENTER_TOP_RAGET>,
                                 "/ajax/eventbattingcenter/raget", Arg<std::string, "userCharaId">>;
using RAForgetSubabiDBRequest =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_TOP_RAFORGET>,
              "/ajax/eventbattingcenter/raforgetsubabi", Arg<std::string, "userCharaId">,
              Arg<int, "subAbilityId">>;
using HelpSkillDBRequest =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_TOP_HELPSKILLUP>,
              "/ajax/eventbattingcenter/helpskillup", Arg<BattingCenter::EHELPSKILL, "helpSkill">>;

// The cage

using DBRequestBattingCenterBatting_Ready =
    RequestTo<RequestWith<DBRequestId::BATTINGCENTER_BATTING_READY>,
              "/ajax/eventbattingcenter/battingstart/", Arg<int, "machine">,
              Arg<int, "difficulity">>;

/// After each pitch.
class DBRequestBattingCenterBatting_Result : public SignedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventbattingcenter/battingplay/";

    // What one pitch led to. The defaults describe a miss with no skill in effect and nothing
    // broken, so the caller fills in just what differs.
    struct BattingResult {
        EBATTING_RESULT m_eResult = EBATTING_RESULT::WHIFF;
        EBATTING_RESULT_DIRECTION m_eDir = EBATTING_RESULT_DIRECTION::CENTER;
        // One place for each EHELPSKILL below MAX; a new kind needs a larger array, as run() uses
        // the kind as the index without a check.
        std::array<bool, 6> m_bUseSkill{};  // in effect, by EHELPSKILL
        int m_BreakTargetCount = 0;         // with those that a bomb took along
        int m_BreakTreasureTargetCount = 0;
        int m_BreakBombTargetCount = 0;
        std::string m_targetIndex;  // the numbers of them all, with commas

        // The result as the number that is sent, from BattingUtil's conversion and not from the
        // enum's own value.
        int Code() const { return BattingUtil::ConvertBattingResult(m_eResult); }
    };

    // Derives the flags from the result and sends them with the counts. The code of the result
    // goes out as "ht" and again as text beside hSeed; both come from Code(), so that they agree,
    // and a change to one must reach the other.
    void run(int machine, int difficulty, const BattingResult& result, const std::string& hSeed,
             ReplyCallback onReply, ErrorCallback onError) {
        using enum BattingCenter::EHELPSKILL;
        // Turns the flag of a skill into the 0 or 1 that the request carries.
        const auto use = [&result](BattingCenter::EHELPSKILL kind) {
            return static_cast<int>(result.m_bUseSkill[static_cast<size_t>(kind)]);
        };
        // "hitTarget" follows from the count: three broken targets send 1 here and 3 as
        // "targetHitCount". "useSenkyugan" is a constant 1, whatever m_bUseSkill holds for
        // DISPLAY_BALL_TYPE, since that skill isn't picked by the player. The key "difficulity" is
        // spelled as in DBRequestBattingCenterBatting_Ready.
        SignedRequest::run(DBRequestId::BATTINGCENTER_BATTING_RESULT, REQUEST_URL,
                           {{"ht", result.Code()},
                            {"direction", static_cast<int>(result.m_eDir)},
                            {"hitTarget", result.m_BreakTargetCount > 0 ? 1 : 0},
                            {"machine", machine},
                            {"difficulity", difficulty},
                            {"useAntiHideBall", use(ANTI_HIDEBALL)},
                            {"useSenkyugan", 1},
                            {"useForceCenter", use(FORCE_CENTER)},
                            {"useForceHippari", use(FORCE_HIPPARI)},
                            {"useForceNagashi", use(FORCE_NAGASHI)},
                            {"useHighSpeedSwing", use(HISPEED_SWING)},
                            {"targetHitCount", result.m_BreakTargetCount},
                            {"treasureHitCount", result.m_BreakTreasureTargetCount},
                            {"bombHitCount", result.m_BreakBombTargetCount},
                            {"targetIds", result.m_targetIndex}},
                           hSeed, std::to_string(result.Code()), std::move(onReply),
                           std::move(onError));
    }
};

}  // namespace game
