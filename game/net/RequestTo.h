#pragma once

#include <algorithm>
#include <type_traits>
#include <utility>

#include "game/net/DBRequest.h"

namespace game {

/// A text as a template argument.
template <size_t SIZE>
struct Letters {
    constexpr Letters(const char (&letters)[SIZE]) { std::copy_n(letters, SIZE, text); }
    char text[SIZE];
};

/// An argument of a request: its type here, its name there. Enumerations travel as numbers.
template <class T, Letters NAME>
struct Arg {
    using Type = T;

    static DBRequest::Args::value_type Of(T value) {
        if constexpr (std::is_enum_v<T>) {
            return {NAME.text, static_cast<int>(value)};
        } else {
            return {NAME.text, std::move(value)};
        }
    }
};

/// The base of requests that share nothing, not even the id.
template <int ID, class Base = DBRequest>
class RequestWith : public Base {
protected:
    RequestWith() : Base(ID) {}
};

/// A request in a line, with its path and its arguments. `Base` is what the requests of its area
/// share, and has the id:
///
///     using DBRequestDetail = RequestTo<ParkRequest, "/ajax/guild2/detail", Arg<int, "gi">>;
///     using DBRequestVote = RequestTo<RequestWith<15>, "/ajax/vote", Arg<int, "team">>;
///
/// `Ask`, in game/ui, sends them.
template <class Base, Letters PATH, class... Arguments>
class RequestTo : public Base {
public:
    static constexpr const char* REQUEST_URL = PATH.text;

    void run(typename Arguments::Type... values, typename Base::Reply onReply,
             DBRequest::ErrorCallback onError) {
        Base::run(REQUEST_URL, {Arguments::Of(std::move(values))...}, std::move(onReply),
                  std::move(onError));
    }
};

}  // namespace game
