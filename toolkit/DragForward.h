#pragma once

#include "engine/core/Component.h"
#include "engine/core/Fields.h"
#include "toolkit/ScrollView.h"

namespace toolkit {

/// On a touch box: says which scroll view drags move, in place of the ones around it. Without a
/// target, or switched off, they move none.
class DragForward : public Component {
public:
    Ref<ScrollView> target;

    FIELDS(target)
};

}  // namespace toolkit
