/*
 * Fills the notices of the cup's first page from SOCTop_Data: a message, the next pairing, or the
 * coming day with its rules and cards. Each view copies its part of the data into labels and
 * sprites in its SetParam or setParam and hands the comments to its SOC_Marquee, which runs them
 * in an endless routine. SOCClub turns club ids into the sprite names that the views use. A view
 * is filled first and then made visible with Show.
 */
#include "game/cups/soc/SOC_Notices.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(SOC_Marquee)
COMPONENT(SOC_MessageView)
COMPONENT(SOC_TopMatch)
COMPONENT(SOC_TopOffhours)

namespace {

// The text moves at 1000 / 7, about 143 units a second, and at most 1000 units far.
constexpr float RestSeconds = 1, RunSeconds = 7, RunLength = 1000;

// Guards the sprite names below and, in Name, the index into the array.
bool IsClub(int teamId) {
    return teamId >= 1 && teamId <= 12;
}

}  // namespace

// Clubs

std::string SOCClub::Logo(int teamId) {
    if (!IsClub(teamId)) return "";
    // Two digits: club 3 gives teamlogo03.
    return fmt::format("alwaystournament_match_teamlogo{:02}@sprite", teamId);
}

std::string SOCClub::Back(int teamId) {
    if (!IsClub(teamId)) return "";
    return fmt::format("alwaystournament_match_teambg{:02}@sprite", teamId);
}

std::string SOCClub::Name(int teamId) {
    // In the order of the ids, so that club 1 reads names[0]; reordering them would mix up the
    // clubs.
    constexpr std::array names{"FIGHTERS", "EAGLES",  "LIONS",     "MARINES", "GIANTS", "SWALLOWS",
                               "BAYSTARS", "DRAGONS", "BUFFALOES", "TIGERS",  "CARP",   "HAWKS"};
    if (!IsClub(teamId)) return "";
    return fmt::format("alwaystournament_match_teamname_{}@sprite", names[teamId - 1]);
}

// Comments

void SOC_Marquee::OnEnable() {
    m_CommentLabel->SetText("");
    // Run takes a remainder by the number of comments, so it must not start without any.
    if (!m_lstComment.empty()) StartRoutine(Run());
}

void SOC_Marquee::Initialize(std::vector<std::string> comments) {
    m_lstComment = std::move(comments);
    Owner().SetActive(true);
    // Activation may have started Run through OnEnable, and an older run may still be going. Both
    // are stopped so that a single one moves the label. If the component isn't running yet,
    // OnEnable starts it later.
    StopRoutines();
    if (Running()) OnEnable();
}

void SOC_Marquee::SetX(float x) {
    Vec3 position = m_CommentLabel->Owner().LocalPosition();
    position.x = x;
    m_CommentLabel->Owner().SetLocalPosition(position);
}

// Each comment rests a second at the start, runs to the left, rests again, and leaves a second of
// blank before the next. After the last comes the first.
Routine SOC_Marquee::Run() {
    for (size_t next = 0;; next = (next + 1) % m_lstComment.size()) {
        m_CommentLabel->SetText(m_lstComment[next]);
        SetX(StartPositionX);
        co_await Seconds(RestSeconds);
        constexpr float beyond = 10;  // until its right end has passed the start by so much
        // Measured after SetText, as the width depends on the comment. A width of 400 gives a way
        // of 410, which takes about 2.9 seconds; from 990 on the way stays 1000.
        const float way = std::min(static_cast<float>(m_CommentLabel->Width()) + beyond, RunLength);
        // Steps grow with the time of the frame, so the speed doesn't depend on the frame rate.
        for (float gone = 0; gone < way; gone += Time::Delta() * RunLength / RunSeconds) {
            SetX(StartPositionX - gone);
            co_await NextFrame();
        }
        co_await Seconds(RestSeconds);
        m_CommentLabel->SetText("");
        co_await Seconds(RestSeconds);
    }
}

// Notices

