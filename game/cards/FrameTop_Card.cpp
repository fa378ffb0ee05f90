/*
 * Turns a thumbnail over by narrowing one side to nothing and then widening the other. init has to
 * come before doOpen, because it records the full sizes that the turn works towards. doOpen shows
 * the back and asks for the picture; as long as m_loading is set, onUpdate takes no steps.
 */
#include "game/cards/FrameTop_Card.h"

#include "game/app/App.h"
#include "game/app/FrameSteps.h"
#include "game/cards/Card_Util.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(FrameTop_Card)

void FrameTop_Card::init() {
    // Read once only: a later init could find a side narrowed in mid-turn and take that for its
    // full size.
    if (!m_init) {
        m_backBaseScale = m_back->Owner().LocalScale();
        m_imageBaseScale = m_image->Owner().LocalScale();
        m_init = true;
    }
    m_state = State::NONE;
}

void FrameTop_Card::doOpen(float, const std::string& url, std::function<void()> callback) {
    m_callback = std::move(callback);
    m_back->Owner().SetLocalScale(Vec3(m_backBaseScale, 1));
    m_back->Owner().SetActive(true);
    m_image->Owner().SetLocalScale(Vec3(0));
    m_image->Owner().SetActive(false);
    m_state = State::OPEN;

    m_loading = true;
    const auto& textures = App::Texture();
    if (!textures) return;
    // The player before may arrive after this one was asked for.
    const auto isWanted = [card = Ref(this), request = ++m_request] {
        return card && card->m_request == request;
    };
    const auto show = [this, isWanted](const Ref<Texture>& texture) {
        if (isWanted())
            callbackOnRequestDone(texture);
        else
            Card_Util::DestroyServerTexture(texture);
    };
    textures->loadSimple(url, show, {}, isWanted);
}

void FrameTop_Card::callbackOnRequestDone(const Ref<Texture>& loadedTexture) {
    if (loadedTexture) {
        Card_Util::DestroyServerTexture(m_image->GetTexture());
        m_image->SetTexture(loadedTexture);
    }
    ServerTexture::callbackOnRequestDone(loadedTexture);
}

void FrameTop_Card::doClose(float) {
    m_state = State::CLOSE;
}

void FrameTop_Card::onUpdate() {
    // A long frame takes several steps. m_loading is tested before each, as the callback in
    // TakeStep may call doOpen again.
    for (int step = FrameSteps(); step > 0 && !m_loading; --step) TakeStep();
}

void FrameTop_Card::TakeStep() {
    if (m_state == State::OPEN) {
        if (!Turn(*m_back, *m_image, m_imageBaseScale)) return;
        m_state = State::IDLE;
        // The state is set first and the callback copied, so that a doOpen from within it can
        // replace both.
        if (const auto callback = m_callback) callback();
    } else if (m_state == State::CLOSE) {
        if (Turn(*m_image, *m_back, Vec3(m_backBaseScale, 1))) m_state = State::NONE;
    }
}

bool FrameTop_Card::Turn(Widget& from, Widget& to, Vec3 fullScale) const {
    Vec3 scale = from.Owner().LocalScale();
    // From width 1 at speed 0.3 the first side goes 0.7, 0.4, 0.1, 0. The other starts in that
    // fourth step with 0.3 and is full in the seventh.
    scale.x = std::max(scale.x - m_peraSpeed, 0.0f);
    from.Owner().SetLocalScale(scale);
    if (scale.x > 0) return false;
    from.Owner().SetActive(false);
    to.Owner().SetActive(true);
    const float width = std::min(to.Owner().LocalScale().x + m_peraSpeed, fullScale.x);
    to.Owner().SetLocalScale({width, fullScale.y, fullScale.z});
    return width >= fullScale.x;
}

}  // namespace game
