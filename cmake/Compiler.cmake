# Clang takes half the time of GCC for a file, above all because it instantiates the templates of
# precompiled headers only once. Another compiler works too: -DCMAKE_CXX_COMPILER=g++
# An application that takes the project in has chosen its own.
if(PROJECT_NAME)
    return()
endif()
find_program(CLANG clang++-19)
if(CLANG AND NOT DEFINED ENV{CXX})
    if(CMAKE_CXX_COMPILER STREQUAL "/usr/bin/c++")
        # The folder was made before Clang became the default.
        file(REMOVE_RECURSE ${CMAKE_BINARY_DIR}/CMakeFiles/${CMAKE_VERSION})
        set(CMAKE_CXX_COMPILER ${CLANG} CACHE FILEPATH "" FORCE)
    endif()
    if(NOT DEFINED CMAKE_CXX_COMPILER)  # else CMake takes a name for a file in this folder
        set(CMAKE_CXX_COMPILER ${CLANG} CACHE FILEPATH "C++ compiler")
    endif()
endif()
