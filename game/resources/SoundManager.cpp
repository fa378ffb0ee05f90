/*
 * Plays effects and music by key on the objects in `m_Object`, which OnFrame steps. PlaySE and
 * PlayBGMById go through PlaySound to TryPlay, which looks for a free object, finds or loads the
 * setting of the key and starts it. Loaded effects stay in `m_SEs` until released, while `m_BGMs`
 * is emptied before each music load. `m_CurrentBGMName` holds the key of the current music, even
 * when Native plays it, so it has to change along with starts and stops. A handle of 0 means that
 * nothing was started.
 */
#include "game/resources/SoundManager.h"

#include <algorithm>

#include "engine/sound/AudioListener.h"
#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/app/Native.h"
#include "game/app/Property.h"
#include "game/app/SoundCalls.h"
#include "game/data/SaveData.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

COMPONENT(SoundManager)

FILL_CALLS(
    SoundCalls::StopAll =
        [] {
            // The manager is looked up at each call, so a call does nothing while there is none.
            if (const auto& sound = App::Sound()) sound->StopAll();
        },
    SoundCalls::PlayBGMById =
        [](const std::string& id, float volumeRatio) {
            if (const auto& sound = App::Sound()) sound->PlayBGMById(id, volumeRatio);
        },
    SoundCalls::PlaySE =
        [](const std::string& id, float volumeRatio) {
            if (const auto& sound = App::Sound()) sound->PlaySE(id, volumeRatio);
        },
    SoundCalls::StopSE =
        [](const std::string& id, float fadeSeconds) {
            // The forced variant, because StopSE by name does nothing when Property::release is
            // set.
            if (const auto& sound = App::Sound()) sound->StopSE_Force(id, fadeSeconds);
        })

namespace {

using SOUND_TYPE = SoundList::SOUND_TYPE;

// PlayBGMById and StopBGM both refuse in this scene; StopAll still works there.
bool IsTutorial() {
    return World::ActiveScene() == "Tutorial";
}

}  // namespace

void SoundManager::Initialize() {
    Owner().SetStatic(true);
    setupSEs(true);
}

void SoundManager::OnFrame() {
    AudioListener::SetPaused(false);
    AudioListener::SetVolume(1);
    const bool isOn = SaveData::SystemSaveData.BGEnabled;
    // The exchange stores the state each frame, so StopBGM is called once, in the frame where the
    // setting goes from on to off.
    if (std::exchange(m_wasMusicOn, isOn) && !isOn) StopBGM();  // any reply may switch it off
    for (SoundObject& sound : m_Object) sound.Step();
}

// Effects

int SoundManager::PlaySE(const std::string& key, float volumeRatio, float fadeInTime, float pitch) {
    if (!SaveData::SystemSaveData.SEEnabled) {
        Debug::LogWarning("SaveData.SystemSaveData.SEEnabled");
        return 0;
    }
    return PlaySound(key, SOUND_KIND::SE, fadeInTime, false, volumeRatio, pitch);
}

bool SoundManager::StopSE(int handle, float fade) {
    if (Property::release || handle == 0) return false;
    const auto found = std::ranges::find(m_Object, handle, &SoundObject::GetHandle);
    if (found == m_Object.end()) return false;
    found->Stop(SOUND_KIND::SE, fade);
    return true;
}

void SoundManager::StopSE(std::string_view name, float fade) {
    if (!Property::release) StopSE_Force(name, fade);
}

void SoundManager::StopSE_Force(std::string_view name, float fade) {
    for (SoundObject& sound : m_Object) {
        if (sound.IsSoundName(name)) sound.Stop(SOUND_KIND::SE, fade);
    }
}

// Music

void SoundManager::PlayBGMById(const std::string& soundId, float volumeRatio) {
    if (soundId.empty()) return;
    if (soundId == m_CurrentBGMName) {
        Debug::Log("you can't play Same BGM");
        return;
    }
    if (IsTutorial() || !SaveData::SystemSaveData.BGEnabled) return;
    // In release, music that the list lacks goes to Native; without a list, that is all music.
    if (Property::release && !IsGameSound(soundId, SOUND_TYPE::BGM)) {
        // StopBGM clears the current name, so the new one can be stored only after it.
        if (!m_CurrentBGMName.empty()) StopBGM();
        m_CurrentBGMName = soundId;
        Native::playNativeBGM(soundId, 0, volumeRatio, true);
        return;
    }
    if (GoOnAs(soundId)) return;
    Native::stopNativeBGM();
    if (!m_CurrentBGMName.empty()) StopBGM(std::string(m_CurrentBGMName), 0);
    // A failed start gives 0 and leaves the name empty, so the same key can be tried again.
    if (PlaySound(soundId, SOUND_KIND::BGM, 0, true, volumeRatio, 1)) m_CurrentBGMName = soundId;
}

