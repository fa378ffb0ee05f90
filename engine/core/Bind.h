#pragma once

#include <functional>
#include <type_traits>
#include <utility>

#include "engine/core/Ref.h"

namespace engine {

/// A callback that does nothing once its owner is gone: for server replies, ends of tweens, answers
/// of dialogs.
///     request->onReply = Bind(this, [this](const std::string& reply) { Show(reply); });
///     request->onReply = Bind(this, &RankingScreen::Show);
template <class Owner, class Call>
auto Bind(Owner* owner, Call call) {
    return [owner = Ref<Owner>(owner), call = std::move(call)](auto&&... args) {
        if (!owner) return;
        if constexpr (std::is_member_function_pointer_v<Call>) {
            std::invoke(call, *owner, std::forward<decltype(args)>(args)...);
        } else {
            std::invoke(call, std::forward<decltype(args)>(args)...);
        }
    };
}

}  // namespace engine
