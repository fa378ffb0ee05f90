/*
 * Decodes pictures on worker threads that share one queue. A job is Waiting, then Running, then
 * Done; whoever sets it Running, a worker or Take itself, decodes it with the mutex unlocked, and
 * its picture is read only after that. The mutex guards the map, the queue and the states. Start
 * fills both map and queue, while Take and Forget clear only the map, so workers skip queued jobs
 * that no longer wait.
 */
#include "engine/graphics/PictureDecoder.h"

#include <SDL_thread.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <unordered_map>

namespace engine {

namespace {

constexpr int Threads = 3;  // each may need a hundred megabytes

struct Job {
    enum class State { Waiting, Running, Done };

    std::string file;
    int halvings = 0;
    std::function<void(const std::string&)> whenBroken;
    State state = State::Waiting;
    Picture picture;
    std::string error;

    void Decode() {
        try {
            // An exception that left a worker would end the program, so its reason is kept as text
            // for Take to report. A file that can't be decoded leaves the picture empty.
            picture = Picture::Decode(file);
            picture.Halve(halvings);
        } catch (const std::exception& reason) {
            error = reason.what();
        }
        file = {};
    }
};

struct Jobs {
    std::mutex mutex;
    std::condition_variable changed;
    std::unordered_map<int, std::shared_ptr<Job>> known;  // by texture
    std::deque<std::shared_ptr<Job>> queue;  // those that are taken or forgotten wait no more
    bool areEnding = false;
};

/// Static textures ask it until the very end.
Jobs& TheJobs() {
    static auto& jobs = *new Jobs;
    return jobs;
}

void Work() {
    Jobs& jobs = TheJobs();
    std::unique_lock lock(jobs.mutex);
    while (true) {
        jobs.changed.wait(lock, [&] { return jobs.areEnding || !jobs.queue.empty(); });
        if (jobs.areEnding) return;
        const std::shared_ptr<Job> job = std::move(jobs.queue.front());
        jobs.queue.pop_front();
        // Take has it already, or GiveUp marked it Done.
        if (job->state != Job::State::Waiting) continue;
        job->state = Job::State::Running;
        lock.unlock();
        job->Decode();
        SDL_TLSCleanup();  // it keeps each thread's last error
        lock.lock();
        job->state = Job::State::Done;
        // Workers and Take wait on the same condition, so waking just one could pick a sleeper
        // that has no use for it.
        jobs.changed.notify_all();
    }
}

/// They end with the program.
struct Workers {
    std::vector<std::thread> threads;

    ~Workers() {
        {
            const std::lock_guard lock(TheJobs().mutex);
            // Set under the mutex, or a worker between its check and its sleep could miss the
            // wake-up. Jobs still queued are dropped; one that is running gets finished before
            // join returns.
            TheJobs().areEnding = true;
        }
        TheJobs().changed.notify_all();
        for (std::thread& thread : threads) thread.join();
    }
};

void StartThreads() {
    static Workers workers;
    std::vector<std::thread>& threads = workers.threads;
#ifdef __GLIBC__
    // Or it would keep the memory of large pictures for others that never come.
    if (threads.empty()) mallopt(M_MMAP_THRESHOLD, 256 << 10);
#endif
    while (threads.size() < Threads) threads.emplace_back(Work);
}

/// None when there is none, or none any more.
std::shared_ptr<Job> TakeOut(int id) {
    Jobs& jobs = TheJobs();
    const auto known = jobs.known.find(id);
    if (known == jobs.known.end()) return nullptr;
    std::shared_ptr<Job> job = std::move(known->second);
    jobs.known.erase(known);
    return job;
}

/// Nobody will take what it brings.
std::shared_ptr<Job> GiveUp(int id) {
    std::shared_ptr<Job> job = TakeOut(id);
    // The queue still holds the job, and Done makes Work pass it by. A running one goes on, and
    // its picture vanishes with the last pointer to it. As with TakeOut, the caller holds the
    // mutex.
    if (job && job->state == Job::State::Waiting) job->state = Job::State::Done;
    return job;
}

}  // namespace

void PictureDecoder::Start(int id, std::string_view file, int halvings) {
    StartThreads();
    auto job = std::make_shared<Job>();
    job->file = file;
    job->halvings = halvings;
    Jobs& jobs = TheJobs();
    const std::lock_guard lock(jobs.mutex);
    // The report moves on to the new job, so WhenBroken needn't be called again after a restart.
    if (const auto before = GiveUp(id)) job->whenBroken = std::move(before->whenBroken);
    jobs.queue.push_back(job);
    jobs.known[id] = std::move(job);
    jobs.changed.notify_all();
}

void PictureDecoder::WhenBroken(int id, std::function<void(const std::string&)> report) {
    const std::lock_guard lock(TheJobs().mutex);
    const auto job = TheJobs().known.find(id);
    if (job != TheJobs().known.end()) job->second->whenBroken = std::move(report);
}

void PictureDecoder::Forget(int id) {
    const std::lock_guard lock(TheJobs().mutex);
    GiveUp(id);
}

Picture PictureDecoder::Take(int id, std::string_view file, int halvings) {
    Jobs& jobs = TheJobs();
    std::unique_lock lock(jobs.mutex);
    std::shared_ptr<Job> job = TakeOut(id);
    if (!job) {  // taken before, and lost with the graphics card's memory
        job = std::make_shared<Job>();
        job->file = file;
        job->halvings = halvings;
    }
    if (job->state == Job::State::Waiting) {
        // Keeps the workers from decoding it a second time, as it may still be in the queue.
        job->state = Job::State::Running;
        lock.unlock();
        job->Decode();
    } else {
        jobs.changed.wait(lock, [&] { return job->state == Job::State::Done; });
        lock.unlock();
    }
    // Called with the mutex free, so that the report may itself use the decoder: one thread can't
    // lock this mutex twice.
    if (!job->error.empty() && job->whenBroken) job->whenBroken(job->error);
    return std::move(job->picture);
}

bool PictureDecoder::IsReady(int id) {
    if (isAwaited) return true;
    const std::lock_guard lock(TheJobs().mutex);
    const auto job = TheJobs().known.find(id);
    // An unknown id counts as ready, since Take decodes it on the spot.
    return job == TheJobs().known.end() || job->second->state == Job::State::Done;
}

bool PictureDecoder::IsBusy() {
    if (isAwaited) return false;
    const std::lock_guard lock(TheJobs().mutex);
    return std::ranges::any_of(
        TheJobs().known, [](const auto& known) { return known.second->state != Job::State::Done; });
}

}  // namespace engine
