#pragma once

#include "game/ui/UtilUIBase.h"

namespace game::Management {

class DugoutMainScene;

/// The ways on and back from field and bullpen.
class MainButtonUI : public UtilUIBase {
public:
    void Setup(DugoutMainScene& scene) { m_mainScene = &scene; }
    void Show() { Owner().SetActive(true); }
    void Hide() { Owner().SetActive(false); }

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

private:
    Routine Decide();

    Ref<DugoutMainScene> m_mainScene;
};

}  // namespace game::Management
