# Read by play, check and bench: finds or installs what this machine lacks.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

# The C library would keep a heap for each thread. The game sees to it too, but the runtime's own threads begin before it does.
export MALLOC_ARENA_MAX=2

graphics="libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6 libfontconfig1"
letters="fonts-noto-cjk"

say() { printf '%s\n' "$*" >&2; }

need_dotnet() {
    has_sdk || PATH="$HOME/.dotnet:$PATH"
    has_sdk || install_packages dotnet-sdk-10.0 2>/dev/null
    has_sdk || fetch_sdk
    hash -r
    if ! has_sdk; then
        say "Orvantis needs the .NET SDK 10 or later, and this system's packages lack it."
        say "Get it at https://dotnet.microsoft.com/download (unpacked into ~/.dotnet it is found) and start again."
        exit 1
    fi

    # The built programs look for it themselves, but only in a few places.
    DOTNET_ROOT=$(dirname "$(readlink -f "$(command -v dotnet)")")
    export DOTNET_ROOT

    # An unpacked SDK brings neither of these.
    has_library libssl || need_packages libssl3
    need_packages ca-certificates
}

has_sdk() {
    dotnet --list-sdks 2>/dev/null | grep -q '^1[0-9]\.'
}

# Unpacks the publisher's newest SDK into ~/.dotnet, if it is what its list of releases says.
fetch_sdk() (
    list=${ORVANTIS_SDK_RELEASES:-https://builds.dotnet.microsoft.com/dotnet/release-metadata/10.0/releases.json}
    system=$(system_name) || exit 1
    command -v curl >/dev/null || command -v wget >/dev/null || install_packages curl ca-certificates || exit 1
    work=$(mktemp -d "$HOME/.dotnet-new.XXXXXX") || exit 1
    trap 'rm -rf "$work"' EXIT

    download "$list" "$work/releases" || exit 1
    # One line for each file: {"name", "rid", "url", "hash"}
    tr -d ' \t\r\n' <"$work/releases" | tr '{' '\n' >"$work/files"
    version=$(sed -n 's/.*"latest-sdk":"\([^"]*\)".*/\1/p' "$work/files" | head -n 1)
    file=$(grep -F "/dotnet-sdk-$version-$system.tar.gz\"" "$work/files" | head -n 1)
    address=$(sed 's/.*"url":"\([^"]*\)".*/\1/' <<<"$file")
    hash=$(sed 's/.*"hash":"\([^"]*\)".*/\1/' <<<"$file" | tr '[:upper:]' '[:lower:]')
    [ -n "$version" ] && [ ${#hash} = 128 ] || exit 1

    say "Fetching the .NET SDK $version into ~/.dotnet: some 250 MB"
    download "$address" "$work/archive" || exit 1
    if [ "$(sha512 "$work/archive")" != "$hash" ]; then
        say "What came is not what its publisher lists, so it is not used."
        exit 1
    fi

    # The SDK's own folder comes last and whole: until then none is found.
    mkdir -p "$work/all" "$HOME/.dotnet/sdk" &&
        tar -xzf "$work/archive" -C "$work/all" &&
        mv "$work/all/sdk/$version" "$work/sdk" &&
        cp -R "$work/all/." "$HOME/.dotnet/" &&
        mv "$work/sdk" "$HOME/.dotnet/sdk/$version"
)

# As the publisher names this system.
system_name() {
    local kind=linux
    [ "$(uname -s)" = Darwin ] && kind=osx
    ls /lib/ld-musl-* >/dev/null 2>&1 && kind=linux-musl
    case $(uname -m) in
        x86_64 | amd64) echo "$kind-x64" ;;
        aarch64 | arm64) echo "$kind-arm64" ;;
        armv7l) echo "$kind-arm" ;;
        *) return 1 ;;
    esac
}

# download ADDRESS FILE
download() {
    if command -v curl >/dev/null; then
        curl -fsSL --connect-timeout 10 --retry 2 -o "$2" "$1" 2>/dev/null
    else
        wget -q --timeout=20 --tries=2 -O "$2" "$1"
    fi
}

sha512() {
    { sha512sum "$1" 2>/dev/null || shasum -a 512 "$1"; } | cut -d ' ' -f 1
}

has_library() {
    ls /usr/lib/*/"$1".so.* /usr/lib*/"$1".so.* 2>/dev/null | grep -q .
}

# Numbers and dates are written in the way of each language with this library, without it in one way for all; macOS brings it.
without_icu() {
    [ "$(uname -s)" = Darwin ] || has_library libicuuc || export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
}

# Builds quietly; a cause that is none of the code's comes as one plain message, errors come once.
build() {
    local log status=0
    log=$(mktemp)
    without_icu
    dotnet build "$@" -v q -nologo >"$log" 2>&1 || status=$?
    if [ "$status" != 0 ]; then
        if grep -q 'NU1301' "$log"; then
            say "The first build fetches packages, and their source cannot be reached: is there a connection?"
        elif grep -qE 'Access to the path|Permission denied|Read-only file system' "$log"; then
            say "The folder $root cannot be written to: take a copy of your own."
        elif grep -q 'No space left' "$log"; then
            say "The disk is full, so the game cannot be built."
        else
            { grep error "$log" || tail -n 5 "$log"; } | sort -u | head -n 20 >&2
            say "The game could not be built."
        fi
    fi
    rm -f "$log"
    return "$status"
}

# Installs those of the named Debian packages that are missing, or says which they are and ends.
need_packages() {
    want_packages "$@" || exit 1
}

# The same, but the caller may go on without them.
want_packages() {
    command -v dpkg-query >/dev/null || return 0
    local missing=() name
    for name in "$@"; do
        [ "$(dpkg-query -W -f='${db:Status-Status}' "$name" 2>/dev/null)" = installed ] || missing+=("$name")
    done
    [ ${#missing[@]} -eq 0 ] && return 0
    install_packages "${missing[@]}" && return 0
    say "Please install what is missing:"
    say "    sudo apt-get install ${missing[*]}"
    return 1
}

install_packages() {
    local as_root=()
    if [ "$(id -u)" != 0 ]; then
        sudo -n true 2>/dev/null || return 1
        as_root=(sudo -n)
    fi
    say "Installing: $*"
    "${as_root[@]}" apt-get update -qq >/dev/null 2>&1
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq "$@" >/dev/null 2>&1
}

# macOS needs no name for it.
has_screen() {
    [ -n "${DISPLAY:-}" ] || [ "$(uname -s)" = Darwin ]
}

# Runs a command on the player's screen, or on a virtual one where there is none.
on_screen() {
    if has_screen; then
        "$@"
        return
    fi

    # The screen tells its number once it is ready; it stays although one window closes before the next opens.
    local number screen display status=0
    number=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1920x1080x24 -nolisten tcp -noreset 3>"$number" 2>/dev/null &
    screen=$!
    while [ ! -s "$number" ]; do
        kill -0 "$screen" 2>/dev/null || { say "The virtual screen (package xvfb) does not start."; rm -f "$number"; return 1; }
        sleep 0.1
    done
    display=$(cat "$number")
    rm -f "$number"
    DISPLAY=":$display" "$@" || status=$?
    kill "$screen" 2>/dev/null || true
    wait "$screen" 2>/dev/null || true
    return "$status"
}
