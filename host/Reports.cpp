/*
 * Keeps lines under a lock, in the order they came, until Flush logs them on its caller's thread.
 */
#include "host/Reports.h"

#include <mutex>
#include <utility>
#include <vector>

#include "engine/core/Log.h"

namespace host {

namespace {

std::mutex s_lock;
std::vector<std::string> s_lines;  // guarded by s_lock

}  // namespace

void Reports::Add(std::string line) {
    const std::lock_guard guard(s_lock);
    s_lines.push_back(std::move(line));
}

void Reports::Flush() {
    std::vector<std::string> lines;
    {
        const std::lock_guard guard(s_lock);
        // Swapped out so that no Add has to wait while the lines are logged.
        lines.swap(s_lines);
    }
    for (const std::string& line : lines) engine::Log::Error("{}", line);
}

}  // namespace host
