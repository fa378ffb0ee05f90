/*
 * Lets the player split his points between cost and stamina and hands the split to a callback on
 * closing. Setup stores the figures and the callback, the click handlers move points between
 * m_nPoint, m_AddCost and m_AddStamina, and UpdateLabels shows them after each change. The sum of
 * these three stays equal to the points given to Setup. The stored growth isn't changed by a
 * click; CloseCallback passes on the added amounts.
 */
#include "game/batting/modes/Levelup2016.h"

#include "engine/core/Text.h"
#include "game/app/SoundCalls.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/PictureView.h"

namespace game {

COMPONENT(Levelup2016)

void Levelup2016::Show(const Growth& growth, LevelUpCloseCallback closeCallback) {
    Setup(growth, std::move(closeCallback));
    if (growth.isLevel) {
        AssetBundleManager::order()->Load<Texture>(
            AssetBundleId::COMMON2016, "LEVELUP",
            Bind(this, [this](const Ref<Texture>& texture) { ShowPicture(texture); }));
    }
    PlayInAnimation(nullptr);
}

void Levelup2016::Setup(const Growth& growth, LevelUpCloseCallback closeCallback) {
    if (growth.isLevel) SoundCalls::PlaySE("29", 1);
    // Comes before UpdateLabels, which picks its text by whether this widget is enabled.
    m_Levelup->SetEnabled(growth.isLevel);
    m_LevelUpCloseCallback = std::move(closeCallback);
    m_cCloseCallback = [this](int) { CloseCallback(); };
    m_AddCost = m_AddStamina = 0;
    m_growth = growth;
    m_nPoint = growth.points;
    UpdateLabels();
}

void Levelup2016::ShowPicture(const Ref<Texture>& texture) {
    if (const auto picture = m_Levelup->Get<PictureView>()) picture->SetTexture(texture);
}

void Levelup2016::CloseCallback() {
    ShowPicture(nullptr);
    // A copy: what it does may show this dialog again.
    if (const auto callback = m_LevelUpCloseCallback) callback({m_AddCost, m_AddStamina});
}

void Levelup2016::UpdateLabels() {
    constexpr std::string_view info = "コスト/スタミナ全回復!!\n能力値[POINT]獲得!!";
    constexpr std::string_view glowOnlyInfo = "能力値[POINT]獲得!!";
    auto added = [](int count) { return count > 0 ? fmt::format("(+{})", count) : std::string(); };
    m_Point->SetText(std::to_string(m_nPoint));
    m_Info->SetText(Replace(m_Levelup->Enabled() ? info : glowOnlyInfo, "[POINT]",
                            std::to_string(m_growth.gained)));
    m_Cost->SetText(std::to_string(m_growth.cost) + added(m_AddCost));
    // The base and the addition stay apart: 1990 with 10 added shows "1990(+10)(上限)".
    m_Stamina->SetText(std::to_string(m_growth.stamina) + added(m_AddStamina) +
                       (m_growth.stamina + m_AddStamina >= StaminaLimit ? "(上限)" : ""));
}

int Levelup2016::StaminaRoom() const {
    // Stamina already past the limit gives 0, not a negative room that the random split would
    // subtract.
    return std::max(0, StaminaLimit - m_growth.stamina - m_AddStamina);
}

void Levelup2016::OnClickSelect(const Ref<Node>&, int nNum) {
    const bool isStamina = nNum == 1;
    if (m_nPoint < 1 || (nNum != 0 && !isStamina)) return;
    if (isStamina && StaminaRoom() == 0) return;
    GuiSoundHelper::PlayOKSound();
    ++(isStamina ? m_AddStamina : m_AddCost);
    --m_nPoint;
    UpdateLabels();
}

void Levelup2016::OnClickMisc(const Ref<Node>& obj) {
    const std::string name = ToUpper(obj->Name());
    if (name.find("CANCEL") != name.npos) {
        GuiSoundHelper::PlayNoSound();
        m_nPoint += std::exchange(m_AddCost, 0) + std::exchange(m_AddStamina, 0);
    } else if (name.find("RANDOM") != name.npos) {
        GuiSoundHelper::PlayOKSound();
        // Worked out before m_nPoint is emptied, since the share depends on it. Of 7 points 3 go
        // to stamina and 4 to cost; with room for only 1, cost gets 6.
        const int toStamina = std::min(StaminaShare(), StaminaRoom());
        m_AddStamina += toStamina;
        m_AddCost += std::exchange(m_nPoint, 0) - toStamina;
    } else {
        return;
    }
    UpdateLabels();
}

void Levelup2016::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
