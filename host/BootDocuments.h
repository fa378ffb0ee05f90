#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "game/app/SceneType.h"

namespace host {

/// The boot documents of the samples folder: one for each screen of the game, named like its scene
/// type, and those of boot/. Such a file holds only what is special in it; boot.json has the rest.
class BootDocuments {
public:
    struct Entry {
        std::string name;
        std::string area;       // of the game
        std::string variantOf;  // the screen that it opens in another state; empty for a screen
    };
    struct Document {
        std::string text;
        std::string file;  // that its mistakes are in
    };

    explicit BootDocuments(std::filesystem::path samples) : m_samples(std::move(samples)) {}

    /// The screens whose scene is built, by area, each followed by its files in boot/.
    std::vector<Entry> List() const;
    /// The screens alone, by their names.
    std::vector<std::string> Screens() const;

    /// A screen, a file of boot/ without its ending, a file below the samples folder, or any. The
    /// last two come as they are. Throws std::runtime_error when there is none, or no scene yet.
    Document Read(const std::string& name) const;

private:
    /// With the screen's names and what all documents have.
    std::string Complete(std::optional<game::SceneType> screen, std::string special) const;

    std::filesystem::path m_samples;
};

}  // namespace host