/// Several keys may have one tune: it doesn't begin anew between them.
bool SoundManager::GoOnAs(const std::string& soundId) {
    const auto fileOf = [this](std::string_view key) -> std::string_view {
        if (!m_BGMList) return {};
        const auto row =
            std::ranges::find(m_BGMList->Param(), key, &SoundList::InnerClass::m_SoundKey);
        return row == m_BGMList->Param().end() ? std::string_view() : row->m_AssetPath;
    };
    const auto playing = FindMusic(m_CurrentBGMName);
    // If keys A and B have the same asset path and A is playing, a request for B only renames the
    // playing object. Music played by Native has no object here, so it can't be carried on this
    // way.
    if (playing == m_Object.end() || fileOf(soundId) != fileOf(m_CurrentBGMName)) return false;
    playing->SetKey(soundId);
    m_CurrentBGMName = soundId;
    return true;
}

bool SoundManager::StopBGM(const std::string& key, float fadeTime) {
    if (IsTutorial()) return false;
    if (Property::release) {
        Native::ConsoleLog("StopBGM->stopNativeBGM");
        Native::stopNativeBGM();
    }
    // A copy, as the next line may clear the member it came from and the name is still needed
    // below.
    const std::string name = key.empty() ? m_CurrentBGMName : key;
    if (name == m_CurrentBGMName) m_CurrentBGMName.clear();
    const auto found = FindMusic(name);
    if (found != m_Object.end()) return found->Stop(SOUND_KIND::BGM, fadeTime);
    return CheckPlay(name);  // an effect of that name has nothing to do with it
}

SoundManager::Objects::iterator SoundManager::FindMusic(std::string_view key) {
    return std::ranges::find_if(m_Object, [&](const SoundObject& sound) {
        return sound.IsSounKind(SOUND_KIND::BGM) && sound.IsSoundName(key);
    });
}

void SoundManager::StopAll() {
    Native::ConsoleLog("SoundManager.StopAll");
    // Without this, PlayBGMById would take a request for the music just stopped as a repeat and
    // ignore it.
    m_CurrentBGMName.clear();
    Native::ConsoleLog(fmt::format("SoundObject.Num = {}", m_Object.size()));
    for (SoundObject& sound : m_Object) sound.Release();
}

bool SoundManager::CheckPlay(std::string_view key) const {
    return std::ranges::any_of(m_Object,
                               [&](const SoundObject& sound) { return sound.IsSoundName(key); });
}

bool SoundManager::IsGameSound(std::string_view soundName, SOUND_TYPE eType) const {
    const Ref<SoundList>& list = eType == SOUND_TYPE::BGM ? m_BGMList : m_SoundList;
    // The row's own type has to match as well, so an effect row in the music list doesn't count as
    // music.
    return list && std::ranges::any_of(list->Param(), [&](const SoundList::InnerClass& row) {
               return row.m_SoundType == eType && row.m_SoundKey == soundName;
           });
}

// Loaded sounds

void SoundManager::setupSEs(bool resident) {
    // The old entries must go first: LoadSound uses try_emplace, which keeps an entry that is
    // already there. Music of the same residence goes, too, and is loaded again when it is played.
    Release(resident);
    if (!m_SoundList) return;
    for (const SoundList::InnerClass& row : m_SoundList->Param()) {
        if (row.m_SoundType == SOUND_TYPE::SE && row.m_Resident == resident) LoadSound(row);
    }
}

void SoundManager::LoadSEs(const std::vector<std::string>& keys) {
    for (const std::string& key : keys) LoadSoundSetting(key, SOUND_KIND::SE);
}

bool SoundManager::LoadSound(const SoundList::InnerClass& row) {
    const bool isMusic = row.m_SoundType == SOUND_TYPE::BGM;
    Ref<AudioClip> clip;
    if (row.m_Resident) {
        clip = Resources::Load<AudioClip>((isMusic ? "Sound/BGM/" : "Sound/SE/") + row.m_AssetPath);
    } else if (const auto& bundles = AssetBundleManager::order()) {
        using Id = AssetBundleManager::AssetBundleId;
        clip = bundles->Load<AudioClip>(isMusic ? Id::SOUND_BGM : Id::SOUND_SE, row.m_AssetPath);
    }
    // No entry is made without a clip, so LoadFirst can go on to another row with the same key.
    if (!clip) return false;
    (isMusic ? m_BGMs : m_SEs)
        .try_emplace(row.m_SoundKey, SoundSetting{row.m_Volume, row.m_Resident, clip});
    return true;
}

const SoundManager::SoundSetting* SoundManager::LoadFirst(const Ref<SoundList>& list,
                                                          SOUND_TYPE type, const std::string& key) {
    if (!list) return nullptr;
    for (const SoundList::InnerClass& row : list->Param()) {
        if (row.m_SoundType != type || row.m_SoundKey != key || !LoadSound(row)) continue;
        // LoadSound has just made sure of the entry, so the search can't miss. The pointer leads
        // into the table: use it before the tables change again.
        return &(type == SOUND_TYPE::BGM ? m_BGMs : m_SEs).find(key)->second;
    }
    return nullptr;
}

