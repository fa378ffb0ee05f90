#include "game/data/XMLParser.h"

#include "engine/core/Text.h"
#include "engine/data/Json.h"
#include "engine/text/Utf8.h"
#include "game/app/Debug.h"

namespace game {

namespace {

constexpr int End = FlashCompatibleTextReader::End;

std::string Unescape(std::string text) {
    static constexpr std::pair<const char*, const char*> Entities[] = {
        {"&lt;", "<"}, {"&gt;", ">"}, {"&quot;", "\""}, {"&apos;", "'"}, {"&amp;", "&"}};
    if (text.find('&') == text.npos) return text;
    for (const auto& [entity, character] : Entities) text = Replace(text, entity, character);
    return text;
}

bool Fail(std::string_view message) {
    Debug::LogError(message);
    return false;
}

}  // namespace

std::shared_ptr<XMLNode> XMLParser::Parse(FlashCompatibleTextReader text) {
    reader = std::move(text);
    m_root = nullptr;
    currentElement = nullptr;
    m_depth = 0;
    reader.SkipWhitespace();
    if (reader.Peek() == End) return nullptr;
    if (reader.Peek() != '<') {
        Debug::LogError("Expected '<' but got '{}'.", reader.Peek());
    }
    while (const auto tag = ReadTag()) {
        if (!(tag->starts_with('/') ? Close(Trim(tag->substr(1))) : Open(*tag))) return nullptr;
        if (!currentElement) return m_root;  // the root is whole
    }
    Fail("The text ends before its root element.");
    return nullptr;
}

/// What stands between the next < and >, comments and declarations aside.
std::optional<std::string> XMLParser::ReadTag() {
    while (true) {
        int next = reader.Read();
        while (next != '<') {
            if (next == End) return std::nullopt;
            next = reader.Read();
        }
        if (reader.Peek() != '!' && reader.Peek() != '?') break;
        SkipDeclaration();
    }
    std::string tag;
    for (int next = reader.Read(); next != '>'; next = reader.Read()) {
        if (next == End) return std::nullopt;
        AppendCharacter(tag, static_cast<char32_t>(next));
    }
    return tag;
}

/// A declaration may hold others; a comment anything.
void XMLParser::SkipDeclaration() {
    std::string text;
    int open = 1;
    for (int next = reader.Read(); next != End; next = reader.Read()) {
        AppendCharacter(text, static_cast<char32_t>(next));
        if (text.starts_with("!--")) {
            if (text.size() >= 6 && text.ends_with("-->")) return;
        } else {
            open += next == '<' ? 1 : next == '>' ? -1 : 0;
            if (open == 0) return;
        }
    }
}

std::string XMLParser::ReadContent() {
    std::string text;
    while (reader.Peek() != '<' && reader.Peek() != End) {
        AppendCharacter(text, static_cast<char32_t>(reader.Read()));
    }
    return Unescape(std::string(Trim(text)));
}

bool XMLParser::Close(std::string_view name) {
    if (!currentElement) {
        return Fail(fmt::format("Got close tag '{}' without open tag.", name));
    }
    if (name != currentElement->tag) {
        return Fail(
            fmt::format("Expected close tag for '{}' but got '{}'.", currentElement->tag, name));
    }
    currentElement = currentElement->parent;
    --m_depth;
    return true;
}

bool XMLParser::Open(std::string_view text) {
    const bool isEmpty = text.ends_with('/');
    if (isEmpty) text.remove_suffix(1);
    text = Trim(text);
    const bool hasAttributes = text.find_first_of("\"'") != text.npos;
    const size_t nameEnd =
        hasAttributes ? std::min(text.find_first_of(" \t\r\n"), text.size()) : text.size();
    auto node = std::make_unique<XMLNode>(std::string(text.substr(0, nameEnd)));
    if (!ReadAttributes(text.substr(nameEnd), *node)) return false;
    if (!isEmpty) node->content = ReadContent();

    XMLNode* added = node.get();
    if (currentElement) {
        currentElement->AddChild(std::move(node));
    } else {
        m_root = std::move(node);
    }
    if (isEmpty) return true;
    currentElement = added;
    return ++m_depth <= JsonDocument::DeepestNesting || Fail("The elements are nested too deeply.");
}

bool XMLParser::ReadAttributes(std::string_view text, XMLNode& node) {
    for (text = Trim(text); !text.empty(); text = Trim(text)) {
        const size_t equals = text.find('=');
        const std::string_view name = Trim(text.substr(0, equals));
        text.remove_prefix(equals == text.npos ? text.size() : equals + 1);
        text = Trim(text);
        const bool isQuoted = text.starts_with('"') || text.starts_with('\'');
        const size_t end = isQuoted ? text.find(text[0], 1) : text.find_first_of(" \t\r\n/");
        if (equals == text.npos || (isQuoted && end == text.npos)) {
            return Fail(fmt::format("Invalid attribute for tag '{}'.", node.tag));
        }
        node.SetAttribute(name, Unescape(std::string(text.substr(isQuoted, end - isQuoted))));
        text.remove_prefix(std::min(end, text.size() - isQuoted) + isQuoted);
    }
    return true;
}

}  // namespace game
