# What keeps builds short: a shared precompiled header, ccache (also between work trees), and mold.
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env
        CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
    add_compile_options($<$<CXX_COMPILER_ID:GNU>:-fpch-preprocess>)
endif()
find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

set(CMAKE_PCH_PROLOGUE "")  # would silence the warnings in the project's own headers
# What nearly every file includes. Changing one of the project's headers here compiles all anew.
set(COMMON_HEADERS
    <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <set> <string>
    <string_view> <unordered_map> <utility> <variant> <vector>
    <fmt/format.h> <glm/glm.hpp> <glm/gtc/quaternion.hpp>)
set(CORE_HEADERS "\"engine/core/Bind.h\"" "\"engine/core/Log.h\"" "\"engine/core/Time.h\""
    "\"engine/core/World.h\"")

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
