/*
 * Turns a folder of drawings below content/art into one packed picture and a table of where each
 * sprite lies in it. The constructor lists the files and reads the optional settings: the bundle,
 * whether the picture is resident, and borders by sprite name. Pack looks for the digest of all
 * inputs in the existing table; if it is there along with every output, nothing is done. Otherwise
 * the drawings are read, checked, laid out on a page and written.
 */
#include "tools/art/AtlasFolder.h"

#include <fmt/format.h>

#include <algorithm>
#include <pugixml.hpp>
#include <stdexcept>

#include "engine/core/Text.h"
#include "engine/data/Cipher.h"
#include "engine/files/Files.h"
#include "tools/art/Page.h"

using engine::Files;

namespace art {

namespace {

constexpr const char* Settings = "atlas.xml";

// Case counts: a file that ends with .PNG is no drawing, and Drawings refuses it.
bool IsDrawing(const std::filesystem::path& file) {
    return file.extension() == ".svg" || file.extension() == ".png";
}

/// Editors leave hidden files and copies that end with "~".
bool Counts(const std::filesystem::path& file) {
    const std::string name = file.filename();
    return std::filesystem::is_regular_file(file) && name[0] != '.' && !name.ends_with('~');
}

bool IsContent(const std::filesystem::path& file) {
    return Counts(file) && file.filename() != Settings;
}

// Commas are read as blanks, so "4, 4, 8, 8" and "4 4 8 8" both pass. The loop stops at the end of
// the text or at something that is no number; eof tells the two apart.
bool HasFourNumbers(std::string_view text) {
    std::istringstream numbers(engine::Replace(text, ",", " "));
    int count = 0;
    for (float number; numbers >> number;) ++count;
    return count == 4 && numbers.eof();
}

}  // namespace

// Names each folder by its path below art, such as "ui/icons". Files directly in art belong to no
// atlas, as the iterator doesn't give the root itself; without an art folder the list is empty.
std::vector<std::string> AtlasFolder::List(const std::filesystem::path& content) {
    std::vector<std::string> atlases;
    const auto root = content / "art";
    if (!std::filesystem::exists(root)) return atlases;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(root)) {
        // A photograph that is no PNG is a mistake, which Drawings names.
        if (entry.is_directory() && std::ranges::any_of(Files::List(entry.path()), IsContent)) {
            atlases.push_back(entry.path().lexically_relative(root));
        }
    }
    // The iterator promises no order; sorted, the list is the same on each run.
    std::ranges::sort(atlases);
    return atlases;
}

AtlasFolder::AtlasFolder(std::filesystem::path content, std::string atlas)
    : m_content(std::move(content)), m_atlas(std::move(atlas)) {
    m_files = Files::List(m_content / "art" / m_atlas);
    // Hidden files and editors' copies would otherwise make Drawings throw and change the digest.
    std::erase_if(m_files, [](const auto& file) { return !Counts(file); });
    ReadSettings();
}

void AtlasFolder::ReadSettings() {
    const auto file = m_content / "art" / m_atlas / Settings;
    if (!Files::Exists(file)) return;
    const std::string text = Files::Read(file).value_or("");
    pugi::xml_document document;
    const auto read = document.load_buffer(text.data(), text.size());
    if (!read) {
        throw std::runtime_error(fmt::format(
            "{}:{}: {}", file.string(), engine::LineAt(text, read.offset), read.description()));
    }
    const pugi::xml_node atlas = document.child("atlas");
    m_bundle = atlas.attribute("bundle").value();
    // Unless the settings say so, an atlas is resident just when it has no bundle: with "ui/icons"
    // alone, the picture goes to the bundle and not to the resources.
    m_resident = atlas.attribute("resident").as_bool(m_bundle.empty());
    // The name becomes a path below packed/bundles, so it needs a slash and has to stay inside.
    if (!m_bundle.empty() &&
        (!Files::StaysInside(m_bundle) || m_bundle.find('/') == m_bundle.npos)) {
        throw std::runtime_error(fmt::format("{}: bundle=\"{}\" isn't of the form bundle/texture",
                                             file.string(), m_bundle));
    }
    for (const auto sprite : atlas.children("sprite")) {
        // The line is kept because Drawings may have to name it after this document is gone.
        const Border border{sprite.attribute("border").value(),
                            engine::LineAt(text, sprite.offset_debug())};
        // An entry without a border fails here, too: pugixml gives an empty text for it, which has
        // no numbers.
        if (!HasFourNumbers(border.text)) {
            throw std::runtime_error(
                fmt::format("{}:{}: border=\"{}\" isn't four numbers: left, bottom, right, top",
                            file.string(), border.line, border.text));
        }
        // Of two entries for one sprite the later wins.
        m_borders[sprite.attribute("name").value()] = border;
    }
}

