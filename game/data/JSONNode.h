#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class JSONNode;

/// One value in the tree that JSONOutStream builds and JSONInStream reads.
class IJSONFieldValue {
public:
    virtual ~IJSONFieldValue() = default;
    virtual std::string Serialize() const = 0;
};
using JSONFieldValue = std::shared_ptr<IJSONFieldValue>;

struct JSONStringFieldValue : IJSONFieldValue {
    explicit JSONStringFieldValue(std::string text) : value(std::move(text)) {}
    std::string Serialize() const override;
    std::string value;
};

struct JSONNumberFieldValue : IJSONFieldValue {
    explicit JSONNumberFieldValue(double number) : value(number) {}
    std::string Serialize() const override;
    double value;
};

struct JSONBooleanFieldValue : IJSONFieldValue {
    explicit JSONBooleanFieldValue(bool flag) : value(flag) {}
    std::string Serialize() const override { return value ? "true" : "false"; }
    bool value;
};

struct JSONNullFieldValue : IJSONFieldValue {
    std::string Serialize() const override { return "null"; }
};

struct JSONObjectFieldValue : IJSONFieldValue {
    explicit JSONObjectFieldValue(std::shared_ptr<JSONNode> node) : value(std::move(node)) {}
    std::string Serialize() const override;
    std::shared_ptr<JSONNode> value;
};

struct JSONListFieldValue : IJSONFieldValue {
    JSONListFieldValue() = default;
    explicit JSONListFieldValue(std::vector<JSONFieldValue> items) : value(std::move(items)) {}
    std::string Serialize() const override;
    std::vector<JSONFieldValue> value;
};

struct JSONField {
    std::string name;  // empty: unnamed
    JSONFieldValue value;
};

/// An object's members in order, or the items of a list that is being written.
class JSONNode {
public:
    void AddField(std::string fieldName, JSONFieldValue val);
    void AddField(int idx, JSONFieldValue val) { AddField(std::to_string(idx), std::move(val)); }
    void AddField(JSONFieldValue val) { AddField(std::string(), std::move(val)); }

    /// None when there is no field of that name; of several, the first.
    JSONFieldValue GetField(std::string_view name) const;
    /// Throws for a place past the end.
    JSONFieldValue GetField(int index) const {
        return fields_.at(static_cast<size_t>(index)).value;
    }
    int GetFieldCount() const { return static_cast<int>(fields_.size()); }
    std::shared_ptr<JSONListFieldValue> GetListFieldValue() const;

    /// As compact JSON. A single unnamed value stands alone, without braces.
    std::string Serialize() const;

private:
    std::vector<JSONField> fields_;
};

}  // namespace game
