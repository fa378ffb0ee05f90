#include "engine/core/Object.h"

namespace engine {

Object::Object() : m_id(++ObjectTable::s_lastId) {
    if (ObjectTable::s_free.empty()) {
        m_slot = static_cast<uint32_t>(ObjectTable::s_slots.size());
        ObjectTable::s_slots.emplace_back();
    } else {
        m_slot = ObjectTable::s_free.back();
        ObjectTable::s_free.pop_back();
    }
    ObjectTable::s_slots[m_slot] = {m_id, 0, nullptr};
}

Object::~Object() {
    ObjectTable::s_slots[m_slot] = {};
    ObjectTable::s_free.push_back(m_slot);
}

}  // namespace engine
