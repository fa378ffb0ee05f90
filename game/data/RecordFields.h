#pragma once

#include "game/Game.h"

namespace game {

/// The fields that a stored text of the record holds.
template <class T>
const FieldTable& RecordFields() {
    static_assert(HasFields<T>, "this record needs a FIELDS line");
    return FieldsOf<T>();
}

}  // namespace game
