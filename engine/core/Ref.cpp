/*
 * Throws the error for an absent reference, carrying the type's name and the address of the Ref
 * that was used.
 */
#include "engine/core/Ref.h"

#include <fmt/format.h>

namespace engine {

AbsentReference::AbsentReference(std::string_view type, const void* reference)
    : std::runtime_error(fmt::format("a reference to a {} is absent", type)),
      m_reference(reference) {}

void AnyRef::ThrowAbsent(std::string_view (*type)()) const {
    throw AbsentReference(type(), this);
}

}  // namespace engine
