#pragma once

#include <functional>
#include <vector>

#include "engine/effects/ParticleSystem.h"
#include "game/events/slugger/YakyuBanData.h"
#include "game/play/ball/ColliderEventReceiver.h"

namespace game {

namespace YakyuBan {

/// Panels are TARGETs; the others are zones of the stadium.
ENUM(TargetType, NONE = 0, TARGET, HOMERUN_FOUL, IN_FIELD, OTHER)

}  // namespace YakyuBan

/// What a hit ball can touch: a panel, or a zone of the field. It tells of each touch; who listens
/// decides which one counts.
class YakyuBan_Target : public Component {
public:
    static constexpr int NO_ID = 99;
    using TargetType = YakyuBan::TargetType;
    using Action = std::function<void()>;
    using BallHitCallback =
        std::function<void(EBATTING_RESULT result, YakyuBan_Target& target, Node& ball)>;

    void OnBegin() override { Initialize(); }

    virtual void Initialize() {}
    /// Grows or shrinks to that size. Zones don't, nor do they call back.
    virtual void SetTargetScale(float size, Action callback);
    virtual void Setup(int nId, EBATTING_RESULT) { m_nId = nId; }
    virtual void HitEvent() {}
    virtual void BallHit(Node& ball, Vec3 point);

    void SetBallHitCallback(BallHitCallback callback) { m_BallHitCallback = std::move(callback); }
    void SetTargetScale_Fast(float size);
    void SetTargetScale_debug(float size, const Action& callback);  // at once, for developers
    void SetLookTarget(const Node& home);                           // its back to that
    void PlayChangeAnimation(float seconds);
    void OnBallHit(Node& object, Vec3 point);

    int Id() const { return m_nId; }
    EBATTING_RESULT Result() const { return m_eBattingResult; }
    TargetType Type() const { return m_eType; }
    /// A panel that still stands.
    bool IsStanding() const { return m_eType == TargetType::TARGET && !m_bHit; }
    /// As large as the last animated change has made it; 0 before one has ended.
    float fScale() const { return m_fScale; }

    FIELDS(m_nId, m_eType, m_eBattingResult, m_hitIta, m_ChangeEffect)

    bool m_bHit = false;  // broken, or out of play

protected:
    void Listen(const std::vector<Ref<ColliderEventReceiver>>& receivers);
    const BallHitCallback& Callback() const { return m_BallHitCallback; }

    int m_nId = NO_ID;
    TargetType m_eType = TargetType::TARGET;
    EBATTING_RESULT m_eBattingResult = EBATTING_RESULT::UNDECIDED;

private:
    Routine ShowChange(float seconds);
    void NoteOverlap(const Node& object) const;

    Ref<Node> m_hitIta;                  // the plate that is hit
    Ref<ParticleSystem> m_ChangeEffect;  // while the panel becomes another kind
    BallHitCallback m_BallHitCallback;
    float m_fScale = 0;
};

/// A panel that breaks when it is hit.
class YakyuBan_HitPanel : public YakyuBan_Target {
public:
    void Initialize() override;
    void Setup(int nId, EBATTING_RESULT eResult) override;
    void HitEvent() override;

    void SetMeshRenderer(EBATTING_RESULT result);  // the look of that hit
    void SetSpecialPanel() { Dress("special_ita"); }

    FIELDS_OF(YakyuBan_Target, m_DefaultPanel, m_BreakPanel, m_Legs)

private:
    void Dress(const char* material);
    void TearPicture();
    Routine Fall();

    Need<Node> m_DefaultPanel;
    Need<Node> m_BreakPanel;  // its pieces: two rows of three, from the lower left one on
    Need<Node> m_Legs;
};

/// A panel on which the batter is out, unless it was made a hit panel.
class YakyuBan_OutPanel : public YakyuBan_Target {
public:
    void Initialize() override;
    void BallHit(Node& ball, Vec3 point) override;

    void ForgetTouch() { m_IsTouched = false; }
    void ResetPanel();
    void ChangeTarget_OutToHit();

    FIELDS_OF(YakyuBan_Target, m_OutPanel, m_HitPanelInstance, m_lstOutCollider)

private:
    Need<Node> m_OutPanel;
    Need<Node> m_HitPanelInstance;  // template of what it can become
    std::vector<Ref<ColliderEventReceiver>> m_lstOutCollider;
    Ref<YakyuBan_HitPanel> m_HitPanel;  // what it has become, or none
    bool m_IsTouched = false;           // during this pitch
};

/// A zone of the field: its type and result are set in the scene.
class YakyuBan_TrigerPanel : public YakyuBan_Target {
public:
    void Initialize() override { Listen(m_lstObjTarget); }

    FIELDS_OF(YakyuBan_Target, m_lstObjTarget)

private:
    std::vector<Ref<ColliderEventReceiver>> m_lstObjTarget;
};

}  // namespace game
