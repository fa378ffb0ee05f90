#include "host/Sight.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>
#include <stdexcept>

#include "engine/core/ClassInfo.h"
#include "engine/core/Text.h"
#include "engine/core/World.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Screen.h"

using namespace engine;

namespace host {

namespace {

constexpr size_t MostNames = 8;

template <class Use>
void ForEachVisible(const std::vector<Ref<Node>>& nodes, const Use& use) {
    for (const Ref<Node>& node : nodes) {
        if (!node->Active()) continue;
        use(*node);
        ForEachVisible(node->Children(), use);
    }
}

/// The camera that shows the node: of several the one that draws last.
Ref<Camera> CameraOf(const Node& node) {
    Ref<Camera> last;
    for (const Ref<Camera>& camera : World::FindAllType<Camera>()) {
        if (!camera->Running() || camera->target || !(camera->layers >> node.Layer() & 1)) continue;
        if (!last || camera->order >= last->order) last = camera;
    }
    return last;
}

}  // namespace

std::vector<Ref<Node>> Sight::Find(std::string_view path) {
    const std::string_view name = path.substr(path.rfind('/') + 1);
    const std::string end = (path.starts_with('/') ? "" : "/") + std::string(path);
    std::vector<Ref<Node>> found;
    ForEachVisible(World::TopNodes(), [&](Node& node) {
        if (node.Name() != name) return;
        const std::string whole = node.Path();
        if (path.starts_with('/') ? whole == path : whole.ends_with(end)) found.emplace_back(&node);
    });
    return found;
}

Vec2 Sight::TouchPoint(const Node& node) {
    const Ref<Camera> camera = CameraOf(node);
    if (!camera) throw std::runtime_error("no camera shows it");
    const Vec3 point = camera->WorldToScreen(node.Position());
    const bool inside = point.z > 0 && point.x >= 0 && point.x < Screen::Width() && point.y >= 0 &&
                        point.y < Screen::Height();
    if (!inside) throw std::runtime_error("it lies outside the screen");
    return {point.x, point.y};
}

std::string Sight::TextOf(const Node& node) {
    std::string all;
    ForEachVisible({const_cast<Node*>(&node)}, [&](Node& below) {
        for (const Ref<Component>& component : below.Components()) {
            const Field* field = component->Class().fields().Find("text");
            if (!field || field->type->kind != Kind::Text || !component->Enabled()) continue;
            all += (all.empty() ? "" : "\n") +
                   WriteValue(*field->type, field->In(static_cast<Object*>(component.Get())));
        }
    });
    return all;
}

std::string Sight::NamesLike(std::string_view path) {
    const std::string name = ToLower(path.substr(path.rfind('/') + 1));
    std::set<std::string> names;
    ForEachVisible(World::TopNodes(), [&](Node& node) { names.insert(node.Name()); });
    // Those that hold the name or stand in it come before others that share its letters.
    std::vector<std::string> like;
    for (const std::string& known : names) {
        const std::string lower = ToLower(known);
        if (!lower.empty() && (lower.find(name) != lower.npos || name.find(lower) != name.npos)) {
            like.push_back(known);
        }
    }
    const std::string near = Nearest(name, {names.begin(), names.end()});
    if (!near.empty() && std::ranges::find(like, near) == like.end()) like.push_back(near);
    if (like.empty()) like.assign(names.begin(), names.end());
    if (like.size() > MostNames) like.resize(MostNames);
    return like.empty() ? "nothing" : fmt::format("{}", fmt::join(like, ", "));
}

}  // namespace host
