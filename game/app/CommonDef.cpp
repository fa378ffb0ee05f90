/*
 * Leads a runner round the bases, from home over first, second and third back to home.
 */
#include "game/app/CommonDef.h"

#include "game/app/Debug.h"

namespace game::CommonDef {

Base GetNextBase(Base base) {
    switch (base) {
        case Base::HomeBase:
            return Base::FirstBase;
        case Base::FirstBase:
            return Base::SecondBase;
        case Base::SecondBase:
            return Base::ThirdBase;
        case Base::ThirdBase:
            return Base::HomeBase;
        case Base::NoBase:
            // He is put on home, not on first; the next call then takes him to first.
            Debug::LogError(
                "ランナーとして配置されていない選手なので、まずはHomeBaseに配置してください");
            return Base::HomeBase;
    }
    // Reached only by a value outside the enum.
    return Base::NoBase;
}

}  // namespace game::CommonDef
