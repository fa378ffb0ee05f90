#pragma once

#include "game/ui/UtilUIDialogBase.h"

namespace game {

/// A dialog at the end of a stage with a score.
class BattingStageResultUI : public UtilUIDialogBase {
public:
    void Show(int nMate, int nMoney, int nSprits, CloseCallback closeCallback);
    void OnClickClose(const Ref<Node>& obj) override;
};

class BattingBossResultUI : public BattingStageResultUI {};
class BattingTargetResultUI : public BattingStageResultUI {};
class BattingComboResultUI : public BattingStageResultUI {};
class BattingMissionResultUI : public BattingStageResultUI {};

}  // namespace game
