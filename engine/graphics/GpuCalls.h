#pragma once

#include <cstdint>
#include <cstring>
#include <ranges>
#include <tuple>
#include <type_traits>
#include <vector>

#include "engine/graphics/Gpu.h"

namespace engine {

/// The calls to OpenGL that draw a frame, written down to be made later:
///
///     calls(glUniform1f, place, 0.5f);
///
/// A frame whose calls are those of the last one looks the same, as long as nothing was written to
/// the graphics card in between. Then none is made. An argument is a value, a GpuObject, or for a
/// pointer a list whose elements are kept with the call; they have no gaps between their members.
class GpuCalls {
public:
    template <class... Parameters, class... Arguments>
    void operator()(void (*function)(Parameters...), const Arguments&... arguments) {
        Put(Step([](const uint64_t* at) {
            const auto made = Take<void (*)(Parameters...)>(at);
            std::apply(made, std::tuple<Parameters...>{Take<Parameters, Arguments>(at)...});
            return at;
        }));
        Put(function);
        (Put(Value<Parameters>(arguments)), ...);
    }

    /// Makes a call that only reads, outside of a frame.
    template <class... Parameters, class... Arguments>
    static void Now(void (*function)(Parameters...), const Arguments&... arguments) {
        function(Value<Parameters>(arguments)...);
    }

    void BeginFrame(bool isNew);  // true: it's drawn whatever its calls are
    /// Makes the calls that wait, unless all is as in the last frame up to here. For whoever
    /// changes what he draws from camera to camera.
    void MakeChanged();
    /// False when the frame is the same as the last one.
    bool EndFrame();

private:
    using Step = const uint64_t* (*)(const uint64_t* at);  // makes a call, and finds the next

    template <class Argument>
    static constexpr bool IsList = std::ranges::contiguous_range<Argument>;

    template <class Parameter, class Argument>
    static decltype(auto) Value(const Argument& argument) {
        if constexpr (IsList<Argument>)
            return (argument);
        else if constexpr (std::is_same_v<Argument, GpuObject>)
            return argument.m_name;
        else
            return static_cast<Parameter>(argument);
    }

    template <class T>
    void Put(const T& value) {
        if constexpr (IsList<T>) {
            PutList(std::ranges::data(value),
                    std::ranges::size(value) * sizeof(*std::ranges::data(value)));
        } else {
            static_assert(sizeof(T) <= sizeof(uint64_t));
            uint64_t word = 0;
            std::memcpy(&word, &value, sizeof value);
            m_calls.push_back(word);
        }
    }
    void PutList(const void* data, size_t bytes);

    template <class T, class Argument = T>
    static T Take(const uint64_t*& at) {
        if constexpr (IsList<Argument>) {
            const void* data = at + 1;
            at += 1 + *at;
            return static_cast<T>(data);
        } else {
            T value;
            std::memcpy(&value, at++, sizeof value);
            return value;
        }
    }

    std::vector<uint64_t> m_calls, m_last;  // of this frame and the one before
    size_t m_same = 0;                      // so much of both is known to be equal
    size_t m_made = 0;
    bool m_changed = false;
    int m_writes = 0;  // until the last frame was complete
};

}  // namespace engine
