# What ./play, ./test and .ci/run share. They source it in the project's folder.

# install_packages [more packages]
# Installs the Debian packages that are missing, or prints the line that does.
install_packages() {
    local wanted missing
    wanted=$(printf '%s\n' $(cat packages.txt) "$@" | sort -u)
    # dpkg-query fails when it has never heard of one of them.
    missing=$({ dpkg-query -W -f='${Package} ${db:Status-Status}\n' $wanted 2>/dev/null || true; } |
        awk '$2 == "installed" { print $1 }' | sort -u | comm -13 - <(echo "$wanted"))
    [ -z "$missing" ] && return
    local as_root=""
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            echo "Some packages are missing. As root: apt-get install --no-install-recommends" $missing >&2
            exit 1
        fi
        as_root=sudo
    fi
    echo "Installing" $missing >&2
    $as_root apt-get update -qq
    $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends \
        $missing >/dev/null
}

# build FOLDER TARGET [cmake options]
build() {
    local folder=$1 target=$2
    shift 2
    [ -f "$folder/build.ninja" ] || cmake -S . -B "$folder" -G Ninja "$@" >/dev/null
    cmake --build "$folder" --target "$target"  # heeds CMAKE_BUILD_PARALLEL_LEVEL
}
