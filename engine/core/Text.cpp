/*
 * Byte-wise string helpers. Split and Trim return views into the caller's text, which must outlive
 * them; Replace and the case functions build new strings. Nearest compares lowered words by their
 * edit distance.
 */
#include "engine/core/Text.h"

#include <algorithm>
#include <numeric>

namespace engine {

namespace {

// Levenshtein distance with a single row: row[j] is the cost of turning the first i bytes of a
// into the first j of b, and diagonal saves the value about to be overwritten.
size_t EditDistance(std::string_view a, std::string_view b) {
    std::vector<size_t> row(b.size() + 1);
    std::iota(row.begin(), row.end(), 0);
    for (size_t i = 1; i <= a.size(); ++i) {
        size_t diagonal = row[0];
        row[0] = i;
        for (size_t j = 1; j <= b.size(); ++j) {
            const size_t replaced = diagonal + (a[i - 1] != b[j - 1]);
            diagonal = row[j];
            row[j] = std::min({row[j] + 1, row[j - 1] + 1, replaced});
        }
    }
    return row.back();
}

}  // namespace

std::vector<std::string_view> Split(std::string_view text, char separator) {
    std::vector<std::string_view> parts;
    while (!text.empty()) {
        const size_t end = text.find(separator);
        parts.push_back(text.substr(0, end));
        if (end == text.npos) break;
        text.remove_prefix(end + 1);
        // A separator at the very end still yields an empty last part: "a;" gives "a" and "".
        if (text.empty()) parts.push_back(text);
    }
    return parts;
}

std::string_view Trim(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    const size_t start = text.find_first_not_of(blanks);
    if (start == text.npos) return {};
    return text.substr(start, text.find_last_not_of(blanks) - start + 1);
}

std::string Replace(std::string_view text, std::string_view from, std::string_view to) {
    std::string result;
    // An empty `from` would match at 0 forever, so the text then comes back unchanged.
    while (!from.empty()) {
        const size_t at = text.find(from);
        if (at == text.npos) break;
        result.append(text.substr(0, at)).append(to);
        text.remove_prefix(at + from.size());
    }
    return result.append(text);
}

std::string ToLower(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
    return result;
}

std::string ToUpper(std::string_view text) {
    std::string result(text);
    for (char& c : result)
        if (c >= 'a' && c <= 'z') c -= 'a' - 'A';
    return result;
}

size_t LineAt(std::string_view text, std::ptrdiff_t offset) {
    const auto end = text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(text));
    return static_cast<size_t>(std::count(text.begin(), end, '\n')) + 1;
}

std::string Nearest(std::string_view word, const std::vector<std::string>& candidates) {
    std::string best;
    // Allows two edits up to 8 bytes, then a third of the length: 12 bytes allow 4. Among equals
    // the first candidate wins.
    size_t bestDistance = std::max<size_t>(2, word.size() / 3) + 1;
    for (const std::string& candidate : candidates) {
        const size_t distance = EditDistance(ToLower(word), ToLower(candidate));
        if (distance < bestDistance) best = candidate, bestDistance = distance;
    }
    return best;
}

}  // namespace engine
