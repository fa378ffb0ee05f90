# Debian packages; packages.txt lists them. A new one here has everything compile anew, so link it to
# the layer that uses it, as CMakeLists.txt does with Lua.
find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
pkg_check_modules(PACKAGES REQUIRED IMPORTED_TARGET
    sdl2 SDL2_image glesv2 bullet openal sndfile freetype2 libcurl libcrypto sqlite3 libzip
    pugixml re2 fmt imgui)

add_library(libraries INTERFACE)
target_compile_features(libraries INTERFACE cxx_std_20)
target_include_directories(libraries INTERFACE ${PROJECT_SOURCE_DIR})
target_link_libraries(libraries INTERFACE PkgConfig::PACKAGES Threads::Threads)
