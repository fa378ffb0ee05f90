#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "game/Game.h"

namespace game {

/// What glows around the batter of a draw: it hints at the best card.
class GachaBatterAura : public Component {
public:
    /// Brings it, once. The callback may be empty.
    void Init(const std::function<void()>& callback);
    // These do nothing before.
    void ShowEffect();
    void HideEffect();
    void PlayEffect();
    void PauseEffect();

    std::string GetAssetName() const;
    /// "red", "Electric": as the effects that belong to the draw's aura are named.
    static std::string_view GetAuraWord();
    /// A copy of a template of the draw's bundle, below a node. None when there is no such thing.
    static Ref<Node> LoadEffect(const std::string& name, Node& parent);

    bool IsLoaded = false;
    bool IsLoading = false;

private:
    Ref<Node> m_Effect;
};

}  // namespace game
