/*
 * Reads a draw from JSON and keeps it as static state, with an index to the entry on show.
 * Deserialize replaces the draw but leaves the index, the time scale and the skip mark alone;
 * Release resets them, so it belongs between two draws. Pointers from GetCurrentGachaCharaData go
 * stale with either call.
 */
#include "game/cards/gacha/GachaData.h"

#include <algorithm>

#include "game/app/Debug.h"
#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/CharaData.h"

namespace game::Gacha {

GachaChara::GachaChara(const JSONElement& entry) {
    if (UtilJSON::HasValue(entry, "chara")) {
        charaData = Dugout::CharaData::Create(entry);
    } else {
        itemData = std::make_shared<GachaItemData>(UtilJSON::Deserialize<GachaItemData>(entry));
    }
    const JSONElement effect = entry.getElement("gachaEffect");
    if (!effect) return;
    UtilJSON::Deserialize(gachaEffect, effect);
    if (gachaEffect.dummyEffectGroup == 0) return;
    if (UtilJSON::HasValue(effect, "dummyChara")) {
        gachaEffect.dummyChara = Dugout::CharaData::Create(effect.getElement("dummyChara"));
    } else {
        // The dummy stays null, so HasDummyChara is false and the real card shows from the start.
        Debug::LogError("Uncontained dummyChara");
    }
}

bool GachaChara::HasDummyChara() const {
    return charaData && gachaEffect.dummyEffectGroup != 0 && gachaEffect.dummyChara &&
           !gachaEffect.dummyChara->charaId.empty();
}

void GachaData::Deserialize(const JSONElement& param) {
    gachaEffectOnce = std::make_shared<GachaEffectOnce>();
    UtilJSON::Deserialize(*gachaEffectOnce, param.getElement("gachaEffectOnce"));
    gachaCharas.clear();
    const JSONElement entries = param.getElement("gachaCharas");
    for (const JSONElement& entry : entries) gachaCharas.emplace_back(entry);
}

void GachaData::Release() {
    // Has to come first: IsMate and IsSkipping read what the lines below reset.
    isSkippedPrevMateGacha = IsMate() && IsSkipping();
    gachaEffectOnce = nullptr;
    gachaCharas.clear();
    m_GachaCharaIndex = 0;
    currentTimeScale = GachaTimeScaleState::Normal;
    skippedGachaCharaIndex = 0;
}

const GachaChara* GachaData::GetCurrentGachaCharaData() {
    return IsEndGachaCharas() ? nullptr : &gachaCharas[static_cast<size_t>(m_GachaCharaIndex)];
}

int GachaData::GetGachaCharaSeason() {
    const auto card = std::ranges::find(gachaCharas, false, &GachaChara::IsItem);
    return card == gachaCharas.end() ? 0 : card->charaData->season;
}

bool GachaData::IsSkippedRarityUpEffect() {
    // Skipped at index 2, entry 2 still shows its dummy first; from entry 3 on the dummy is left
    // out.
    return IsSkipping() && m_GachaCharaIndex > skippedGachaCharaIndex;
}

Dugout::Chara GachaData::GetCurrentBackScreenCharaData() {
    const GachaChara* current = GetCurrentGachaCharaData();
    if (!current) return nullptr;
    const bool showsDummy = current->HasDummyChara() && !IsSkippedRarityUpEffect();
    // For an item both ways lead to null: it has no charaData, and so HasDummyChara is false.
    return showsDummy ? current->gachaEffect.dummyChara : current->charaData;
}

bool GachaData::IsTobboAuraEffect() {
    return gachaEffectOnce &&
           gachaEffectOnce->aura == static_cast<int>(GachaEffectOnce::AuraType::PREMIERE);
}

bool GachaData::IsTobboScreenEffect() {
    const GachaChara* current = GetCurrentGachaCharaData();
    // The screen belongs to one entry, the aura above to the whole draw, so the two answers can
    // differ.
    return current && current->gachaEffect.Screen() == ScreenType::PREMIERE;
}

}  // namespace game::Gacha
