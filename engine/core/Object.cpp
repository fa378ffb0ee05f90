/*
 * Gives each object a slot in a growing table and an id, so that a Ref can tell by comparing ids
 * whether its target still lives. A destroyed object's slot is reused under a new id, which old
 * handles don't match.
 */
#include "engine/core/Object.h"

#include <vector>

namespace engine {

namespace {

int s_lastId = 0;

std::vector<uint32_t>& FreeSlots() {
    static auto& slots = *new std::vector<uint32_t>;
    return slots;
}

}  // namespace

// Ready before any code runs, as static objects hold Refs.
constinit ObjectTable::Slot ObjectTable::s_nobody{-1, 0, nullptr};
constinit ObjectTable::Slot* ObjectTable::s_slots = &s_nobody;

uint32_t ObjectTable::TakeSlot() {
    static auto& slots = *new std::vector<Slot>{s_nobody};
    if (!FreeSlots().empty()) {
        const uint32_t slot = FreeSlots().back();
        FreeSlots().pop_back();
        return slot;
    }
    slots.emplace_back();
    // Growing may move the table, so the pointer is set anew.
    s_slots = slots.data();
    return static_cast<uint32_t>(slots.size() - 1);
}

Object::Object() : m_slot(ObjectTable::TakeSlot()), m_id(++s_lastId) {
    ObjectTable::s_slots[m_slot] = {m_id, 0, nullptr};
}

Object::~Object() {
    ObjectTable::s_slots[m_slot] = {};
    FreeSlots().push_back(m_slot);
}

}  // namespace engine