void SOC_MessageView::SetParam(const SOCTop_Data& topData) {
    // Stays hidden until Show. m_MessageInfo has to be present.
    Owner().SetActive(false);
    m_TitleSprite->SetSprite(fmt::format("entry_end_title0{}", topData.m_MessageInfo->id));
    m_TitleSprite->SizeToSprite();
    m_MessageLabel->SetText(topData.m_MessageInfo->message);
    m_Marquee->Initialize(topData.comments);
}

void SOC_TopMatch::Team::SetParam(const SOCTop_Data::Player& side) const {
    m_cTeamLogo->SetSprite(SOCClub::Logo(side.teamId));
    m_cTeamBack->SetSprite(SOCClub::Back(side.teamId));
    m_cClubName->SetSprite(SOCClub::Name(side.teamId));
    // Has to follow SetSprite, since the size comes from the sprite just set.
    m_cClubName->SizeToSprite();
    m_cTeamName->SetText(side.name);
}

void SOC_TopMatch::setParam(const SOCTop_Data& topData) {
    // The caller makes sure that there is a next battle.
    const SOCTop_Data::Battle& battle = *topData.m_NextBattle;
    m_cPlayerTeam.SetParam(battle.player);
    m_cOpponentTeam.SetParam(battle.opponent);
    m_cStartDateLabel->SetText(battle.MonthDay());
    m_cStartTimeLabel->SetText(battle.startTime + "開催");
    m_Marquee->Initialize(topData.comments);
}

void SOC_TopOffhours::SetParam(const SOCTop_Data& topData) {
    // Without a next day everything keeps its former content, the comments included.
    if (!topData.m_OffHour) return;
    const SOCTop_Data::Offhours& next = *topData.m_OffHour;
    m_cStartDateLabel->SetText(next.ViewDate());
    m_cStartTimeLabel->SetText(next.startTime);
    m_cTeamLogo->SetSprite(SOCClub::Logo(topData.m_UserData.teamId));

    // Rules are matched by day; if none fits, the rule labels keep their texts.
    const auto rule = std::ranges::find(topData.rules, next.monthDay, &SOCTop_Data::Rule::monthDay);
    if (rule != topData.rules.end()) {
        m_cMainRule->SetText(rule->mainRule);
        for (size_t i = 0; i < m_lstSubRule.size(); ++i) {
            // Labels without a sub rule are emptied, so none is left from an earlier day.
            m_lstSubRule[i]->SetText(i < rule->subRule.size() ? rule->subRule[i] : "");
        }
    }
    // With three cards and four views, the fourth view isn't touched.
    const size_t cards = std::min(next.pickupCard.size(), m_lstPickupPlayer.size());
    for (size_t i = 0; i < cards; ++i) {
        App::Texture()->load(m_lstPickupPlayer[i], next.pickupCard[i]);
    }
    m_cTournamentSprite->Owner().SetActive(next.isTournament);
    m_cUnderArrow->SetSprite(next.isTournament ? "alwaystournament_match_arrow_final@sprite"
                                               : "alwaystournament_match_arrow@sprite");
    m_Marquee->Initialize(topData.comments);
}

void SOC_TopOffhours::Show() {
    Owner().SetActive(true);
    // The share of the cycle in which the arrow grows: 0.6 / 2 = 0.3. It reaches full height after
    // 0.6 seconds and keeps it for the other 1.4. Both times must be above zero, as they end up as
    // divisors.
    const float growth = m_fMoveAnimationTime / m_fMaxAnimationTime;
    const auto grow = [this, growth](float time) {
        m_cPickupArrow->SetLocalScale({1, std::min(time / growth, 1.f), 1});
    };
    // A second Show would otherwise leave two endless tweens scaling the same arrow.
    Tween::Stop(m_cPickupArrow);
    Tween::Value(m_cPickupArrow, 0, 1, grow,
                 {.seconds = m_fMaxAnimationTime, .easing = Easing::Linear, .loop = Loop::Repeat});
}

}  // namespace game
