#pragma once

#include "game/ui/UtilUIBase.h"

namespace game {

class BattingBoss2016SceneBase;

/// The bottom of the stages with a score: the way back, and the pause.
class BattingStageFooterUI : public UtilUIBase {
public:
    void Setup(BattingBoss2016SceneBase& scene);

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

private:
    Ref<BattingBoss2016SceneBase> m_Scene;
};

class BattingBossFooterUI : public BattingStageFooterUI {};
class BattingTargetFooterUI : public BattingStageFooterUI {};
class BattingComboFooterUI : public BattingStageFooterUI {};
class BattingMissionFooterUI : public BattingStageFooterUI {};

}  // namespace game
