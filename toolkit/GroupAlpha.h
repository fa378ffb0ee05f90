#pragma once

#include "engine/core/Fields.h"
#include "toolkit/PanelPart.h"

namespace toolkit {

/// One alpha for every widget below its node.
class GroupAlpha : public PanelPart {
public:
    void OnFieldsWritten() override { AlphaChanged(); }

    float Alpha() const { return m_alpha; }
    void SetAlpha(float alpha);

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("alpha", m_alpha);
    }

protected:
    Rank PartRank() const override { return Rank::Group; }
    float OwnAlpha() const override { return glm::clamp(m_alpha, 0.0f, 1.0f); }

private:
    float m_alpha = 1;
};

}  // namespace toolkit
