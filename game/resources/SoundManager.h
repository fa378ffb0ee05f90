#pragma once

#include <array>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/app/SingletonComponent.h"
#include "game/resources/SoundList.h"
#include "game/resources/SoundObject.h"

namespace game {

/// Plays effects and music by their keys in two lists, as the player's switches allow. Reached as
/// App::Sound(). Music that the lists don't have is the host's to play.
class SoundManager : public SingletonComponent<SoundManager> {
public:
    static constexpr int BufferSize = 64;  // sounds at a time

    INNER_ENUM(ErrorCode, NO_ERR = 0, ERR_CHECK_PLAY_FAILED, ERR_SOUND_OBJ_NOT_FOUND,
               ERR_SOUND_SETTING_NOT_FOUND, ERR_SOUND_SETTING_CLIP_NOT_FOUND,
               ERR_SOUND_AUDIO_SOURCE_NOT_FOUND, ERR_SOUND_AUDIO_INIT_FAILED, ERR_SOUND_PLAY_FAILED)

    void OnFrame() override;

    // Effects

    /// Once. The answer names this play for StopSE; 0: nothing plays, and a debug line says why.
    int PlaySE(const std::string& key, float volumeRatio = 1, float fadeInTime = 0,
               float pitch = 1);
    // In released builds these two let the sound end by itself.
    bool StopSE(int handle, float fade);
    void StopSE(std::string_view name, float fade);
    void StopSE_Force(std::string_view name, float fade);

    // Music. It loops, one piece at a time. The scene "Tutorial" neither starts nor stops any.

    /// Without an id, what plays goes on.
    void PlayBGMById(const std::string& soundId, float volumeRatio = 1);
    /// The current music for an empty key. True when it has stopped at once.
    bool StopBGM(const std::string& key = {}, float fadeTime = 0);
    const std::string& GetCurrentBGMName() const { return m_CurrentBGMName; }

    void StopAll();
    bool CheckPlay(std::string_view key) const;
    bool IsGameSound(std::string_view soundName, SoundList::SOUND_TYPE eType) const;

    const Need<SoundList>& EffectList() const { return m_SoundList; }
    const Need<SoundList>& MusicList() const { return m_BGMList; }

    // Loaded sounds. Effects load when they are first played, resident ones at the start.

    void setupSEs(bool resident);
    void LoadSEs(const std::vector<std::string>& keys);
    void Release(const std::string& key);
    void Release(const std::vector<std::string>& keys);

    FIELDS(m_BGMSource, m_SESource, m_SoundList, m_BGMList)

protected:
    void Initialize() override;

private:
    struct SoundSetting {
        float Volume;
        bool Resident;
        Ref<AudioClip> Clip;  // gone when its bundle was unloaded
    };
    using Settings = std::map<std::string, SoundSetting, std::less<>>;

    using Objects = std::array<SoundObject, BufferSize>;

    bool GoOnAs(const std::string& soundId);
    Objects::iterator FindMusic(std::string_view key);  // the end when it doesn't play
    bool LoadSound(const SoundList::InnerClass& row);
    const SoundSetting* LoadSoundSetting(const std::string& key, SOUND_KIND kind);
    const SoundSetting* LoadFirst(const Ref<SoundList>& list, SoundList::SOUND_TYPE type,
                                  const std::string& key);
    void Release(bool resident);
    int PlaySound(const std::string& key, SOUND_KIND kind, float fadeTime, bool loop,
                  float volumeRatio, float pitch);
    ErrorCode TryPlay(const std::string& key, SOUND_KIND kind, float fadeTime, bool loop,
                      float volumeRatio, float pitch, int& handle);
    SoundObject* GetWork();  // null when all are busy

    Need<Node> m_BGMSource;  // templates of the players
    Need<Node> m_SESource;
    Need<SoundList> m_SoundList;
    Need<SoundList> m_BGMList;

    Settings m_SEs;
    Settings m_BGMs;  // the last music that was loaded
    Objects m_Object;
    std::string m_CurrentBGMName;
    bool m_wasMusicOn = true;  // by the player's switch, in the last frame
};

}  // namespace game
