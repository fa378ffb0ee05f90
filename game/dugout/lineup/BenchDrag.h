#pragma once

#include <algorithm>

#include "engine/core/Time.h"
#include "game/dugout/lists/DugoutCharaDragThumbnail.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "toolkit/Picker.h"
#include "toolkit/ScrollView.h"

namespace game {

/// Lets cards be dragged onto each other, from a strip as well as from slots: one that is held, or
/// pulled out of the strip, follows the finger. `Base` is what the strip is otherwise, `RowType`
/// the component that shows a card:
///
///     class DugoutSubMemberList : public BenchDrag<DugoutCharaListBase, DugoutCharaDataListUI>
template <class Base, class RowType>
class BenchDrag : public Base {
public:
    using Row = Ref<RowType>;

    void OnEnable() override {
        auto& gestures = World::Get<SceneGestures>();
        gestures.onTouchDown.Add(this, &BenchDrag::OnTouchDown);
        gestures.onTouch.Add(this, &BenchDrag::OnTouch);
        gestures.onTouchUp.Add(this, &BenchDrag::OnTouchUp);
    }
    void OnDisable() override {
        auto& gestures = World::Get<SceneGestures>();
        gestures.onTouchDown.Remove(this);
        gestures.onTouch.Remove(this);
        gestures.onTouchUp.Remove(this);
    }

    /// From the moment when a card is picked up to the end of the frame in which it is dropped.
    bool IsCatching() const { return bool(m_CatchCharaUI) || m_droppedAt == Time::RealNow(); }

protected:
    virtual ScrollView& Strip() = 0;
    virtual DugoutCharaDragThumbnail& DragThumbnail() = 0;
    /// The caught card has left its place: shows where it could go.
    virtual void ShowPreviews() = 0;
    /// On which row a card is dropped there: one with a card, maybe its own.
    virtual Row TargetAt(Vec2 point) const { return CardAt(point); }
    /// It was dropped on that row. Ends in CloseAllAfterState, at once or
    /// when the server has answered; `m_bDBRequest` holds back the next card until then.
    virtual void Drop(const Row& target) = 0;
    /// The drag is over: clears all that it has shown.
    virtual void CloseAllAfterState() {
        m_CatchCharaUI = m_BufferSubChara = nullptr;
        m_bDBRequest = false;
        Strip().SetEnabled(true);
        DragThumbnail().UnSetTexture();
    }
    /// For a strip that goes in the middle of a drag.
    void CancelDrag() {
        m_BufferSubChara = nullptr;
        if (m_CatchCharaUI) CloseAllAfterState();
    }

    bool HoldsRow(const Row& row) const { return this->Owner().Contains(row->Owner()); }

    static Row RowAt(Vec2 point) {
        const Ref<Node> node = World::Get<Picker>().At(point);
        return node ? node->GetAbove<RowType>() : nullptr;
    }

    float m_longTapTime = 0.15f;          // seconds
    float m_UIHoldSlideDistance = 10;     // pixels: picks it up before that
    float m_UINotHoldSlideDistance = 20;  // … sideways: the strip scrolls

    Row m_CatchCharaUI;  // dragged
    bool m_bDBRequest = false;

private:
    static bool IsBlocked() { return GUIOverlayManager::I()->IsActiveBlockTouch(); }

    static Row CardAt(Vec2 point) {
        const Row row = RowAt(point);
        return row && row->GetCharaData() ? row : nullptr;
    }

    void OnTouchDown(Vec2 point) {
        if (m_bDBRequest || IsBlocked() || World::Get<Input>().TouchCount() > 1) return;
        m_BufferSubChara = CardAt(point);
        m_touchingTime = 0;
        m_firstTouchPosition = point;
    }

    void OnTouch(Vec2 point) {
        if (World::Get<Input>().TouchCount() > 1) {
            m_BufferSubChara = nullptr;
            return;
        }
        if (m_CatchCharaUI) DragThumbnail().SetLocalPositionFromMousePoint(point);
        if (!m_BufferSubChara || m_bDBRequest) return;
        if (IsBlocked()) {
            m_BufferSubChara = nullptr;
            return;
        }
        m_touchingTime += Time::Delta();
        // First where it is: on a slow phone a swipe may take as long as a hold before it is seen.
        if (!IsPulledOut(m_firstTouchPosition - point) && m_touchingTime < m_longTapTime) return;
        if (const Row caught = std::exchange(m_BufferSubChara, nullptr)) Catch(caught);
    }

    /// Forgets the touch when it only scrolls the strip.
    bool IsPulledOut(Vec2 slide) {
        if (!HoldsRow(m_BufferSubChara)) return glm::length(slide) > m_UIHoldSlideDistance;
        const Vec2 way = glm::abs(slide);
        if (way.x > way.y && way.x > m_UINotHoldSlideDistance) {
            m_BufferSubChara = nullptr;
            return true;
        }
        return way.y > m_UIHoldSlideDistance;
    }

    void Catch(const Row& row) {
        m_CatchCharaUI = row;
        GuiSoundHelper::PlayNoSound();
        DragThumbnail().SetTexture(row->GetThumbnailTexture());
        Strip().Release();
        Strip().SetEnabled(false);
        ShowPreviews();
    }

    void OnTouchUp(Vec2 point) {
        // Only the last finger drops it.
        if (!std::ranges::all_of(World::Get<Input>().Touches(), &Touch::up)) return;
        m_BufferSubChara = nullptr;
        if (!m_CatchCharaUI || m_bDBRequest) return;
        m_droppedAt = Time::RealNow();
        if (const Row target = IsBlocked() ? nullptr : TargetAt(point)) return Drop(target);
        CloseAllAfterState();
    }

    Row m_BufferSubChara;  // touched, and not yet dragged
    float m_touchingTime = 0;
    Vec2 m_firstTouchPosition{0};
    double m_droppedAt = -1;
};

}  // namespace game
