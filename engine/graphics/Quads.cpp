/*
 * Collects textured quads into batches and keeps them in one vertex buffer, so that each batch can
 * be a single draw. Add joins corners to an earlier batch or opens another, Clear gives up the
 * batches but not their memory, and Bind uploads the list when needed. The two halves meet in
 * m_changed: Add and Clear set it, Send resets it. A batch's `first` is worked out in Send, so it
 * only fits the corners after Bind.
 */
#include "engine/graphics/Quads.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "engine/graphics/GpuCalls.h"
#include "engine/graphics/VertexLayout.h"

namespace engine {

namespace {

/// How many earlier batches a new quad may slip under to join one of its own material.
constexpr size_t FarthestJoin = 16;

/// What some quads cover, on the panel and of their texture.
struct Area {
    Vec2 low, high, uvLow, uvHigh;

    // Reads the front corner before the loop, so the span must not be empty; Add turns away fewer
    // than four corners first.
    explicit Area(std::span<const Quads::Corner> corners)
        : low(corners.front().position), high(low), uvLow(corners.front().uv), uvHigh(uvLow) {
        for (const auto& corner : corners) {
            low = glm::min(low, Vec2(corner.position));
            high = glm::max(high, Vec2(corner.position));
            uvLow = glm::min(uvLow, corner.uv);
            uvHigh = glm::max(uvHigh, corner.uv);
        }
    }
};

}  // namespace

uint32_t PackColour(Colour colour) {
    // The cast cuts off fractions, so adding 0.5 rounds to the nearest: 0.5 becomes 127.5, then
    // 128. The clamp keeps 1.0 at 255.5, which is cut to 255 and fits its byte.
    const Vec4 parts =
        glm::clamp(Vec4(colour.r, colour.g, colour.b, colour.a), 0.0f, 1.0f) * 255.0f + 0.5f;
    return static_cast<uint32_t>(parts.r) | static_cast<uint32_t>(parts.g) << 8 |
           static_cast<uint32_t>(parts.b) << 16 | static_cast<uint32_t>(parts.a) << 24;
}

Quads::Quads() = default;
Quads::~Quads() = default;

Texture* Quads::Batch::Shown() const {
    if (texture) return texture.Get();
    return material ? material->mainTexture.Get() : nullptr;
}

void Quads::Clear() {
    m_used = 0;
    m_changed = true;
}

void Quads::Add(const Ref<Material>& material, const Ref<Texture>& texture,
                std::span<const Corner> corners) {
    if (corners.size() < 4 || !material) return;
    const Area area(corners);
    Batch* joined = nullptr;
    // Goes from the newest batch backwards. The limit is a sum because m_used - FarthestJoin would
    // wrap below zero: with 20 batches, i runs from 20 down to 5, which makes 16.
    for (size_t i = m_used; i > 0 && i + FarthestJoin > m_used; --i) {
        Batch& earlier = m_batches[i - 1];
        // Tested before the overlap: quads may cover the batch that they join, since they go
        // behind its corners and draw later.
        if (earlier.material == material && earlier.texture == texture) {
            joined = &earlier;
            break;
        }
        // Touching edges count as apart. An overlapping batch of another kind ends the search, or
        // the new quads would slip under something that they must cover.
        const bool apart = area.high.x <= earlier.low.x || area.low.x >= earlier.high.x ||
                           area.high.y <= earlier.low.y || area.low.y >= earlier.high.y;
        if (!apart) break;
    }
    if (!joined) {
        if (m_used == m_batches.size()) m_batches.emplace_back();
        joined = &m_batches[m_used++];
        joined->material = material;
        joined->texture = texture;
        joined->corners.clear();
        // A reused batch still has the rectangle of its last filling, so it has to start afresh
        // here.
        joined->low = area.low;
        joined->high = area.high;
        joined->uvLow = area.uvLow;
        joined->uvHigh = area.uvHigh;
    }
    joined->low = glm::min(joined->low, area.low);
    joined->high = glm::max(joined->high, area.high);
    joined->uvLow = glm::min(joined->uvLow, area.uvLow);
    joined->uvHigh = glm::max(joined->uvHigh, area.uvHigh);
    // Leftover corners that make no whole quad are dropped: of 10, 8 are taken.
    const size_t whole = corners.size() / 4 * 4;
    joined->corners.insert(joined->corners.end(), corners.begin(), corners.begin() + whole);
    m_changed = true;
}

void Quads::Bind(GpuCalls& calls) {
    const bool isFresh = m_array.Make();
    // A fresh vertex array knows no buffer or layout, so it is filled even if the quads stayed the
    // same.
    if (isFresh || m_changed) Send(isFresh);
    calls(glBindVertexArray, m_array);
}

void Quads::Send(bool isFresh) {
    glBindVertexArray(m_array.NameToWrite());
    // Batches lie end to end: with 8 and 4 corners they start at 0 and 8, and indices for 3 quads
    // are needed.
    size_t count = 0;
    for (size_t i = 0; i < m_used; ++i) {
        m_batches[i].first = count;
        count += m_batches[i].corners.size();
    }
    m_buffer.Make();
    glBindBuffer(GL_ARRAY_BUFFER, m_buffer.NameToWrite());
    // The vertex array remembers the layout together with the buffer bound at that moment, so once
    // is enough, but only after glBindBuffer.
    if (isFresh) VertexLayout::Describe(sizeof(Corner));
    VertexLayout::BindQuadIndices(count / 4);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(count * sizeof(Corner)), nullptr,
                 GL_STREAM_DRAW);
    for (size_t i = 0; i < m_used; ++i) {
        const Batch& batch = m_batches[i];
        glBufferSubData(GL_ARRAY_BUFFER, static_cast<GLintptr>(batch.first * sizeof(Corner)),
                        static_cast<GLsizeiptr>(batch.corners.size() * sizeof(Corner)),
                        batch.corners.data());
    }
    m_changed = false;
}

}  // namespace engine
