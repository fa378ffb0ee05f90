#pragma once

#include "game/Game.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// An item of which the player can spend some: its picture, how many he has and how many he spends.
class ItemCountButton : public Component {
public:
    using Callback = std::function<void(int index)>;

    void OnWake() override;

    /// `index`: its place among the others; `id`: the item's.
    void Initialize(int index, int id, Callback callback);
    void Setup(int count);  // how many there are; none is spent
    void SetUseCount(int n);
    void SetSelected(bool selected) { m_SelectFrame->SetActive(selected); }
    void SetEnable(bool enable);

    FIELDS(m_IconTexture, m_CountLabel, m_MyButton, m_SelectFrame, m_SelectUseFrame,
           m_selectUseLabel)

private:
    Need<PictureView> m_IconTexture;
    Need<Label> m_CountLabel;
    Need<Button> m_MyButton;
    Need<Node> m_SelectFrame;
    Need<Node> m_SelectUseFrame;
    Need<Label> m_selectUseLabel;
    int m_nIndex = 0;
    Callback m_Callback;
};

class GradeGuidebookSet : public ItemCountButton {};  // a book that raises the grade
class SubAbiMagazineSet : public ItemCountButton {};  // a magazine that raises the main ability

}  // namespace game
