/*
 * Gives the numbered layers their names, read from an XML file in the resource folder. Find and
 * Name share one table, which is filled at the first lookup and again when the resource folder has
 * changed. An unnamed layer holds an empty string.
 */
#include "engine/core/Layers.h"

#include <algorithm>
#include <array>
#include <pugixml.hpp>
#include <string>

#include "engine/core/Log.h"
#include "engine/core/Resources.h"
#include "engine/core/Text.h"
#include "engine/files/Files.h"

namespace engine {

namespace {

using NameList = std::array<std::string, Layers::Count>;

NameList ReadNames(const std::filesystem::path& file) {
    NameList names;
    const std::string text = Files::Read(file).value_or("");
    pugi::xml_document document;
    const auto read = document.load_buffer(text.data(), text.size());
    if (!read) {
        Log::Error("{}:{}: {}", file.string(), LineAt(text, read.offset), read.description());
    }
    // A missing or unreadable file gets this far as empty text, so the loop finds nothing and all
    // names stay empty.
    for (const auto layer : document.child("layers").children("layer")) {
        const int number = layer.attribute("number").as_int(-1);
        if (number >= 0 && number < Layers::Count) {
            names[number] = layer.attribute("name").as_string();
        } else {
            Log::Error("{}:{}: a layer needs a number from 0 to 31", file.string(),
                       LineAt(text, layer.offset_debug()));
        }
    }
    return names;
}

const NameList& Names() {
    static std::filesystem::path file;
    static NameList names;
    if (const auto current = Resources::Folder() / "layers.xml"; current != file) {
        // Noted before reading, so a file that fails is read and reported once, not at each
        // lookup.
        file = current;
        names = ReadNames(file);
    }
    return names;
}

}  // namespace

int Layers::Find(std::string_view name) {
    // Without this, an empty name would match the first unnamed layer.
    if (name.empty()) return -1;
    const auto found = std::ranges::find(Names(), name);
    return found == Names().end() ? -1 : static_cast<int>(found - Names().begin());
}

std::string_view Layers::Name(int layer) {
    return layer >= 0 && layer < Count ? std::string_view(Names()[layer]) : std::string_view();
}

}  // namespace engine
