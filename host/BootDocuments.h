#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace host {

/// The boot documents of the samples folder.
class BootDocuments {
public:
    struct Entry {
        std::string name;
        std::string about;  // scene and situation
    };

    explicit BootDocuments(std::filesystem::path samples) : m_samples(std::move(samples)) {}

    /// Those of boot/, by name.
    std::vector<Entry> List() const;

    /// The file that a name means: one of boot/ without its ending, one below the samples folder,
    /// or any. Throws std::runtime_error when there is none.
    std::filesystem::path Find(const std::string& name) const;

private:
    std::filesystem::path m_samples;
};

}  // namespace host
