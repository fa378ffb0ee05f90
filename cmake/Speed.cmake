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

set(COMMON_HEADERS
    <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <set> <string>
    <string_view> <unordered_map> <utility> <variant> <vector>
    <fmt/format.h> <glm/glm.hpp> <glm/gtc/quaternion.hpp>)

function(use_common_headers target)
    if(NOT TARGET common_headers)
        if(NOT EXISTS ${CMAKE_BINARY_DIR}/common_headers.cpp)
            file(TOUCH ${CMAKE_BINARY_DIR}/common_headers.cpp)
        endif()
        add_library(common_headers OBJECT ${CMAKE_BINARY_DIR}/common_headers.cpp)
        target_precompile_headers(common_headers PRIVATE ${COMMON_HEADERS})
        target_link_libraries(common_headers PRIVATE libraries)
        # The header holds only installed packages, so its list stands for it in ccache's key.
        # Its bytes would differ between work trees.
        string(SHA256 sum "${COMMON_HEADERS} ${CMAKE_CXX_COMPILER_VERSION} ${SANITIZE}")
        file(WRITE ${CMAKE_BINARY_DIR}/CMakeFiles/common_headers.dir/cmake_pch.hxx.gch.sum ${sum})
    endif()
    target_precompile_headers(${target} REUSE_FROM common_headers)
endfunction()
