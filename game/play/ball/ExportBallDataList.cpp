/*
 * Builds a tab-separated text from a list of pitches, a heading and then a row for each, and
 * writes it to a fixed path. Vectors and lists are joined with commas by the two helpers, so that
 * each stays within one cell.
 */
#include "game/play/ball/ExportBallDataList.h"

#include <fmt/ranges.h>

#include <stdexcept>

#include "engine/files/Files.h"

namespace game {

namespace {

constexpr auto Head =
    "id\tballType\tspeed\tgravity\tbaseMovingDistance\tbaseAirResistance\tchangePosRate\t"
    "changeMovingDistanceMax\tchangeAirResistanceMax\tspeedRate\tchangeRate\tspeedLevel\t"
    "changeLevel\tballRotate\n";

}  // namespace

void ExportBallDataList::Export(const std::vector<PitchingParam>& list) {
    // The whole table is put together in memory before the file is touched.
    std::string table = Head;
    for (const PitchingParam& param : list) {
        // The type is written as its number, SLIDER as 2 for example, so reordering PitchType
        // would change what older tables mean.
        table += fmt::format(
            "{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\n", param.id,
            static_cast<int>(param.ballType), param.speed, GenerateStringByVector3(param.gravity),
            GenerateStringByVector3(param.baseMovingDistance), param.baseAirResistance,
            param.changePosRate, GenerateStringByVector3(param.changeMovingDistanceMax),
            param.changeAirResistanceMax, GenerateStringByList(param.speedRate),
            GenerateStringByList(param.changeRate), param.level,
            GenerateStringByVector3(param.ballRotate));
    }
    // All of it is ASCII, which Shift_JIS writes in the same bytes.
    if (!Files::Write(Path, table))
        throw std::runtime_error(fmt::format("{}: can't be written", Path));
}

std::string ExportBallDataList::GenerateStringByVector3(Vec3 vector) {
    return fmt::format("{},{},{}", vector.x, vector.y, vector.z);
}

// An empty list gives an empty cell; its tabs are still written, so later cells don't move.
std::string ExportBallDataList::GenerateStringByList(const std::vector<float>& list) {
    return fmt::format("{}", fmt::join(list, ","));
}

}  // namespace game
