#pragma once

#include "game/dugout/lineup/SlotPanel.h"

namespace game {

/// The players on the field, and below it the bench on two pages.
class DugoutFieldUI : public SlotPanel {
public:
    void Show() override;
    void RefleshCharaUI() override;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(SlotPanel, m_UnsetFieldMascotButton, m_UnsetBattingMascotButton,
              m_UnsetSubCatcher1Button, m_UnsetSubCatcher2Button, m_BenchPages,
              m_SwitchRotateObject)

private:
    static constexpr float BENCH_TWEEN_DURATION = 0.3f;
    static constexpr float BENCH_TWEEN_MOVE_DISTANCE = 503.2f;

    void ShowBenchPage();
    void BenchMemberMove();
    void FillSlot(const std::string& button);

    Need<Node> m_UnsetFieldMascotButton, m_UnsetBattingMascotButton;  // over empty slots
    Need<Node> m_UnsetSubCatcher1Button, m_UnsetSubCatcher2Button;
    std::vector<Ref<Node>> m_BenchPages;  // 2
    Need<Node> m_SwitchRotateObject;      // the arrow between them
    int m_BenchMemberViewPage = 0;
    bool isMoving = false;
};

}  // namespace game
