/*
 * Keeps the sources of shaders by name and makes a Shader of one when it is first asked for.
 * DefineShader objects fill the list, Find looks there and remembers what it made, so later calls
 * for a name share one Shader.
 */
#include "engine/graphics/Shader.h"

#include <map>

#include "engine/core/Resources.h"
#include "engine/core/Text.h"
#include "engine/graphics/Gpu.h"
#include "engine/graphics/Programs.h"

namespace engine {

namespace {

std::map<std::string, Shader::Source, std::less<>>& Sources() {
    // Made on first use, because static DefineShader objects of different source files start in no
    // fixed order. It is never destroyed, so it also outlasts other statics at exit.
    static auto& sources = *new std::map<std::string, Shader::Source, std::less<>>;
    return sources;
}

}  // namespace

DefineShader::DefineShader(Shader::Source source) {
    // The first definition of a name stays; emplace ignores a second.
    Sources().emplace(source.name, source);
}

Shader::Shader(Source source) : m_source(std::move(source)) {
    SetName(m_source.name);
}

Ref<Shader> Shader::Find(std::string_view name) {
    static auto& found = *new std::map<std::string, Ref<Shader>, std::less<>>;
    if (const auto known = found.find(name); known != found.end() && known->second) {
        return known->second;
    }
    const auto source = Sources().find(name);
    if (source == Sources().end()) {
        // Cuts at the last parenthesis, trims and searches again: the example finds
        // "Unlit/Texture". A name that starts with its only parenthesis finds nothing.
        const size_t type = name.rfind('(');  // "Unlit/Texture (Shader)"
        return type == std::string_view::npos || type == 0 ? nullptr
                                                           : Find(Trim(name.substr(0, type)));
    }
    return found[std::string(name)] = Resources::Keep(std::make_unique<Shader>(source->second));
}

std::vector<std::string> Shader::Names() {
    std::vector<std::string> names;
    for (const auto& [name, source] : Sources()) names.push_back(name);
    return names;
}

bool Shader::Has(std::string_view property) const {
    const size_t place = m_source.properties.find(property);
    if (place == std::string::npos) return false;
    // What follows must end the name: in "uniform float _RatioX;" _RatioX is found, but _Ratio is
    // not, as an X comes next.
    const size_t end = place + property.size();
    return end < m_source.properties.size() &&
           (m_source.properties[end] == ';' || m_source.properties[end] == '[') &&
           m_source.properties[place - 1] == ' ';
}

bool Shader::Supported() const {
    // The context is checked first, since Programs::Get may have to translate the shader.
    return Gpu::Context() != 0 && Programs::Get(*this).works;
}

}  // namespace engine
