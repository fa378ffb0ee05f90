# What keeps builds short: a shared precompiled header, ccache (also between work trees), and mold.
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env
        CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
    add_compile_options($<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endif()
if(CMAKE_CXX_COMPILER_ID STREQUAL "Clang")
    # As CMake's own, but nothing in them differs between work trees for ccache.
    list(APPEND CMAKE_CXX_COMPILE_OPTIONS_CREATE_PCH -Xclang -fno-pch-timestamp)
    set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -include-pch <PCH_FILE>)
endif()
find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

set(CMAKE_PCH_PROLOGUE "")  # would silence the warnings in the project's own headers
# What nearly every file includes. Changing one of the project's headers here compiles all anew.
set(COMMON_HEADERS
    <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <set> <string>
    <deque> <list> <span> <string_view> <unordered_map> <utility> <variant> <vector>
    <fmt/format.h> <glm/glm.hpp> <glm/gtc/quaternion.hpp>)
foreach(header engine/core/Bind.h engine/core/Log.h engine/core/Time.h engine/core/World.h
        engine/data/Date.h engine/graphics/Camera.h engine/graphics/Material.h
        engine/motion/ClipPlayer.h engine/motion/Tween.h toolkit/Button.h toolkit/Label.h
        toolkit/Panel.h toolkit/PictureView.h toolkit/SpriteView.h toolkit/UiTween.h)
    list(APPEND CORE_HEADERS "\"${header}\"")
endforeach()

# In a folder of its own, which lies at the same place below each build folder: ccache heeds the
# header's path, also when an application takes the project in.
function(precompile name)
    set(headers ${ARGN})
    add_subdirectory(${PROJECT_SOURCE_DIR}/cmake/headers ${CMAKE_BINARY_DIR}/${name})
endfunction()

function(use_common_headers target)
    if(NOT TARGET common_headers)
        precompile(common_headers ${COMMON_HEADERS} ${CORE_HEADERS})
    endif()
    target_precompile_headers(${target} REUSE_FROM common_headers)
endfunction()

function(use_test_headers target)
    precompile(test_headers ${COMMON_HEADERS} ${CORE_HEADERS} <gtest/gtest.h>)
    target_link_libraries(test_headers PRIVATE GTest::gtest)  # its definitions must be the same
    target_precompile_headers(${target} REUSE_FROM test_headers)
endfunction()
