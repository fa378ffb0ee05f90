#pragma once

#include <string>
#include <string_view>

#include "engine/sound/AudioPlayer.h"
#include "game/Game.h"

namespace game {

/// What kind of sound plays; NUM: none.
ENUM(SOUND_KIND, BGM = 0, SE, NUM)

/// One of the sound manager's places for a playing sound. Each play gets a player of its own.
class SoundObject {
public:
    INNER_ENUM(STATE, READY = 0, FADE_IN, PLAY, FADE_OUT, PAUSE, NUM)

    void Clear();
    /// False when it is busy, or the template has no player.
    bool Init(const Ref<Node>& source, Node& parent);
    void Play(SOUND_KIND kind, const std::string& key, const Ref<AudioClip>& clip, float fadeTime,
              float volume, bool loop, MixerGroup group, float pitch);
    /// True when it has stopped at once; with a fade it goes on for so many seconds.
    bool Stop(SOUND_KIND kind, float fadeTime);
    void Release();
    void Step();  // once a frame

    int GetHandle() const { return m_Object ? m_Object->Id() : 0; }  // names this play
    bool IsReady() const { return m_State == STATE::READY; }
    bool IsSounKind(SOUND_KIND kind) const { return m_SoundKind == kind; }
    bool IsSoundName(std::string_view name) const { return !IsReady() && m_Key == name; }
    /// Whether it has begun to play that effect a moment ago: nobody would hear two.
    bool HasJustBegun(const Ref<AudioClip>& clip) const {
        constexpr double Moment = 0.07;  // seconds
        return m_AudioSource && m_AudioSource->clip == clip &&
               Time::RealNow() - m_StartTime < Moment;
    }
    void SetKey(const std::string& key) { m_Key = key; }
    float GetPlayTime() const { return m_PlayTime; }  // of effects

private:
    bool IsOver() const;
    void FadeIn();
    void FadeOut();
    void SetVolume(float volume);

    SOUND_KIND m_SoundKind = SOUND_KIND::NUM;
    Ref<Node> m_Object;
    Ref<AudioPlayer> m_AudioSource;
    STATE m_State = STATE::READY;
    std::string m_Key;
    double m_StartTime = 0;  // on the real clock
    float m_Volume = 0;
    float m_VolumeMax = 0;  // once it is faded in
    float m_FadeInTimeMax = 0, m_FadeInTime = 0;
    float m_FadeOutTimeMax = 0, m_FadeOutTime = 0;
    bool m_OneShotFlag = false;
    float m_PlayTime = 0, m_TimeLength = 0;
};

}  // namespace game
