#pragma once

#include <string>

namespace host {

/// Error lines from the threads of the sample servers. The log belongs to the main thread.
class Reports {
public:
    static void Add(std::string line);
    static void Flush();  // by the frame loop
};

}  // namespace host
