/*
 * Plays the opening of a drama stage. Show picks the icons, shrinks the lamps to nothing and
 * starts the routine Direction, which writes the scores, lets PopUp grow the lamps, flies a copy
 * of the score board to the real one and then runs the callback. The numbers come from
 * dramaMission of the current stage, so PitchingController needs its stage, scene and status
 * before Show. Touches are blocked from the start of the routine until the real board is on.
 */
#include "game/pitching/duel/DramaStartDirection.h"

#include "game/app/UtilSystem.h"
#include "game/pitching/duel/PitchingController.h"
#include "game/pitching/duel/PitchingScene.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

COMPONENT(DramaStartDirection)

void DramaStartDirection::Show(Action callback) {
    const PitchingStage& stage = *PitchingController::I()->Stage();
    m_MyIcon->SetAtlas(m_CommonAtlas.Get());
    UtilSystem::SetTeamMascotIcom(m_MyIcon, PitchingController::I()->Scene()->UserTeam());
    // A batterTeamId of 0 means that no club bats; the rival then gets a fixed sprite from the
    // pitching atlas instead of a mascot.
    const bool isClub = stage.batterTeamId != 0;
    m_RivalIcon->SetAtlas(isClub ? m_CommonAtlas.Get() : m_PitchingAtlas.Get());
    if (isClub) {
        UtilSystem::SetTeamMascotIcom(m_RivalIcon, stage.batterTeamId);
    } else {
        m_RivalIcon->SetSprite("pw_worldselect");
    }
    // Scaled to 0, not switched off, so that PopUp can grow them. Lamps the stage does not call
    // for stay at 0.
    for (const auto* lamps : {&m_BallCount, &m_StrikeCount, &m_OutCount, &m_BaseStatus}) {
        for (const auto& lamp : *lamps) lamp->SetLocalScale(Vec3(0));
    }
    Owner().SetLocalPosition(Vec3(0));
    Owner().SetActive(true);
    StartRoutine(Direction(std::move(callback)));
}

// Below 10 just the units digit shows, with the low name. A score of 12 shows 2 at x = 20 and 1 at
// x = -20, with the middle name.
void DramaStartDirection::SetScore(const Digits& numbers, int score) const {
    constexpr float aside = 20;
    const bool isLong = score >= 10;
    const std::string& name = isLong ? m_MiddleNumName : m_LowNumName;
    for (size_t i = 0; i < numbers.size(); ++i) {
        Node& digit = numbers[i]->Owner();
        digit.SetActive(i == 0 || isLong);
        const int value = i == 0 ? score % 10 : score / 10 % 10;
        std::string sprite = name;
        // Both names must contain "{0}": replace throws std::out_of_range when find returns npos.
        sprite.replace(sprite.find("{0}"), 3, std::to_string(value));
        numbers[i]->SetSprite(sprite);
        if (isLong) digit.SetLocalPosition({i == 0 ? aside : -aside, 0, 0});
    }
}

void DramaStartDirection::PopUp() {
    const auto& start = PitchingController::I()->Stage()->dramaMission;
    std::vector<Ref<Node>> shown;
    const auto add = [&shown](const std::vector<Ref<Node>>& lamps, int count) {
        // A count beyond the number of lamps is cut to it; zero or less lights none.
        for (int i = 0; i < std::min(count, static_cast<int>(lamps.size())); ++i) {
            shown.push_back(lamps[static_cast<size_t>(i)]);
        }
    };
    add(m_BallCount, start.ball);
    add(m_StrikeCount, start.strike);
    add(m_OutCount, start.outCount);
    for (size_t i = 0; i < std::min(m_BaseStatus.size(), start.baseStatus.size()); ++i) {
        if (start.baseStatus[i]) shown.push_back(m_BaseStatus[i]);
    }
    for (const auto& lamp : shown) {
        // They grow together for half a second, well within the 1.5 seconds that Direction waits
        // before the board flies.
        Tween::Scale(lamp, Vec3(1), {.seconds = 0.5f, .easing = Easing::CubicIn});
    }
}

Routine DramaStartDirection::Direction(Action callback) {
    const auto& start = PitchingController::I()->Stage()->dramaMission;
    const auto& overlay = GUIOverlayManager::I();
    SetActiveBlockTouch(true);
    SetBackScreen(true);
    SetScore(m_MyScore, start.myScore);
    SetScore(m_RivalScore, start.rivalScore);
    m_MyScoreLabel->SetText(std::to_string(start.myScore));
    m_RivalScoreLabel->SetText(std::to_string(start.rivalScore));
    m_Inning->SetText(fmt::format("{}{}", start.inning, start.isTop ? "オモテ" : "ウラ"));
    co_await Seconds(0.3f);
    PopUp();
    co_await Seconds(1.5f);

    constexpr float flight = 0.8f, away = 1000;
    const TweenOptions options{.seconds = flight, .easing = Easing::Linear, .local = true};
    Tween::MoveBy(m_MyIcon.Get()->Owner(), {-away, 0, 0}, options);
    Tween::MoveBy(m_RivalIcon.Get()->Owner(), {away, 0, 0}, options);
    m_VsImage->SetActive(false);
    for (const auto* digits : {&m_MyScore, &m_RivalScore}) {
        for (const auto& digit : *digits) digit->Owner().SetActive(false);
    }
    Tween::Scale(m_ScoreBoardCopy, Vec3(1), options);
    // The target is the Position() of the real board, not a local one, so this tween does not take
    // the options with .local.
    Tween::Move(m_ScoreBoardCopy, PitchingController::I()->Status()->ScoreBoard->Position(),
                {.seconds = flight, .easing = Easing::Linear});
    co_await Seconds(flight);
    SetBackScreen(false);
    // The real board comes on only once the copy has arrived at its place, so that two boards are
    // not seen at once.
    PitchingController::I()->Status()->ScoreBoard->SetActive(true);
    overlay->DelayMethod(1, std::move(callback));  // this routine ends with its node
    SetActiveBlockTouch(false);
    Owner().SetActive(false);
}

}  // namespace game
