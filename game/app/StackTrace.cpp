#include "game/app/StackTrace.h"

#include <cxxabi.h>
#include <dlfcn.h>
#include <fmt/format.h>
#include <unwind.h>

#include <cstdlib>
#include <filesystem>
#include <memory>
#include <vector>

namespace game {

namespace {

constexpr size_t Deepest = 64;

std::string Describe(const void* address) {
    Dl_info info{};
    if (!dladdr(address, &info) || !info.dli_fname) return fmt::format("{}", address);
    if (info.dli_sname) {
        int status = 0;
        const std::unique_ptr<char, void (*)(void*)> readable(
            abi::__cxa_demangle(info.dli_sname, nullptr, nullptr, &status), std::free);
        return readable ? readable.get() : info.dli_sname;
    }
    const auto offset = static_cast<const char*>(address) - static_cast<char*>(info.dli_fbase);
    return fmt::format("{}+{:#x}", std::filesystem::path(info.dli_fname).filename().string(),
                       offset);
}

}  // namespace

std::string StackTrace(int skip) {
    std::vector<const void*> frames;
    _Unwind_Backtrace(
        [](_Unwind_Context* context, void* list) {
            auto& found = *static_cast<std::vector<const void*>*>(list);
            const auto address = _Unwind_GetIP(context);
            if (address != 0) found.push_back(reinterpret_cast<const void*>(address));
            return found.size() < Deepest ? _URC_NO_REASON : _URC_END_OF_STACK;
        },
        &frames);
    std::string text;
    for (size_t i = static_cast<size_t>(skip) + 1; i < frames.size(); ++i) {
        text += (text.empty() ? "" : "\n") + Describe(frames[i]);
    }
    return text;
}

}  // namespace game
