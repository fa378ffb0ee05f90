#pragma once

#include <cstdint>

namespace engine {

/// Anything that a Ref can point to: a node, a component, an asset.
class Object {
public:
    Object();
    virtual ~Object();
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    /// Never 0 and never used again, not even after the object is gone.
    int Id() const { return m_id; }

private:
    friend class ObjectTable;

    uint32_t m_slot;
    int m_id;
};

/// Who is alive, and how many Refs look at it. Refs ask it instead of the object, which may be
/// gone.
class ObjectTable {
public:
    struct Handle {
        uint32_t slot = 0;
        int id = 0;
    };

    static Handle HandleOf(const Object& object) { return {object.m_slot, object.m_id}; }
    static bool Alive(Handle handle) { return s_slots[handle.slot].id == handle.id; }
    static int Uses(const Object& object) { return s_slots[object.m_slot].uses; }

    static void AddUse(Handle handle) { s_slots[handle.slot].uses += Alive(handle); }
    static void DropUse(Handle handle) { s_slots[handle.slot].uses -= Alive(handle); }

    /// While a tree is copied: the copy that stands for an original.
    static Object* Twin(const Object& original) { return s_slots[original.m_slot].twin; }
    static void SetTwin(const Object& original, Object* copy) {
        s_slots[original.m_slot].twin = copy;
    }

private:
    friend class Object;

    struct Slot {
        int id;
        int uses;
        Object* twin;
    };

    // Slot 0 belongs to nobody. Never freed: static Refs ask it until the very end.
    static Slot s_nobody;
    static Slot* s_slots;

    static uint32_t TakeSlot();
};

}  // namespace engine
