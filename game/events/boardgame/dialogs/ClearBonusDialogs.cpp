/*
 * Runs the bonus reel to a prize fixed beforehand and shows what was won. Show loads the picture
 * and opens the dialog, then Spin turns the reel and closes it, and that closing answers the
 * caller.
 */
#include "game/events/boardgame/dialogs/ClearBonusDialogs.h"

#include <algorithm>
#include <cmath>

#include "game/app/App.h"
#include "game/app/FrameSteps.h"
#include "game/resources/TextureManager.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::ClearBonusSlotDialog)
COMPONENT(SugorokuGame::ClearBonusSlotResultDialog)

}  // namespace game

namespace game::SugorokuGame {

namespace {

constexpr float LastStart = 0.9f;  // beyond it the picture begins anew

}  // namespace

Answer<int> ClearBonusSlotDialog::Show(int reelId) {
    ShowTexture(m_RouletteBG, "slot");
    const int last = static_cast<int>(ROULETTE_POSITION.size()) - 1;
    // The id counts from 0 and is held within the table: 2 gives 0.5, -1 gives 0 and 9 gives 0.75.
    const float prize = ROULETTE_POSITION[std::clamp(reelId, 0, last)];
    const Answer<int> stopped;
    SetCloseCallback(stopped);
    const auto open = [this, prize] {
        ShowReel(0);
        PlayInAnimation([this, prize] { StartRoutine(Spin(prize)); });
    };
    App::Texture()->load(m_Roulette, SugorokuGameData::Top().result.GetSlotImageUrl(),
                         Bind(this, open));
    return stopped;
}

void ClearBonusSlotDialog::ShowReel(float bottom) {
    m_Roulette->SetUv({0, bottom > LastStart ? 0 : bottom, 1, 1});
}

Routine ClearBonusSlotDialog::Spin(float prize) {
    constexpr float fastest = 3;    // pictures a second
    constexpr float faster = 0.2f;  // each thirtieth of a second
    float speed = 0;
    for (float time = 0; time < 2; time += Time::Delta()) {
        // From rest it takes 15 steps of 0.2, half a second, to reach the top speed of 3.
        speed = std::min(speed + faster * static_cast<float>(FrameSteps()), fastest);
        ShowReel(m_Roulette->Uv().y + speed * Time::Delta());
        co_await NextFrame();
    }
    // Three whole turns, then the prize: for 0.5 the way is 3.5, and dropping the whole turns
    // leaves 0.5. The time is half the way, 1.75 seconds here, so the slowing starts at the same
    // speed for each prize.
    const float end = prize + 3;
    const auto show = [this](float turned) { ShowReel(turned - std::floor(turned)); };
    const auto slowDown =
        Tween::Value(*this, 0, end, show, {.seconds = end / 2, .easing = Easing::QuadOut});
    co_await slowDown;
    co_await Seconds(1);
    PlayOutAnimation(nullptr);
}

Answer<int> ClearBonusSlotResultDialog::Show(const Incentive& incentive) {
    m_ItemName->SetText(incentive.name);
    ShowRowPicture(m_Item, incentive.GetThumbnailUrl());
    return Open();
}

}  // namespace game::SugorokuGame
