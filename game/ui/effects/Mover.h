#pragma once

#include "game/Game.h"

/// Motions that their owner moves on by calling update() once a frame.
namespace game::Mover {

class Base {
public:
    virtual ~Base() = default;
    virtual void update() {}

    void resume() { m_update = true; }
    void pause() { m_update = false; }
    /// Remembers where the object is and how large; `load` puts it back.
    void save(const Node& obj);
    void load(Node& obj) const;

protected:
    bool m_init = false;
    Vec3 m_baseLocalPos{0};
    Vec3 m_baseLocalScl{1};
    bool m_update = false;
};

/// What Spring and Wow have in common: they move, rest, and move again if they loop.
class Looping : public Base {
public:
    void update() override;
    void stop();

protected:
    void Begin(Node& obj, bool loop, float loopInterval);
    /// One frame of the motion; false at its end.
    virtual bool Move(Node& obj) = 0;

private:
    enum { Moving = 1, Resting = 2 };

    Ref<Node> m_gameObject;
    bool m_loop = false;
    float m_loopInterval = 0;  // seconds of rest
    int m_seq = Moving;
    float m_time = 0;
};

/// Hops. Counted in calls, not in seconds.
class Spring : public Looping {
public:
    void start(Node& obj, bool loop, float loopInterval);

protected:
    bool Move(Node& obj) override;

private:
    // World units a call
    float m_yBaseVel = 1;
    float m_yVel = 1;
    float m_yAcl = -0.1f;
};

/// Grows and shrinks once, in half a turn of `speed` degrees a second.
class Wow : public Looping {
public:
    void start(Node& obj, float speed, float scaleRange, bool loop, float loopInterval);

protected:
    bool Move(Node& obj) override;

private:
    float m_speed = 0;
    float m_angle = 0;
    float m_scaleRange = 0;
};

}  // namespace game::Mover
