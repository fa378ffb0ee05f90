/*
 * Copies stored looks onto sprites and labels, and switches a button between two sprites. It keeps
 * no state of its own.
 */
#include "game/ui/UIExtension.h"

#include "engine/core/SceneFile.h"

namespace game {

DATA_ASSET(UISpriteParameter)
DATA_ASSET(UILabelParameter)

void UIExtension::ToggleButtonImage(toolkit::Button& button, const std::string& onName,
                                    const std::string& offName, bool isOn) {
    // Sets the normal sprite and no other, and doesn't remember isOn: the caller keeps the state.
    button.SetNormalSprite(isOn ? onName : offName);
}

void UIExtension::SetUp(toolkit::SpriteView& sprite, const UISpriteParameter& parameter) {
    sprite.SetAtlas(parameter.m_Atlas);
    sprite.SetSprite(parameter.m_SpriteName);
    sprite.SetDepth(parameter.m_Depth);
    // Width goes first here, though the asset lists height first; both are ints, so a swap would
    // compile.
    sprite.SetSize(parameter.m_Width, parameter.m_Height);
    sprite.SetColour(parameter.m_Color);
}

void UIExtension::SetUp(toolkit::Label& label, const UILabelParameter& parameter) {
    label.SetColour(parameter.m_Color);
    label.SetFontSize(parameter.m_Size);
    label.SetGradient(parameter.m_IsGradient, parameter.m_GradientTop, parameter.m_GradientBottom);
}

}  // namespace game
