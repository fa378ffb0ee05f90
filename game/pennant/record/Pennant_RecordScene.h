/*
 * Declares the view that requests the match history, owns the data read from the reply and passes
 * it to its UI, which it also hides.
 */
#pragma once

#include <string>

#include "game/pennant/PennantRoot.h"
#include "game/pennant/record/PennantRecord.h"
#include "game/pennant/record/Pennant_RecordUI.h"

namespace game {

/// The view of earlier matches.
class Pennant_RecordScene : public PennantView {
public:
    Routine Initialize() override;
    void ShowDBRequestCallback(const JSONElement& reply);
    void Hide() override { m_RecordUI->Hide(); }

    FIELDS(m_RecordUI)

private:
    Need<Pennant_RecordUI> m_RecordUI;
    PennantRecord m_Data;
};

}  // namespace game
