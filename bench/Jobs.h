#pragma once

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <functional>
#include <string>
#include <vector>

// Each program here measures one kind of work:
//     ninja -C build/play bench_nodes && build/play/bench_nodes

namespace bench {

template <class Body>
double Milliseconds(Body&& body) {
    const auto start = std::chrono::steady_clock::now();
    body();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start)
        .count();
}

/// Of this thread alone: a busy machine doesn't count.
inline double ProcessorMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

/// Does its own preparation and returns the milliseconds that count.
struct Job {
    std::string name;  // "what: who", as in the table that it joins
    std::function<double()> run;
};

/// Runs the jobs in turn, so that a slow moment of the machine hits all of them, and prints the
/// median of each as "name <tab> value <tab> unit". The first round only warms up.
inline void Compare(const std::vector<Job>& jobs, int rounds, double unitsInOneMs = 1,
                    const char* unit = "ms") {
    std::vector<std::vector<double>> samples(jobs.size());
    for (int round = 0; round <= rounds; ++round) {
        for (size_t i = 0; i < jobs.size(); ++i) {
            const double milliseconds = jobs[i].run();
            if (round > 0) samples[i].push_back(milliseconds);
        }
    }
    for (size_t i = 0; i < jobs.size(); ++i) {
        auto middle = samples[i].begin() + static_cast<long>(samples[i].size() / 2);
        std::nth_element(samples[i].begin(), middle, samples[i].end());
        std::printf("%s\t%.6g\t%s\n", jobs[i].name.c_str(), *middle * unitsInOneMs, unit);
    }
}

}  // namespace bench
