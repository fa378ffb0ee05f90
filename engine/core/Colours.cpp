/*
 * Looks up colours by name in a table read from `colours.xml` in the resource folder. Find fills
 * the table on its first call and again only when `Resources::Folder()` gives another path, so
 * later edits to the same file go unnoticed. ReadColours logs entries it can't use and keeps the
 * rest.
 */
#include "engine/core/Colours.h"

#include <map>
#include <pugixml.hpp>
#include <string>

#include "engine/core/Fields.h"
#include "engine/core/Log.h"
#include "engine/core/Resources.h"
#include "engine/core/Text.h"
#include "engine/files/Files.h"

namespace engine {

namespace {

using ColourTable = std::map<std::string, Colour, std::less<>>;

ColourTable ReadColours(const std::filesystem::path& file) {
    ColourTable colours;
    const auto text = Files::Read(file);
    if (!text) return colours;  // a game may have none
    pugi::xml_document document;
    const auto read = document.load_buffer(text->data(), text->size());
    if (!read) {
        Log::Error("{}:{}: {}", file.string(), LineAt(*text, read.offset), read.description());
    }
    for (const auto element : document.child("colours").children("colour")) {
        const std::string_view value = element.attribute("value").value();
        Colour colour;
        // The '#' is required because ReadValue would otherwise send a plain name back to
        // Colours::Find, while this table is still being filled. When a name occurs twice, the
        // last entry wins.
        if (value.starts_with('#') && ReadValue(TypeOf<Colour>(), &colour, value))
            colours[element.attribute("name").value()] = colour;
        else
            Log::Error("{}:{}: \"{}\" isn't a colour like #RRGGBB", file.string(),
                       LineAt(*text, element.offset_debug()), value);
    }
    return colours;
}

}  // namespace

std::optional<Colour> Colours::Find(std::string_view name) {
    static auto& file = *new std::filesystem::path;
    static auto& colours = *new ColourTable;
    if (const auto current = Resources::Folder() / "colours.xml"; current != file) {
        // Noted before reading, so a missing or broken file is tried once, not at each lookup.
        file = current;
        colours = ReadColours(file);
    }
    const auto found = colours.find(name);
    if (found == colours.end()) return std::nullopt;
    return found->second;
}

}  // namespace engine
