/*
 * Runs a motion in turns of moving and resting. Begin saves the object's place and size, update
 * calls Move until it returns false, and load then puts the object back exactly, whatever the last
 * step left. After that it rests for m_loopInterval and moves again, or stays idle without a loop.
 */
#include "game/ui/effects/Mover.h"

namespace game::Mover {

void Base::save(const Node& obj) {
    m_init = true;
    m_baseLocalPos = obj.LocalPosition();
    m_baseLocalScl = obj.LocalScale();
}

void Base::load(Node& obj) const {
    if (!m_init) return;
    obj.SetLocalPosition(m_baseLocalPos);
    obj.SetLocalScale(m_baseLocalScl);
}

void Looping::Begin(Node& obj, bool loop, float loopInterval) {
    // This becomes the place and size to return to, so stop a running motion before starting it
    // anew.
    save(obj);
    m_gameObject = &obj;
    m_loop = loop;
    m_loopInterval = loopInterval;
    m_seq = Moving;
    m_time = 0;
    m_update = true;
}

void Looping::update() {
    if (!m_update || !m_gameObject) return;
    if (m_seq == Moving) {
        if (Move(*m_gameObject)) return;
        load(*m_gameObject);
        m_seq = Resting;
        m_time = 0;
    } else if (m_loop) {
        m_time += Time::Delta();
        if (m_time < m_loopInterval) return;
        m_seq = Moving;
        m_time = 0;
    }
}

void Looping::stop() {
    m_loop = false;
    // Resting without a loop keeps update idle, so resume() alone won't restart the motion.
    m_seq = Resting;
    m_time = 0;
    if (m_gameObject) load(*m_gameObject);
}

void Spring::start(Node& obj, bool loop, float loopInterval) {
    m_yVel = m_yBaseVel;
    Begin(obj, loop, loopInterval);
}

bool Spring::Move(Node& obj) {
    obj.SetPosition(obj.Position() + Vec3(0, m_yVel, 0));
    // From 1, losing 0.1 a call, the hop is 5.5 high after ten calls and down again after about
    // 21.
    m_yVel += m_yAcl;
    if (obj.LocalPosition().y > m_baseLocalPos.y) return true;
    m_yVel = m_yBaseVel;
    return false;
}

void Wow::start(Node& obj, float speed, float scaleRange, bool loop, float loopInterval) {
    m_angle = 0;
    m_speed = speed;
    m_scaleRange = scaleRange;
    Begin(obj, loop, loopInterval);
}

bool Wow::Move(Node& obj) {
    m_angle += m_speed * Time::Delta();
    if (m_angle >= 180) {
        m_angle = 0;
        return false;
    }
    obj.SetLocalScale(m_baseLocalScl + std::sin(glm::radians(m_angle)) * m_scaleRange);
    return true;
}

}  // namespace game::Mover
