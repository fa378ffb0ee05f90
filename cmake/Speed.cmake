# What keeps builds short: a shared precompiled header, ccache (also between work trees), and mold.
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env
        CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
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

function(precompile name)
    if(NOT EXISTS ${CMAKE_BINARY_DIR}/${name}.cpp)
        file(TOUCH ${CMAKE_BINARY_DIR}/${name}.cpp)
    endif()
    add_library(${name} OBJECT ${CMAKE_BINARY_DIR}/${name}.cpp)
    target_precompile_headers(${name} PRIVATE ${ARGN})
    target_link_libraries(${name} PRIVATE libraries)
    if(CCACHE)
        # Not from the cache, which takes headers with other definitions for the same.
        set_target_properties(${name} PROPERTIES
            CXX_COMPILER_LAUNCHER ${CMAKE_SOURCE_DIR}/cmake/precompile)
    endif()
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
