#pragma once

#include <filesystem>
#include <string>

/// A folder of the running test's own, made when first needed and removed with this object.
class TestFolder {
public:
    ~TestFolder();

    const std::filesystem::path& Path();
    std::filesystem::path Write(const std::string& name, const std::string& text);

private:
    std::filesystem::path m_path;
};
