#pragma once

#include <filesystem>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "host/SampleCards.h"
#include "host/SampleServer.h"

namespace host {

/// The sample image server's answers: pictures of the samples folder's images/, or drawn ones, and
/// bundles packed from bundles/<name>/ in the samples or the content folder, with the atlases that
/// the build packed for them. In any thread.
class SampleImages {
public:
    SampleImages(std::filesystem::path samples, std::filesystem::path content);

    SampleServer::Reply Answer(const SampleServer::Request& request) const;

    /// The boot document with the true version of each bundle that it lists with version 0: a
    /// number that changes with the bundle's files, so that no device keeps an old one.
    ///
    /// A document whose "bundles" is the text "all" gets all that there are, and the device has
    /// them already, as after an earlier visit: nobody has to wait or to confirm a download.
    std::string WithVersions(const std::string& bootDocument) const;

    /// The view keeps pictures by their addresses, which stay the same. Lets it forget them when a
    /// file of images/ or cards/ has come, gone or changed since it was last told so.
    void DropOldPictures() const;

    /// A line for each bundle that the view won't take: without it no screen opens.
    std::vector<std::string> CheckBundles() const;

private:
    /// Puts all bundles into the device's cache. Answers their list as a boot document has it.
    std::string InstallBundles() const;
    std::set<std::string> BundleNames() const;
    int VersionOf(std::string_view bundle) const;  // 0: there is none
    /// "img/emblem/b01_02~m03.png": pictures of img/parts/ over each other, the last on top.
    std::string DrawLayers(std::string_view path) const;
    /// Of what a bundle is packed; empty: there is none.
    std::vector<std::filesystem::path> BundleFolders(std::string_view name) const;

    const std::filesystem::path m_samples;
    const std::filesystem::path m_content;
    const SampleCards m_cards;
    const int m_cardsState;  // of its files when it read them
};

}  // namespace host