std::vector<Drawing> AtlasFolder::Drawings() const {
    const Words colours = ReadColours(m_content);
    std::vector<Drawing> drawings;
    for (const auto& file : m_files) {
        if (IsDrawing(file)) {
            std::ranges::move(Drawing::Read(file, colours), std::back_inserter(drawings));
            continue;
        }
        auto drawing = file;
        // Changes the copy only: icons.csv is accepted just when icons.svg stands beside it.
        const bool isTable =
            file.extension() == ".csv" && Files::Exists(drawing.replace_extension(".svg"));
        if (!isTable && file.filename() != Settings) {
            throw std::runtime_error(file.string() +
                                     ": neither a drawing, .svg or .png, nor the table of one");
        }
    }
    // Puts equal names side by side, as adjacent_find needs, and gives the page an order that
    // doesn't depend on how the files were listed.
    std::ranges::sort(drawings, {}, &Drawing::name);
    const auto twice = std::ranges::adjacent_find(drawings, {}, &Drawing::name);
    if (twice != drawings.end()) {
        throw std::runtime_error(fmt::format("two drawings of {}", twice->name));
    }
    for (const auto& [name, border] : m_borders) {
        // A border whose sprite was renamed or removed is an error, not passed over in silence.
        const auto drawing = std::ranges::find(drawings, name, &Drawing::name);
        if (drawing == drawings.end()) {
            throw std::runtime_error(
                fmt::format("{}:{} names {}, which nobody has drawn", Settings, border.line, name));
        }
        drawing->border = border.text;
    }
    return drawings;
}

std::vector<std::filesystem::path> AtlasFolder::Outputs() const {
    const auto packed = m_content / "packed";
    // The table has to stay first, since Pack looks for the digest in outputs[0] and treats the
    // rest as copies of the picture.
    std::vector<std::filesystem::path> outputs{packed / "resources" / (m_atlas + ".xml")};
    if (m_resident) outputs.push_back(packed / "resources" / (m_atlas + ".png"));
    if (!m_bundle.empty()) outputs.push_back(packed / "bundles" / (m_bundle + ".png"));
    return outputs;
}

std::string AtlasFolder::Digest() const {
    // Colours go into the drawings, so a change to them must pack anew though no drawing's file is
    // different.
    std::string all = Files::Read(m_content / "colours.xml").value_or("");
    // The packer's own sources count as well: after a change to them every atlas is packed again.
    // Their path is relative to the working directory.
    for (const auto& files : {m_files, Files::List("tools/art")}) {
        for (const auto& file : files) {
            const std::string bytes = Files::Read(file).value_or("");
            // Name and size before the bytes keep files apart, so a renamed file or bytes shifted
            // from one file to the next give another digest.
            all += fmt::format("\n{} {}\n{}", file.filename().string(), bytes.size(), bytes);
        }
    }
    return engine::Sha1(all);
}

// True if it has packed, false if all was up to date; failures are thrown.
bool AtlasFolder::Pack() const {
    const auto outputs = Outputs();
    const std::string digest = Digest();
    const bool isThere = std::ranges::all_of(outputs, Files::Exists);
    if (isThere && Files::Read(outputs[0]).value_or("").find(digest) != std::string::npos) {
        return false;
    }
    for (const auto& output : outputs) {
        // For packed/resources/ui.png this looks at resources/ui.png directly below the content
        // folder.
        const auto other = m_content / output.lexically_relative(m_content / "packed");
        if (!Files::Exists(other)) continue;
        throw std::runtime_error(fmt::format("{} stands in the place of what content/art/{} gives",
                                             other.string(), m_atlas));
    }
    try {
        const auto drawings = Drawings();
        const Page page(drawings);
        const std::string png = page.picture.EncodePng();
        bool written = true;
        for (size_t i = 1; i < outputs.size(); ++i) written &= Files::Write(outputs[i], png);
        // Last: with its digest it says that all is there.
        written &=
            Files::Write(outputs[0], fmt::format("<!-- Packed from content/art/{}, {} -->\n{}",
                                                 m_atlas, digest, Table(drawings, page)));
        if (!written) throw std::runtime_error("can't write below content/packed");
        return true;
    } catch (const std::exception& error) {
        const std::string message = error.what();
        // Such a message names its file already. Others get the atlas in front, as in
        // "content/art/ui: two drawings of arrow".
        if (message.starts_with(m_content.string())) throw;
        throw std::runtime_error(fmt::format("content/art/{}: {}", m_atlas, message));
    }
}

std::string AtlasFolder::Table(const std::vector<Drawing>& drawings, const Page& page) const {
    pugi::xml_document document;
    auto atlas = document.append_child("Atlas");
    // A picture that is in a bundle alone isn't named in the table.
    if (m_resident) atlas.append_attribute("picture") = m_atlas.c_str();
    atlas.append_attribute("width") = page.width;
    atlas.append_attribute("height") = page.height;
    auto sprites = atlas.append_child("sprites");
    // Places and drawings go by the same index, so the page must have been made from this very
    // list in this order.
    for (size_t i = 0; i < drawings.size(); ++i) {
        auto item = sprites.append_child("item");
        item.append_attribute("name") = drawings[i].name.c_str();
        item.append_attribute("x") = page.places[i].x;
        item.append_attribute("y") = page.places[i].y;
        item.append_attribute("width") = drawings[i].width;
        item.append_attribute("height") = drawings[i].height;
        if (!drawings[i].border.empty()) {
            item.append_attribute("border") = drawings[i].border.c_str();
        }
    }
    std::ostringstream text;
    // XML allows a declaration only at the very start, where Pack puts the comment with the
    // digest.
    document.save(text, "    ", pugi::format_default | pugi::format_no_declaration);
    return text.str();
}

}  // namespace art
