/*
 * Builds a ZIP archive in memory with libzip and returns its bytes. Each file is read and
 * registered under its path within its folder; libzip writes the archive only at zip_close, and
 * the result is then read back from the same memory source. Until then the contents must stay
 * alive.
 */
#include "host/BundlePacker.h"

#include <fmt/format.h>
#include <zip.h>

#include <deque>
#include <memory>
#include <stdexcept>
#include "engine/files/Files.h"

#include "host/Files.h"

namespace host {

std::string PackBundle(const std::vector<std::filesystem::path>& folders) {
    zip_error_t problem;
    zip_error_init(&problem);
    const auto check = [&](bool good) {
        if (!good) {
            throw std::runtime_error(fmt::format("{} can't be packed: {}",
                                                 folders.empty() ? "" : folders[0].string(),
                                                 zip_error_strerror(&problem)));
        }
    };
    const std::unique_ptr<zip_source_t, void (*)(zip_source_t*)> memory(
        zip_source_buffer_create(nullptr, 0, 0, &problem), zip_source_free);
    check(memory != nullptr);
    // The archive takes over one count and gives it up when it closes. Without a second one, the
    // memory would be gone before it is read below.
    zip_source_keep(memory.get());  // one count for the archive, one to read the result
    zip_t* archive = zip_open_from_source(memory.get(), ZIP_TRUNCATE, &problem);
    check(archive);

    // libzip gets pointers to these bytes and makes no copy. A deque leaves its elements in place
    // as it grows, where a vector would move them.
    std::deque<std::string> contents;  // stay in place until the archive is closed
    const auto add = [&](const std::string& name, const std::filesystem::path& file) {
        contents.push_back(engine::Files::Read(file).value());
        const std::string& bytes = contents.back();
        zip_source_t* entry = zip_source_buffer(archive, bytes.data(), bytes.size(), 0);
        const auto index = zip_file_add(archive, name.c_str(), entry, ZIP_FL_ENC_UTF_8);
        // Pictures and sounds are packed already.
        zip_set_file_compression(archive, static_cast<zip_uint64_t>(index), ZIP_CM_STORE, 0);
        // The same time for each entry instead of the file's own, which would make the bytes
        // differ between equal files.
        zip_file_set_dostime(archive, static_cast<zip_uint64_t>(index), 0, 0x21, 0);
    };
    for (const auto& folder : folders) {
        for (const auto& file : FilesBelow(folder)) add(file.lexically_relative(folder), file);
    }
    check(zip_close(archive) == 0);

    std::string packed;
    // The size is known only now, after closing has written the archive.
    zip_stat_t size;
    if (zip_source_stat(memory.get(), &size) == 0 && zip_source_open(memory.get()) == 0) {
        packed.resize(size.size);
        zip_source_read(memory.get(), packed.data(), packed.size());
        zip_source_close(memory.get());
    }
    return packed;
}

}  // namespace host
