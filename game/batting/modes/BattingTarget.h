#pragma once

#include <functional>

#include "engine/graphics/Texture.h"
#include "game/Game.h"

namespace game {

/// A target in the outfield. It comes up for a pitch, and waits below the ground. Its clips end in
/// "TargetIn", "TargetOut" and "TargetHit". A TargetField leads balls to it.
class BattingTarget : public Component {
public:
    using BallHitCallback = std::function<void(BattingTarget& target, Node& ball, Vec3 point)>;

    void OnWake() override;
    void OnBegin() override;
    void OnDestroy() override;

    void SetEventWorld(bool isEventWorld);  // if it has a face for that
    virtual void SetColor(bool bSpecial);
    void SetBallHitCallback(BallHitCallback callback) { m_BallHitCallback = std::move(callback); }
    bool IsEnable() const { return m_bEnable; }  // it is up
    Vec3 GetDefaultPos() const;

    void StartInAnimation();
    void StartOutAnimation();
    virtual void StartHitAnimation();

    FIELDS(m_objTarget, m_objGenteiTarget, m_NormalTexture)

protected:
    Need<Node> m_objTarget;
    Ref<Node> m_objGenteiTarget;  // shown in event worlds
    Ref<Texture> m_NormalTexture;
    bool m_bEnable = false;

private:
    void OnBallHit(Node& ball, Vec3 point);
    void Leave(const char* clip);
    void Play(const char* ending);

    BallHitCallback m_BallHitCallback;
    Vec3 m_vDefaultPos{0};
};

}  // namespace game
