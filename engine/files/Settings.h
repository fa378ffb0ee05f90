#pragma once

#include <string>
#include <string_view>

namespace engine {

/// Texts and numbers that outlive the program, by name. Each change is safe on the disk once Flush
/// returns, and lost whole or not at all when the program is killed before.
class Settings {
public:
    /// `otherwise` when there is none of that name, or it is a number.
    static std::string GetText(std::string_view name, std::string_view otherwise = {});
    static void SetText(std::string_view name, std::string_view text);
    static int GetInt(std::string_view name, int otherwise = 0);
    static void SetInt(std::string_view name, int number);

    static bool Has(std::string_view name);
    static void Delete(std::string_view name);
    static void DeleteAll();
    static void Flush();

    /// Lets go of the file; the next call opens it in Files::DataFolder.
    static void Close();
};

}  // namespace engine