const SoundManager::SoundSetting* SoundManager::LoadSoundSetting(const std::string& key,
                                                                 SOUND_KIND kind) {
    if (kind != SOUND_KIND::SE) {
        // Settings for music aren't kept: the last one goes before the next is looked up, even if
        // that one can't be loaded.
        m_BGMs.clear();
        return LoadFirst(m_BGMList, SOUND_TYPE::BGM, key);
    }
    const auto loaded = m_SEs.find(key);
    if (loaded != m_SEs.end()) {
        if (loaded->second.Clip) return &loaded->second;
        m_SEs.erase(loaded);  // its bundle was replaced
    }
    return LoadFirst(m_SoundList, SOUND_TYPE::SE, key);
}

void SoundManager::Release(bool resident) {
    for (Settings* table : {&m_SEs, &m_BGMs}) {
        std::erase_if(*table, [&](const auto& entry) {
            if (entry.second.Resident != resident) return false;
            Resources::Destroy(entry.second.Clip.Get());
            return true;
        });
    }
}

// Looks among the effects first and stops at the first hit, so a key in both tables loses just its
// effect. Pass a std::string: a bare literal would convert to bool and choose the overload above.
void SoundManager::Release(const std::string& key) {
    for (Settings* table : {&m_SEs, &m_BGMs}) {
        const auto found = table->find(key);
        if (found == table->end()) continue;
        Resources::Destroy(found->second.Clip.Get());
        table->erase(found);
        return;
    }
    Debug::LogError("no Sound Setting found:{}", key);
}

void SoundManager::Release(const std::vector<std::string>& keys) {
    for (const std::string& key : keys) Release(key);
}

// Playing

int SoundManager::PlaySound(const std::string& key, SOUND_KIND kind, float fadeTime, bool loop,
                            float volumeRatio, float pitch) {
    // TryPlay sets it only on success, so an error comes back as 0.
    int handle = 0;
    const ErrorCode error = TryPlay(key, kind, fadeTime, loop, volumeRatio, pitch, handle);
    if (error != ErrorCode::NO_ERR) Debug::LogError("[SOUND_ERROR]{}:{}", key, ToText(error));
    return handle;
}

SoundManager::ErrorCode SoundManager::TryPlay(const std::string& key, SOUND_KIND kind,
                                              float fadeTime, bool loop, float volumeRatio,
                                              float pitch, int& handle) {
    const bool isMusic = kind == SOUND_KIND::BGM;
    // Asked before anything is loaded, because loading music empties `m_BGMs`. CheckPlay ignores
    // the kind, so an effect with this key also blocks the music.
    if (isMusic && CheckPlay(key)) return ErrorCode::ERR_CHECK_PLAY_FAILED;
    // This only finds an idle object. Nothing is changed in it until Init, so the returns before
    // that leave it free.
    SoundObject* const sound = GetWork();
    if (!sound) return ErrorCode::ERR_SOUND_OBJ_NOT_FOUND;
    const SoundSetting* const setting = LoadSoundSetting(key, kind);
    if (!setting) return ErrorCode::ERR_SOUND_SETTING_NOT_FOUND;
    // A tap may reach several screens that answer with the same sound: it is heard once.
    const auto twin = std::ranges::find_if(m_Object, [&](const SoundObject& other) {
        return !isMusic && other.HasJustBegun(setting->Clip);
    });
    if (twin != m_Object.end()) {
        // The second caller shares the handle of the sound already begun; stopping it by that
        // handle stops it for both.
        handle = twin->GetHandle();
        return ErrorCode::NO_ERR;
    }
    const Ref<Node>& source = isMusic ? m_BGMSource : m_SESource;
    if (!source) return ErrorCode::ERR_SOUND_AUDIO_SOURCE_NOT_FOUND;
    if (!sound->Init(source, Owner())) return ErrorCode::ERR_SOUND_AUDIO_INIT_FAILED;
    // The two volumes multiply: 0.8 in the list and a ratio of 0.5 give 0.4.
    sound->Play(kind, key, setting->Clip, fadeTime, setting->Volume * volumeRatio, loop,
                isMusic ? MixerGroup::Music : MixerGroup::Effects, pitch);
    handle = sound->GetHandle();
    return ErrorCode::NO_ERR;
}

// Null when all are busy: the new sound is then dropped with an error, and none in play is cut off
// for it.
SoundObject* SoundManager::GetWork() {
    const auto free = std::ranges::find_if(m_Object, &SoundObject::IsReady);
    return free == m_Object.end() ? nullptr : &*free;
}

}  // namespace game
