/*
 * Fits a dialog's frame, shadow, edges and contents to a height and to its text. When the text
 * changes, OnLate measures it and MakeRoom shifts the contents; MakeRoom and SetHeight both leave
 * the outer parts to Grow. m_room holds the text's extra height, which is taken off before a new
 * measurement.
 */
#include "toolkit/DialogFrame.h"

#include <algorithm>

#include "engine/core/ClassInfo.h"
#include "toolkit/UiRoot.h"

namespace toolkit {

COMPONENT(DialogFrame)

namespace {

constexpr int Largest = UiRoot::LeastHeight - 80;  // some of the screen shows around it

void MoveUp(Node& node, float units) {
    node.SetLocalPosition(node.LocalPosition() + Vec3(0, units, 0));
}

}  // namespace

void DialogFrame::OnWake() {
    if (height > 0) SetHeight(height);
}

void DialogFrame::OnLate() {
    if (!message || message->Text() == m_fitted || message->GetOverflow() != Overflow::Shrink)
        return;
    m_fitted = message->Text();
    const int place = message->Height() - m_room, least = frame->Height() - m_room;
    // GrowHeight gives the full height that the text needs. The old mode and height come back at
    // once, since MakeRoom counts from them.
    message->SetOverflow(Overflow::GrowHeight);
    const int needed = message->Height();
    message->SetOverflow(Overflow::Shrink);
    message->SetHeight(place + m_room);
    // A place of 100 and a need of 160 give a room of 60, or 40 if the frame is 40 short of
    // Largest.
    MakeRoom(std::clamp(needed - place, 0, std::max(Largest - least, 0)));
}

void DialogFrame::SetHeight(int units) {
    height = units;
    Grow(units + m_room - frame->Height());
}

void DialogFrame::MakeRoom(int units) {
    // Going from 60 to 20 gives -40, so a shorter text moves everything back.
    const int more = units - std::exchange(m_room, units);
    if (more == 0) return;
    const float half = static_cast<float>(more) / 2;
    Node& own = message->Owner();
    const float low = own.LocalPosition().y + message->Area().low.y;
    const float high = own.LocalPosition().y + message->Area().high.y;
    for (const auto& node : Owner().Children()) {
        const bool isEdge = node == top || node == bottom || node == &frame->Owner();
        if (isEdge || node == &shadow->Owner() || node == &own) continue;
        const float y = node->LocalPosition().y;
        const auto plate = node->Get<Widget>();
        if (y >= high)
            MoveUp(*node, half);
        else if (y <= low)
            MoveUp(*node, -half);
        else if (plate && plate->Height() >= message->Height())
            plate->SetHeight(plate->Height() + more);
    }
    message->SetHeight(message->Height() + more);
    // With its pivot at the top (1) the text would grow downwards only; half the growth moves it
    // up again.
    MoveUp(own, (message->Pivot().y - 0.5f) * static_cast<float>(more));
    Grow(more);
}

void DialogFrame::Grow(int units) {
    frame->SetHeight(frame->Height() + units);
    shadow->SetHeight(shadow->Height() + units);
    const float half = static_cast<float>(units) / 2;
    MoveUp(*top, half);
    MoveUp(*bottom, -half);
}

}  // namespace toolkit
