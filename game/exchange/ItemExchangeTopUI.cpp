/*
 * Carries what the medal exchanges share: scroll arrows, the medal count and the message after an
 * exchange. OnFrame sets the arrows from the list's position, and a press on a row's button starts
 * the subclass's Choose with that row's record.
 */
#include "game/exchange/ItemExchangeTopUI.h"

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

namespace {

constexpr float SCROLL_ARROW_LEFT_LIMIT = 0.01f, SCROLL_ARROW_RIGHT_LIMIT = 0.99f;

}  // namespace

void ItemExchangeTopUI::OnFrame() {
    const ScrollView& view = *m_List->view;
    const bool isLong = view.Exceeds(ScrollDirection::Vertical);
    // Position 0 is the top and 1 the bottom. At 0.5 both arrows show, at 0.005 just the lower
    // one; a list that fits shows neither.
    const float place = isLong ? view.Position().y : 0;
    m_UpButton->SetActive(isLong && place > SCROLL_ARROW_LEFT_LIMIT);
    m_DownButton->SetActive(isLong && place < SCROLL_ARROW_RIGHT_LIMIT);
}

void ItemExchangeTopUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (name == "ExchangeButton") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(Choose(m_List->RecordOf(*obj)));
    } else if (name == "Up" || name == "Down") {
        GuiSoundHelper::PlayOKSound();
        m_List->view->Push(name == "Up" ? m_fScrollDelta : -m_fScrollDelta);
    }
}

void ItemExchangeTopUI::SetupCurrentMedal(int count) {
    // The number is kept beside the label, since Choose passes it to the dialog as the medals
    // held.
    m_CurrentMedalNum = count;
    m_CurrentMedalLabel->SetText(std::to_string(count));
}

void ItemExchangeTopUI::ShowReceived(const JSONElement& reply, std::string one,
                                     std::string several) {
    const JSONElement exchanged = reply.get("exchanged");
    const JSONElement item = exchanged.get("items").get(0);
    const int count = exchanged.getValueInt("count");
    const std::string name = item.getValueString("text");
    // The text is picked at run time, hence fmt::runtime. The one for a single unit may leave out
    // {1}, as fmt ignores arguments that are not used.
    const std::string comment = fmt::format(fmt::runtime(count == 1 ? one : several), name, count);
    ShowGain("交換しました！", comment, {item.getValueString("imgPath")});
}

}  // namespace game
