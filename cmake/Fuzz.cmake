# A program that feeds damaged texts to the readers of outside text:
#
#     cmake -S . -B build/fuzz -G Ninja
#     ninja -C build/fuzz fuzz_readers
#     mkdir -p build/fuzz/texts
#     build/fuzz/fuzz_readers -max_total_time=600 build/fuzz/texts fuzz/seeds samples
#
# The first folder takes the texts that reached new code; the next run starts from them.
file(GLOB sources CONFIGURE_DEPENDS engine/bridge/*.cpp engine/core/*.cpp engine/data/*.cpp
     game/data/Compound*.cpp game/data/Flash*.cpp game/data/JSON*.cpp game/data/Number*.cpp
     game/data/PlayerName.cpp game/data/UtilJSON.cpp game/data/XML*.cpp toolkit/Markup.cpp)
add_executable(fuzz_readers EXCLUDE_FROM_ALL fuzz/readers.cpp ${sources} engine/files/Files.cpp
               engine/text/AngleTags.cpp engine/text/Utf8.cpp game/app/Debug.cpp)
target_link_libraries(fuzz_readers PRIVATE libraries)
target_precompile_headers(fuzz_readers PRIVATE ${COMMON_HEADERS})
set(SANITIZERS -fsanitize=fuzzer,address,undefined -fno-sanitize=vptr -fno-sanitize-recover=all)
target_compile_options(fuzz_readers PRIVATE ${SANITIZERS})
target_link_options(fuzz_readers PRIVATE ${SANITIZERS})
