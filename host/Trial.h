#pragma once

#include <string>
#include <vector>

#include "host/TemporaryFolder.h"

namespace host {

/// Plays one boot document over and over, each time with one member of one reply missing, empty or
/// of another type, and names the visits from which a player finds no way out. Many programs play
/// at once, each visit in one of its own, so that a crash ends only that one.
class Trial {
public:
    /// Prints one line for each of those visits, ready for a play script. 0 when there are none.
    static int Run(const std::string& document);
    /// The steps of faults for all that the server's replies in a log hold.
    static std::vector<std::string> FaultsFor(const std::string& log);

private:
    explicit Trial(std::string document) : m_document(std::move(document)) {}

    std::vector<std::string> FindFaults() const;
    /// Plays with the fault, and says what went wrong. Empty when the visit came to an end.
    std::string Play(const std::string& fault, const std::string& number,
                     const std::vector<std::string>& arguments = {}) const;

    const std::string m_document;
    const TemporaryFolder m_folder;
};

}  // namespace host
