#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Argument.h"
#include "engine/core/Asset.h"
#include "engine/core/Fields.h"
#include "engine/motion/Easing.h"
#include "engine/motion/NodeProperty.h"

namespace engine {

/// Motion in a file, for a node and those below it:
///
///     <Clip>
///         <tracks>
///             <item node="Frame" value="position.x" keys="0 1000; 0.4 0 CubicOut"/>
///             <item node="Frame/Title" value="colour.a" keys="0.2 0; 0.4 1"/>
///         </tracks>
///         <events><item time="0.4" call="OnShown"/></events>
///     </Clip>
///
/// A key is a time in seconds and a value: numbers, a #colour, true, false or a text. The word
/// behind it tells how the value gets there from the key before: an Easing, Smooth (a soft line
/// through all keys) or Step. A track, or the whole clip, can set it for all of its keys with
/// `way`; it is Linear otherwise.
class Clip : public Asset {
public:
    struct Key {
        float time = 0;
        Vec4 value{0};
        Vec4 slope{0};  // for Smooth
        std::string text;
        int way = 0;  // an Easing, or one of the two below
    };
    static constexpr int Smooth = -1;
    static constexpr int Step = -2;

    struct Track {
        FIELDS(node, value, way, keys)

        std::string node;   // path below the player's node, or a name at any depth; empty: itself
        std::string value;  // see NodeProperty
        std::string way;
        std::vector<std::string> keys;

        std::vector<Key> parsed;

        Vec4 At(float time) const;
        bool HasText() const { return !parsed.empty() && !parsed.front().text.empty(); }
        const std::string& TextAt(float time) const;
    };

    /// Calls a method by name on the components of the player's own node.
    struct Event {
        FIELDS(time, call, argument)

        float time = 0;
        std::string call;
        Argument argument;
    };

    FIELDS(length, loops, way, tracks, events)

    float Length() const { return length; }
    bool Loops() const { return loops; }
    const std::vector<Track>& Tracks() const { return tracks; }
    const std::vector<Event>& Events() const { return events; }  // in order of time

    /// Parses the keys; throws std::runtime_error for the first that makes no sense.
    void OnRead();

private:
    float length = 0;  // in seconds; left out: up to the last key or event
    bool loops = false;
    std::string way = "Linear";
    std::vector<Track> tracks;
    std::vector<Event> events;
};

}  // namespace engine
