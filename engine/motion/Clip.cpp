/*
 * Parses the keys of a clip's tracks and finds a track's value at a given time. OnRead turns the
 * texts into keys, sorts them by time and only then sets the slopes, which depend on the
 * neighbours. Track::At and TextAt rely on that order and on at least one key in a track. They
 * don't wrap the time, even in a clip that loops: past the last key its value holds.
 */
#include "engine/motion/Clip.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/core/SceneFile.h"
#include "engine/core/Text.h"
#include "engine/graphics/Screen.h"
#include "engine/motion/Curve.h"

namespace engine {

namespace {

// Cuts the next word off `text` and leaves the rest there. The word is a view into the caller's
// string, and is empty when only blanks were left.
std::string_view TakeWord(std::string_view& text) {
    text = Trim(text);
    const std::string_view word = text.substr(0, text.find_first_of(" \t\n"));
    text.remove_prefix(word.size());
    return word;
}

// Answers false instead of throwing, so that ParseKey can show the whole key in its error.
bool ReadWay(std::string_view word, int& way) {
    Easing easing{};
    if (word == "Smooth")
        way = Clip::Smooth;
    else if (word == "Step")
        way = Clip::Step;
    else if (FromText(word, easing))
        way = static_cast<int>(easing);
    else
        return false;
    return true;
}

int ParseWay(std::string_view word) {
    int way = 0;
    if (!ReadWay(word, way)) {
        throw std::runtime_error(fmt::format("\"{}\" is no Easing, Smooth or Step", word));
    }
    return way;
}

/// One number, colour or truth of a key's value. How many numbers it gave; 0: it is something else.
int ReadPart(std::string_view word, float* numbers, int room) {
    float number;
    bool truth;
    Colour colour;
    if (room >= 1 && ReadValue(TypeOf<float>(), &number, word)) {
        *numbers = number;
        return 1;
    }
    if (room >= 1 && ReadValue(TypeOf<bool>(), &truth, word)) {
        *numbers = truth;
        return 1;
    }
    // A colour fills all four places, so it fits only where no number came before it.
    if (room >= 4 && word.starts_with('#') && ReadValue(TypeOf<Colour>(), &colour, word)) {
        std::copy_n(&colour.r, 4, numbers);
        return 4;
    }
    return 0;
}

Clip::Key ParseKey(std::string_view text, int way) {
    Clip::Key key;
    key.way = way;
    std::string_view rest = text;
    bool sound = ReadValue(TypeOf<float>(), &key.time, TakeWord(rest)) && !Trim(rest).empty();
    const std::string_view value = Trim(rest);
    int count = 0;
    while (sound && !Trim(rest).empty()) {
        const std::string_view word = TakeWord(rest);
        // After four numbers there is no room, so a fifth is tried as a way and refused. The min
        // keeps the pointer inside the value even then.
        const int read = ReadPart(word, &key.value[std::min(count, 3)], 4 - count);
        count += read;
        if (read > 0) continue;
        // The first word decides: "0.5 Smooth" is the text Smooth and not a way, while "0.5 3
        // balls" is an error, since a number came first.
        if (count == 0) {  // a text, blanks included
            key.text = value;
            return key;
        }
        sound = ReadWay(word, key.way) && Trim(rest).empty();
    }
    if (!sound) throw std::runtime_error(fmt::format("\"{}\" isn't a key", Trim(text)));
    return key;
}

/// Slopes for a soft line through the keys that goes beyond none of them.
void SmoothOut(std::vector<Clip::Key>& keys, bool loops) {
    const size_t count = keys.size();
    if (count < 2) return;
    const auto slope = [&](size_t from, int i) {
        const float span = keys[from + 1].time - keys[from].time;
        return span > 0 ? (keys[from + 1].value[i] - keys[from].value[i]) / span : 0;
    };
    for (int i = 0; i < 4; ++i) {
        // Where a loop ends on the value it began with, both end keys get the same slope, from the
        // last stretch and the first, so the seam shows no kink. Other ends stay flat.
        const bool closed = loops && keys.front().value[i] == keys.back().value[i];
        for (size_t k = 0; k < count; ++k) {
            const bool end = k == 0 || k == count - 1;
            if (end && !closed) continue;
            const float before = slope(end ? count - 2 : k - 1, i);
            const float after = slope(end ? 0 : k, i);
            if (before * after <= 0) continue;  // a turning point is flat
            // The limit keeps the curve from overshooting beside a gentle stretch: with slopes of
            // 1 before and 8 after, the mean of 4.5 is cut to 3.
            const float steepest = 3 * std::min(std::abs(before), std::abs(after));
            keys[k].slope[i] = std::clamp((before + after) / 2, -steepest, steepest);
        }
    }
}

/// What waits beside a layout waits beside the screen, also beside a wider one.
Vec4 Outside(Vec4 place) {
    // The shift goes outward on the side where the place is: if UnitsBeside() is 100, an x of
    // -LayoutWidth moves 200 further left.
    const float more = std::abs(place.x) < Screen::LayoutWidth ? 0 : 2 * Screen::UnitsBeside();
    return place + Vec4(std::copysign(more, place.x), 0, 0, 0);
}

}  // namespace

Vec4 Clip::Track::At(float time) const {
    // Only these two have an x in the first number; a track of "position.y" keeps its y there,
    // which must not shift.
    const bool isPlace = value == "position" || value == "position.x";
    const auto valueOf = [isPlace](const Key& key) {
        return isPlace ? Outside(key.value) : key.value;
    };
    // Finds the first key after `time`. Of several keys at the same time the last one counts,
    // which allows a jump, and `span` below is above 0.
    const auto next = std::ranges::upper_bound(parsed, time, {}, &Key::time);
    if (next == parsed.begin()) return valueOf(parsed.front());
    if (next == parsed.end()) return valueOf(parsed.back());
    const Key& a = *(next - 1);
    const Key& b = *next;
    const Vec4 from = valueOf(a), to = valueOf(b);
    if (b.way == Step) return from;
    const float span = b.time - a.time;
    // The part of the way from a to b: with keys at 0.2 and 0.4, a time of 0.3 gives 0.5. The way
    // belongs to b, the later key.
    const float t = (time - a.time) / span;
    // Slopes are per second, and the curve runs from 0 to 1, hence the factor.
    if (b.way == Smooth) return Hermite(from, a.slope * span, to, b.slope * span, t);
    return from + (to - from) * Ease(static_cast<Easing>(b.way), t);
}

// Texts hold until the next key; before the first key its text already shows.
const std::string& Clip::Track::TextAt(float time) const {
    const auto next = std::ranges::upper_bound(parsed, time, {}, &Key::time);
    return (next == parsed.begin() ? next : next - 1)->text;
}

void Clip::OnRead() {
    const int clipWay = ParseWay(way);
    float end = 0;
    for (Track& track : tracks) {
        try {
            const int trackWay = track.way.empty() ? clipWay : ParseWay(track.way);
            for (const std::string& key : track.keys) {
                if (!Trim(key).empty()) track.parsed.push_back(ParseKey(key, trackWay));
            }
            if (track.parsed.empty()) throw std::runtime_error("no keys");
        } catch (const std::exception& error) {
            throw std::runtime_error(
                fmt::format("track {} of \"{}\": {}", track.value, track.node, error.what()));
        }
        track.keys = {};
        // Stable, so keys at the same time stay in the order of the file, on which the jump in At
        // depends.
        std::ranges::stable_sort(track.parsed, {}, &Key::time);
        SmoothOut(track.parsed, loops);
        end = std::max(end, track.parsed.back().time);
    }
    std::ranges::stable_sort(events, {}, &Event::time);
    if (!events.empty()) end = std::max(end, events.back().time);
    // A length in the file wins, even when it ends before the last key.
    if (length <= 0) length = end;
}

DATA_ASSET(Clip)

}  // namespace engine
