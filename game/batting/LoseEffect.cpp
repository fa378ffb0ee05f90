/*
 * Shows a lost game in stages. Reset hides the parts and centres the node, ShowEffect drops the
 * title in, and the end of that drop brings up the rest. A press on the close button goes through
 * OnPushedCloseButton to the owner's callback.
 */
#include "game/batting/LoseEffect.h"

#include "engine/motion/Tween.h"
#include "game/app/SoundCalls.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/TouchReceiver.h"

namespace game {

COMPONENT(LoseEffect)
COMPONENT(LoseEffect_2015)

void LoseEffectBase::Reset() {
    // Only x and y go back to 0; the depth is kept.
    Owner().SetLocalPosition({0, 0, Owner().LocalPosition().z});
    m_LoseTitle->SetActive(false);
    m_TobboSpeak->SetActive(false);
    m_CloseButton->SetActive(false);
}

void LoseEffectBase::DoPauseAction(std::function<void()>) {
    ShowEffect();
}

void LoseEffectBase::ShowEffect() {
    constexpr float DropHeight = 500;
    m_LoseTitle->SetActive(true);
    SoundCalls::PlaySE("50", 1);
    Tween::MoveFrom(m_LoseTitle, {.y = m_LoseTitle->Position().y + DropHeight},
                    {.seconds = 2, .local = true, .onComplete = Bind(this, [this] {
                                                      // Shown only now, so that the button can't be
                                                      // pressed before the title has landed.
                                                      m_TobboSpeak->SetActive(true);
                                                      m_CloseButton->SetActive(true);
                                                  })});
}

void LoseEffectBase::OnPushedCloseButton() {
    if (OnCloseButtonPushed) OnCloseButtonPushed();
}

namespace {

/// Works once.
class LoseEffectCloseButton : public TouchReceiver {
public:
    void OnClick(const Press&) override { OnTouch(); }

    void OnTouch() {
        // The first touch gets the old value, false, and goes on; later ones get true and return.
        // Nothing sets it back.
        if (std::exchange(m_IsTouched, true)) return;
        GuiSoundHelper::playSe(GuiSoundHelper::SeId::BUTTON_CLOSE);
        if (const auto effect = LoseEffectObj->Get<LoseEffect>()) effect->OnPushedCloseButton();
    }

    FIELDS(LoseEffectObj)

private:
    Need<Node> LoseEffectObj;
    bool m_IsTouched = false;
};
COMPONENT(LoseEffectCloseButton)

}  // namespace

}  // namespace game
