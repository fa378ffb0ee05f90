#pragma once

#include <vector>

#include "game/exchange/AnniversaryMedalData.h"
#include "game/exchange/ItemExchangeTopUI.h"
#include "toolkit/PictureView.h"

namespace game {

/// The anniversary's exchange: a page for each feature, with medals of its own.
class AnniversaryMedalExchangeTopUI : public ItemExchangeTopUI {
public:
    void Show();
    /// Round from the last page to the first.
    void SetExchangePage(bool forward);

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(ItemExchangeTopUI, m_TitleHeader, m_CurrentMedalIcon, m_PageTitle, m_LeftButton,
              m_RightButton)

private:
    static Ref<Texture> Picture(const std::string& name);
    Routine Choose(size_t record) override;
    void OnClickOKMedalExchangeDialog(const JSONElement& reply);

    Need<PictureView> m_TitleHeader, m_CurrentMedalIcon;
    Need<Label> m_PageTitle;
    Need<Node> m_LeftButton, m_RightButton;
    size_t m_ListPage = 0;
    std::vector<AnniversaryMedalItemLineData> m_shown;
};

}  // namespace game
