#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "tools/art/Drawing.h"

namespace art {

/// A folder of drawings in content/art. It becomes the atlas of that path, in content/packed.
class AtlasFolder {
public:
    /// The folders that hold drawings, as paths of atlases.
    static std::vector<std::string> List(const std::filesystem::path& content);

    /// Reads atlas.xml. Like all below, it throws std::runtime_error when something isn't sound.
    AtlasFolder(std::filesystem::path content, std::string atlas);

    /// Sorted by name.
    std::vector<Drawing> Drawings() const;

    /// The bundle and the name in it that bring its texture, as "batting/Batting"; empty: none.
    const std::string& Bundle() const { return m_bundle; }

    /// What Pack writes.
    std::vector<std::filesystem::path> Outputs() const;
    /// Writes them, unless they are there and nothing has changed since. True when it did.
    bool Pack() const;

private:
    void ReadSettings();
    std::string Digest() const;  // of all that the outputs are made of
    std::string Table(const std::vector<Drawing>& drawings, const struct Page& page) const;

    std::filesystem::path m_content;
    std::string m_atlas;
    std::vector<std::filesystem::path> m_files;
    std::string m_bundle;
    bool m_resident = true;  // its texture is there without a bundle
    struct Border {
        std::string text;
        size_t line = 0;  // of atlas.xml
    };
    std::map<std::string, Border> m_borders;  // by the names of sprites
};

}  // namespace art
