#include "host/BootDocuments.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/data/Json.h"
#include "engine/files/Files.h"

using namespace engine;

namespace host {

namespace {

std::string About(const std::filesystem::path& file) {
    const auto document = JsonDocument::Parse(Files::Read(file).value_or(""));
    if (!document || document->Root().kind != JsonValue::Kind::Object) return "not a JSON object";
    std::string about;
    for (const char* name : {"scene", "situation"}) {
        const JsonValue* value = document->Root().Find(name);
        if (!value || value->kind != JsonValue::Kind::Text) continue;
        about += (about.empty() ? "" : "  ") + std::string(value->Text());
    }
    return about;
}

}  // namespace

std::vector<BootDocuments::Entry> BootDocuments::List() const {
    std::vector<Entry> entries;
    for (const auto& file : Files::List(m_samples / "boot")) {
        if (file.extension() == ".json") entries.push_back({file.stem().string(), About(file)});
    }
    return entries;
}

std::filesystem::path BootDocuments::Find(const std::string& name) const {
    const std::filesystem::path boot = m_samples / "boot";
    for (const auto& file : {boot / (name + ".json"), m_samples / name, Files::Path(name)}) {
        std::error_code unreadable;
        if (std::filesystem::is_regular_file(file, unreadable)) return file;
    }
    throw std::runtime_error(fmt::format("no boot document {} in {}", name, boot.string()));
}

}  // namespace host
