/*
 * Plays short clips over the field, each with its sound, and calls back when they are over. The
 * Show() of each cut-in prepares its own look and passes the callback to Cutin::Play(), whose
 * routine waits for the clip.
 */
#include "game/events/panelpitching/hud/Cutin.h"

#include <stdexcept>

#include "game/app/SoundCalls.h"

namespace game::Struckout {

COMPONENT(ControlResultDisplayer)
COMPONENT(PitcherOrderNumUI)
COMPONENT(BoostCutinUI)

void Cutin::Play(std::function<void()> onFinish, const std::string& clip) {
    Owner().SetActive(true);
    StartRoutine(Show(std::move(onFinish), clip));
}

// Both parameters are taken by value, since the routine goes on after its caller has returned.
Routine Cutin::Show(std::function<void()> onFinish, std::string clip) {
    const auto player = Get<ClipPlayer>();
    player->Play(clip);
    co_await player->Ended();
    // Hidden before the callback, so that one which shows this cut-in again isn't undone.
    Owner().SetActive(false);
    if (onFinish) onFinish();
}

void ControlResultDisplayer::Show(ControlGrade grade, std::function<void()> onFinish) {
    if (grade == ControlGrade::CANCELED) throw std::invalid_argument("Gradeの値が不正です。");
    // The grade is the index into both lists, so they must keep the order of ControlGrade.
    const auto place = static_cast<size_t>(grade);
    SoundCalls::PlaySE(std::array{"16", "7", "12"}[place], 1);
    m_Label->SetSprite(std::array{"timing_good", "timing_great", "timing_perfect"}[place]);
    m_Label->SizeToSprite();
    Play(std::move(onFinish));
}

void PitcherOrderNumUI::Show(int orderNum, std::function<void()> onFinish) {
    SoundCalls::PlaySE("2", 1);
    m_OrderNum->SetSprite(fmt::format("num_member_{}", orderNum));
    Play(std::move(onFinish));
}

void BoostCutinUI::Show(std::function<void()> onFinish) {
    SoundCalls::PlaySE("60", 1);
    Play(std::move(onFinish));
}

}  // namespace game::Struckout
