# Packs the drawings in content/art into the atlases in content/packed, whenever one has changed.
file(GLOB parts CONFIGURE_DEPENDS tools/art/*.cpp)
list(FILTER parts EXCLUDE REGEX "/main\\.cpp$")
add_library(pack_art_parts OBJECT ${parts})
target_link_libraries(pack_art_parts PUBLIC libraries)

# Only what it needs of the engine: so a drawing can be seen before the game is built. Without the
# precompiled headers, whose templates call the rest of it.
add_executable(pack_art tools/art/main.cpp engine/core/Text.cpp engine/data/Cipher.cpp
    engine/files/Files.cpp engine/graphics/Picture.cpp)
target_link_libraries(pack_art PRIVATE pack_art_parts PkgConfig::PNG)

set(PACKED ${PROJECT_SOURCE_DIR}/content/packed/done)
add_custom_command(OUTPUT ${PACKED}
    COMMAND pack_art --depfile ${CMAKE_BINARY_DIR}/art.d
    DEPENDS pack_art
    DEPFILE ${CMAKE_BINARY_DIR}/art.d
    WORKING_DIRECTORY ${PROJECT_SOURCE_DIR}
    COMMENT "Packing content/art")
add_custom_target(art DEPENDS ${PACKED})
