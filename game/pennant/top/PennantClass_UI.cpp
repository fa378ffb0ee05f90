/*
 * Shows the news of a promotion, a demotion or an unchanged class. Setparam must come first: it
 * loads the atlas, fills the parts and stores both callbacks. Show then plays the entrance, and
 * Hide switches all off, reports to the caller and unloads the atlas.
 */
#include "game/pennant/top/PennantClass_UI.h"

#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(PennantClass_UI)

namespace {

struct News {
    const char *banner, *secretary, *text;
};

// The sign alone decides: 2 and 1 both give Up, -1 gives Down, 0 gives Same. The text of Same has
// no {0}, and fmt ignores the class number passed to it.
const News& NewsOf(int classDiff) {
    static constexpr News Up{"result_promote", "hisho_promote.png",
                             "[ffce00]CLASS{0}昇格おめでとうございます！[-]\n"
                             "この先も負けないでください！！\n今日も頑張りましょう"};
    static constexpr News Down{"result_demote", "hisho_demote.png",
                               "[00ccff]CLASS{0}に降格してしまいました[-]\n"
                               "戦力を整え再度昇格を目指しましょう！"};
    static constexpr News Same{"result_stay", "hisho_promote.png",
                               "CLASSの変動はありませんでした\n勝利を重ねて昇格を目指しましょう！"};
    return classDiff > 0 ? Up : classDiff < 0 ? Down : Same;
}

}  // namespace

void PennantClass_UI::Reset() {
    for (Node* part : {&m_ClassFlag->Owner(), &m_Promote->Owner(), &m_Hisho->Owner(), m_Popup.Get(),
                       m_Backbutton.Get()}) {
        part->SetActive(false);
    }
}

void PennantClass_UI::Setparam(const PennantData& param, Action onShowCallback,
                               Action onHideCallback) {
    const auto& user = param.user;
    const News& news = NewsOf(param.action.classDiff);
    // The atlas is loaded before the sprites below are chosen by name.
    m_AtlasManager.LoadAtlas();
    Reset();
    Owner().SetActive(true);
    m_ShowCallback = std::move(onShowCallback);
    m_HideCallback = std::move(onHideCallback);
    m_ClassFlag->SetSprite(fmt::format("flag_{}", user.nowClass));
    m_Promote->SetSprite(news.banner);
    // The text is picked at run time, so fmt can't check it when compiling; a malformed
    // placeholder would throw here.
    m_RankLabel->SetText(fmt::format(fmt::runtime(news.text), user.nowClass));
    const auto& bundles = AssetBundleManager::order();
    bundles->LoadTexture(m_cBGImage, AssetBundleId::PENNANT2016, "pennant_other", {});
    bundles->Load<Texture>(
        AssetBundleId::PENNANT2016, news.secretary,
        Bind(this, [this](const Ref<Texture>& picture) { m_Hisho->SetTexture(picture); }));
    m_cPlayer->SetParam({.userSummary = {.name = user.name, .lv = user.lv, .team = user.teamId},
                         .rankInfo = {.rank = user.ranking,
                                      .point = user.racePoint,
                                      .winCount = user.winCount,
                                      .loseCount = user.loseCount},
                         .leaderThumbPath = user.leaderImgUrl},
                        false);
    m_cPlayer->LasyLoadTexture();
}

void PennantClass_UI::Show() {
    Owner().SetActive(true);
    PlayInAnimation(nullptr);
}

void PennantClass_UI::OnShowCallback() {
    if (m_ShowCallback) m_ShowCallback();
}

void PennantClass_UI::Hide() {
    GuiSoundHelper::PlayNoSound();
    Reset();
    Owner().SetActive(false);
    // The callback runs from a copy, so it may replace m_HideCallback through Setparam without
    // destroying the function being run.
    if (const Action callback = m_HideCallback) callback();
    m_AtlasManager.UnloadAtlas();
}

void PennantClass_UI::OnDestroy() {
    // Clearing the pictures drops their hold on the textures when the screen goes.
    m_cBGImage->SetTexture(nullptr);
    m_Hisho->SetTexture(nullptr);
}

}  // namespace game
