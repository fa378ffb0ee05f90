#pragma once

#include <string>

#include "game/pennant/PennantRoot.h"
#include "game/pennant/record/PennantRecord.h"
#include "game/pennant/record/Pennant_RecordUI.h"

namespace game {

/// The view of earlier matches.
class Pennant_RecordScene : public PennantView {
public:
    void Initialize(PennantRoot& cRoot, Action onShowCallback) override;
    void ShowDBRequestCallback(const std::string& json);
    void Hide() override { m_RecordUI->Hide(); }

    FIELDS(m_RecordUI)

private:
    Need<Pennant_RecordUI> m_RecordUI;
    PennantRecord m_Data;
};

}  // namespace game
