/*
 * Carries one playing sound from start to end. Init copies the template node and finds its player,
 * Play sets that player going, and Step moves the fades on and frees the place once the sound is
 * over. Play uses the player unchecked, so a successful Init has to come first.
 */
#include "game/resources/SoundObject.h"

#include <algorithm>

namespace game {

// Only forgets the node, so Release destroys it before calling this.
void SoundObject::Clear() {
    *this = {};
}

bool SoundObject::Init(const Ref<Node>& source, Node& parent) {
    if (!IsReady() || !source) return false;
    m_Object = &World::Copy(*source, &parent);
    m_AudioSource = m_Object->Get<AudioPlayer>();
    // A copy without a player is destroyed again, and the place stays free.
    if (!m_AudioSource) Release();
    return bool(m_AudioSource);
}

void SoundObject::Play(SOUND_KIND kind, const std::string& key, const Ref<AudioClip>& clip,
                       float fadeTime, float volume, bool loop, MixerGroup group, float pitch) {
    m_SoundKind = kind;
    m_Key = key;
    m_StartTime = Time::RealNow();
    m_FadeInTimeMax = m_FadeInTime = fadeTime;
    m_VolumeMax = m_Volume = volume;
    m_AudioSource->clip = clip;
    m_AudioSource->volume = volume;
    m_AudioSource->pitch = pitch;
    m_AudioSource->loop = loop;
    m_AudioSource->group = group;
    m_State = STATE::PLAY;
    if (fadeTime > 0) {
        m_AudioSource->volume = 0;
        m_State = STATE::FADE_IN;
    }
    if (kind == SOUND_KIND::SE && !loop) {
        m_OneShotFlag = true;
        m_TimeLength = clip->Length();
        m_AudioSource->PlayOnce(clip, m_Volume);  // on top of the player's own volume
    } else {
        m_AudioSource->Play();
    }
}

bool SoundObject::Stop(SOUND_KIND kind, float fadeTime) {
    if (IsReady() || m_SoundKind != kind) return false;
    if (fadeTime > 0) {
        m_FadeOutTimeMax = m_FadeOutTime = fadeTime;
        m_State = STATE::FADE_OUT;
        return false;
    }
    Release();
    return true;
}

void SoundObject::Release() {
    if (m_AudioSource) m_AudioSource->Stop();
    World::Destroy(m_Object);
    Clear();
}

void SoundObject::Step() {
    if (IsReady()) return;
    if (!m_AudioSource) return Release();  // somebody destroyed it
    // Whatever the frame's length: a sound keeps its place a little longer than it is heard.
    if (m_State == STATE::PLAY && m_OneShotFlag) {
        // Counts in the PLAY state only: a one-shot that fades in for 2 seconds holds its place 2
        // seconds longer.
        m_PlayTime = std::min(m_TimeLength, m_PlayTime + Time::FixedStep);
    }
    // Returns at once, since the fades below need the player that Release lets go.
    if (IsOver()) return Release();
    if (m_State == STATE::FADE_IN) FadeIn();
    if (m_State == STATE::FADE_OUT) FadeOut();
}

bool SoundObject::IsOver() const {
    if (m_OneShotFlag) return m_PlayTime >= m_TimeLength;
    return !m_AudioSource->loop && !m_AudioSource->Playing();
}

void SoundObject::FadeIn() {
    m_FadeInTime = std::max(0.f, m_FadeInTime - Time::Delta());
    // With a volume of 0.8 and 0.5 of 2 seconds left, this gives 0.8 * 1.5 / 2 = 0.6. The divisor
    // is above 0, as Play enters FADE_IN only with such a time.
    SetVolume(m_VolumeMax * (m_FadeInTimeMax - m_FadeInTime) / m_FadeInTimeMax);
    if (m_FadeInTime == 0) m_State = STATE::PLAY;
}

void SoundObject::FadeOut() {
    m_FadeOutTime = std::max(0.f, m_FadeOutTime - Time::Delta());
    SetVolume(m_VolumeMax * m_FadeOutTime / m_FadeOutTimeMax);
    // Exactly 0 is reached, because max cuts off what lies below.
    if (m_FadeOutTime == 0) Release();
}

void SoundObject::SetVolume(float volume) {
    m_Volume = volume;
    m_AudioSource->volume = volume;
}

}  // namespace game
