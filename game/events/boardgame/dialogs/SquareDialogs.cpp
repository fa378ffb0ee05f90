#include "game/events/boardgame/dialogs/SquareDialogs.h"

#include "engine/data/Random.h"
#include "game/app/SoundCalls.h"
#include "game/events/boardgame/SugorokuGameData.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(SugorokuGame::StadiumDialog)
COMPONENT(SugorokuGame::GetExperienceDialog)
COMPONENT(SugorokuGame::BonusAreaTraverseDialog)

}  // namespace game

namespace game::SugorokuGame {

void StadiumDialog::Show(int fans, int count, int maxCount, const std::string& itemName,
                         const std::string& imgPath, CloseCallback callback) {
    const bool isWon = count == maxCount;
    ShowSquare(static_cast<int>(PanelId::STADIUM));
    m_Normal->SetActive(!isWon);
    m_GetIncentive->SetActive(isWon);
    m_FanGetText->SetText(fmt::format("[ffff00]{}人[-]のファンを獲得", fans));
    if (isWon) {
        m_GetItemText->SetText(fmt::format("更に\n{}をGET!", itemName));
        ShowRowPicture(m_Item, imgPath);
    } else {
        m_Text->SetText(fmt::format("スタジアムマスにあと[22FF08]{}回[-]止まると\n{}をGET!",
                                    maxCount - count, itemName));
    }
    Open(std::move(callback));
}

void GetExperienceDialog::Show(int exp, int guildExp, int fans, bool isLevelUp,
                               CloseCallback callback) {
    ShowSquare(static_cast<int>(PanelId::EXPERIENCE));
    std::string text = fmt::format("【経験値】[406EF9]{}[-]を獲得\n", exp);
    if (guildExp != 0) text += fmt::format("【リーグ経験値】[406EF9]{}[-]を獲得\n", guildExp);
    text += fmt::format("さらに[ffff00]{}[-]のファンを獲得", fans);
    if (isLevelUp) text += "\nレベルアップしました!";
    m_Text->SetText(text);
    Open(std::move(callback));
}

void BonusAreaTraverseDialog::Show(int fans, CloseCallback callback) {
    ShowTexture(m_Title, "success");
    m_IncentiveText->SetText(
        fmt::format("{}人のファンを獲得！", fans < 1 ? "XXXX" : std::to_string(fans)));
    const char* const voice = playVoiceNames[Random::Range(0, 100) % playVoiceNames.size()];
    Open(std::move(callback), [voice] { SoundCalls::PlaySE(voice, 1); });
}

}  // namespace game::SugorokuGame
