/*
 * Asks a font again for the characters of the registered texts whenever it is rebuilt. Init picks
 * the font and starts listening, CallBack ignores other fonts, and UpdateText makes the requests.
 */
#include "game/resources/FontManager.h"

#include "engine/text/Text3D.h"
#include "game/app/Debug.h"

namespace game {

COMPONENT(FontManager)

void FontManager::Initialize() {
    Owner().SetStatic(true);
}

void FontManager::Init() {
    if (const auto text = Get<Text3D>()) m_Font = text->font ? text->font : Font::Default();
    // A second Init may change the font but must not add a second listener.
    if (m_listener != 0) return;
    m_listener = Font::ListenForRebuilds(Bind(this, [this](Font& font) { CallBack(font); }));
}

void FontManager::OnDestory() {
    // The exchange zeroes the handle, so a repeated call does nothing and Init can listen anew.
    if (m_listener != 0) Font::StopListening(std::exchange(m_listener, 0));
}

void FontManager::CallBack(const Font& font) {
    if (&font != m_Font.Get()) return;
    for (const auto& target : m_TargetList) UpdateText(target);
}

void FontManager::UpdateText(const Ref<Node>& obj) {
    if (!obj) {
        Debug::Log("gameObject is null. FontManager's gameobject may have been destroyed.");
        return;
    }
    for (const auto& text : obj->GetAllBelow<Text3D>(Include::Inactive)) {
        if (!text->font) continue;
        const auto pixels = static_cast<float>(text->fontSize);
        text->font->Request(text->text, pixels, text->bold, Haste::Spread);
    }
}

}  // namespace game
