/*
 * Plays the scenes that come between pitches: the special panel's change, a steal and a lucky
 * panel. Init must run first, as it supplies the shared battle data that the other methods read
 * and whose flags they clear. ShowSkillCutIn then awaits the scenes that are due in a fixed order,
 * and each one brings panels, runners or HUD up to date before it ends.
 */
#include "game/events/slugger/batting/YakyuBanSkills.h"

#include <algorithm>

#include "game/app/SoundCalls.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(YakyuBanSkills)

namespace {

constexpr const char* ChangeSound = "5";
constexpr float ChangeSeconds = 2;  // to look at a panel that has changed

}  // namespace

void YakyuBanSkills::Init(std::shared_ptr<YakyuBanData> data, bool isNewBattle) {
    m_Data = std::move(data);
    const auto panels = m_Data->GetEnablePanels();
    const auto special = std::ranges::find(panels, true, &YakyuBanData::BattingPanel::special);
    if (special == panels.end()) return;
    // A new battle only stores the id, which ShowSkillCutIn uses up later. A battle that goes on
    // stores nothing, so its panel isn't announced a second time.
    if (isNewBattle) {
        m_SpecialPanelId = special->id;
    } else {
        m_PanelUI->ChangeSpecialPanel(special->id, false);
        m_BattingUI->UpdateUI_Special(special->id);
    }
}

Routine YakyuBanSkills::ShowSkillCutIn() {
    // A reference, not a copy: the lucky flag is read as it stands after the steal has been shown.
    const auto& due = m_Data->m_Status;
    if (m_SpecialPanelId) co_await ChangeSpecialPanel(*m_SpecialPanelId);
    if (due.steal) co_await Skill_Steal();
    if (due.lucky) co_await Skill_Lucky();
}

Routine YakyuBanSkills::ShowChance() {
    m_BattingUI->SetIsHomeRun(true);
    co_await m_SkillUI->Show(*m_Data->Batter());
}

Routine YakyuBanSkills::ChangeSpecialPanel(int panelId) {
    // Cleared first, so the change is announced once even if the routine ends early below. The id
    // was passed by value and outlives the reset.
    m_SpecialPanelId.reset();
    // The search may find nothing or a target of another kind; only a hit panel can become
    // special.
    if (!dynamic_cast<YakyuBan_HitPanel*>(m_PanelUI->SearchPanel(panelId).Get())) co_return;
    co_await m_SkillUI->ShowSpecial();
    const auto panel = m_PanelUI->ChangeSpecialPanel(panelId, true);
    panel->SetTargetScale(m_PanelUI->GetTargetScale(*panel, *m_Data), nullptr);
    SoundCalls::PlaySE(ChangeSound, 1);
    co_await Seconds(ChangeSeconds);
    m_BattingUI->UpdateUI_Special(panelId);
    if (!UtilTutorial::HaveData(TutorialIds::YAKYUBAN_ITEM_PANEL)) co_return;
    // The overlay's texture is held just while the explanation is open, so each SetTexture here
    // needs its ReleaseTexture.
    GUIOverlayManager::I()->SetTexture();
    co_await Explain(TutorialIds::YAKYUBAN_ITEM_PANEL);
    GUIOverlayManager::I()->ReleaseTexture();
}

Routine YakyuBanSkills::Skill_Steal() {
    // Taken before AdvancedRunner is called, because the animation starts from the old bases while
    // the scoreboard, the map and the figures are drawn from the data afterwards.
    const auto before = m_Data->GetRunners();
    // Cleared before the check for a runner, so a steal without one is dropped and not tried again
    // at the next cut-in.
    m_Data->m_Status.steal = false;
    const auto runner = m_Data->AdvancedRunner();
    if (!runner) co_return;
    m_RunnerStateUI->Hide(m_Data->lightMode);
    co_await m_SkillUI->Show(*runner);
    m_RunnerUI->Setup(before, m_Data->m_Status.runs, 0);
    co_await m_RunnerUI->Steal(before);
    m_BattingUI->UpdateScoreBoard(*m_Data);
    m_BattingUI->UpdateMap(*m_Data);
    m_RunnerPositioner->SetRunner(*m_Data);
    m_RunnerStateUI->Hide(m_Data->lightMode);
}

Routine YakyuBanSkills::Skill_Lucky() {
    const int id = m_Data->m_Status.luckyPanel;
    // As with the steal, the flag is used up even when the panel can't be found.
    m_Data->m_Status.lucky = false;
    if (!m_PanelUI->SearchPanel(id)) co_return;
    m_RunnerStateUI->Hide(m_Data->lightMode);
    co_await m_SkillUI->Show(*m_Data->Batter());
    const auto panel = m_PanelUI->LuckyPanel(id);
    SetSkillCamera(panel->Owner(), YakyuBan::SkillCameraType::PANEL);
    m_PanelUI->ChangeLuckyPanelScale(id);
    SoundCalls::PlaySE(ChangeSound, 1);
    co_await Seconds(ChangeSeconds);
    // The skill camera stays on for the whole wait, so that the panel's growth can be seen, and
    // must go off before the routine ends.
    m_SkillCamera->SetActive(false);
    m_BattingUI->UpdateUI_LuckySkill(id, YakyuBan::PanelType::SingleHit);
}

void YakyuBanSkills::SetSkillCamera(const Node& target, YakyuBan::SkillCameraType type) {
    const Vec3 place = SetSkillCameraPosition(target, type);
    m_SkillCamera->SetPosition(place);
    m_SkillCamera->SetRotation(LookRotation(target.Position() - place));
    m_SkillCamera->SetActive(true);
}

Vec3 YakyuBanSkills::SetSkillCameraPosition(const Node& target,
                                            YakyuBan::SkillCameraType type) const {
    // With the default offset, a panel at (10, 0, 60) puts the camera at (10, 9, 30), from where
    // SetSkillCamera turns it back towards the panel.
    return type == YakyuBan::SkillCameraType::PANEL ? target.Position() + m_SkillCameraPosition
                                                    : m_HomeBase->Position();
}

}  // namespace game
