#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/physics/Contact.h"
#include "game/events/panelpitching/prototype/StruckoutStage.h"

namespace game {

/// A board of nine panels for a ball that flies, with quests. Whoever throws says which panels
/// break, see StruckoutBall.
class StruckoutController : public Component {
public:
    void OnBegin() override;

    void NextQuest();
    /// Shows the text and the rings of the present quest, too.
    void SetQuestDiscriptionCallBack(std::function<void(const std::string&)> callback);
    void SetBallNumCallBack(std::function<void()> callback);
    void SetBallNum() const;
    void LoadStageData(const StruckoutStage* param);
    void PanelStateChange(int index);
    void ChangeObjectAlpha(float alpha, bool isOnlyObstacle);
    void Load();
    void Reload();

    const StruckoutStage& Stage() const { return m_StruckoutStage; }
    int CurrentQuest() const { return m_CurrentQuest; }  // from 1
    const std::array<bool, 9>& PanelState() const { return m_PanelState; }
    const std::vector<Ref<Node>>& Obstacles() const { return m_Obstacle; }

    FIELDS(m_StruckoutStage)

private:
    const StruckoutStage::QuestCondition* Quest() const;
    void ShowQuest();
    void PlaceRings();
    Routine Clear();
    Routine PlayClearEffect();

    StruckoutStage m_StruckoutStage;
    int m_CurrentQuest = 1;
    Ref<Node> m_Struckout;  // the frame
    std::vector<Ref<Node>> m_Panels;
    std::array<bool, 9> m_PanelState{};  // broken
    std::vector<Ref<Node>> m_Obstacle;   // the rings
    Ref<Node> m_ClearEffect;
    bool m_IsCheckClear = true;
    std::function<void()> m_SetBallNumCallback;
    std::function<void(const std::string&)> m_SetQuestDiscriptionCallback;
};

/// The ball that is thrown at the board. What it hits falls apart.
class StruckoutBall : public Component {
public:
    void OnBegin() override { m_Effect->SetActive(false); }
    void OnCollisionEnter(const Contact& contact) override;
    void OnCollisionExit(const Contact& contact) override;

    void Init() { m_Panels.clear(); }
    const std::vector<int>& Panels() const { return m_Panels; }

    /// The first number but 0 that a name like "p_3" or "p_3_back" has; 0: none.
    static int NumberOf(std::string_view materialName);

    FIELDS(m_Effect)

private:
    static int PanelOf(const std::vector<Ref<Renderer>>& parts);
    Routine ShowEffect(Vec3 place);

    std::vector<int> m_Panels;  // that it has hit
    Need<Node> m_Effect;
};

}  // namespace game
