/*
 * Plays one piece of music at a time, on a node of its own that outlives scene loads; m_player
 * leads Stop back to that node.
 */
#include "host/HostMusic.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"
#include "engine/files/Files.h"

using namespace engine;

namespace host {

void HostMusic::Play(const std::string& name, float volume, bool loop) {
    // Comes first, so that a name without a file also ends the music before it.
    Stop();
    auto bytes = Files::StaysInside(name) ? Files::Read(m_folder / (name + ".ogg")) : std::nullopt;
    if (!bytes) {
        Log::Info("the host has no music {}", (m_folder / (name + ".ogg")).string());
        return;
    }
    Node& node = World::Create("HostMusic");
    World::KeepAcrossLoads(node);
    m_player = &node.Add<AudioPlayer>();
    try {
        m_player->clip = Resources::Keep(std::make_unique<AudioClip>(std::move(*bytes)));
    } catch (const std::exception& error) {
        Log::Error("{}: {}", name, error.what());
        // The node stays without a clip until the next Stop.
        return;
    }
    m_player->group = MixerGroup::Music;
    m_player->volume = volume;
    m_player->loop = loop;
    m_player->Play();
}

void HostMusic::Stop() {
    if (m_player) World::Destroy(&m_player->Owner());
}

}  // namespace host
