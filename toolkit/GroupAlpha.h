/*
 * Keeps one alpha value, which can be set by code or written as a field.
 */
#pragma once

#include "engine/core/Fields.h"
#include "toolkit/PanelPart.h"

namespace toolkit {

/// One alpha for every widget below its node.
class GroupAlpha : public PanelPart {
public:
    // A written field bypasses SetAlpha, so the change is reported from here.
    void OnFieldsWritten() override { AlphaChanged(); }

    float Alpha() const override { return m_alpha; }
    void SetAlpha(float alpha) override;

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("alpha", m_alpha);
    }

protected:
    Rank PartRank() const override { return Rank::Group; }

private:
    float m_alpha = 1;
};

}  // namespace toolkit
