#pragma once

#include <functional>

#include "game/Game.h"

namespace game {

/// Where the stadium of a draw stands. It comes from the bundle, by the kind of draw.
class GachaStadium : public Component {
public:
    void OnDestroy() override;

    /// Once. The callback may be empty.
    void Init(const std::function<void()>& callback);
    void InitStadium(const Ref<Node>& stadium, const std::function<void()>& callback);

    bool IsLoadedStadium = false;
    bool IsLoadingStadium = false;

private:
    Ref<Node> m_Stadium;
};

}  // namespace game
