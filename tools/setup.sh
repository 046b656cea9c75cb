# Read by play, check and bench: finds or installs what this machine lacks.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

graphics="libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6 libfontconfig1 fonts-noto-cjk"

say() { printf '%s\n' "$*" >&2; }

need_dotnet() {
    if ! command -v dotnet >/dev/null && [ -x "$HOME/.dotnet/dotnet" ]; then
        PATH="$HOME/.dotnet:$PATH"
    fi
    if ! dotnet --list-sdks 2>/dev/null | grep -q '^1[0-9]\.'; then
        install_packages dotnet-sdk-10.0 2>/dev/null
    fi
    if ! dotnet --list-sdks 2>/dev/null | grep -q '^1[0-9]\.'; then
        say "Orvantis needs the .NET SDK 10 or later. Install it (package dotnet-sdk-10.0) and start again."
        exit 1
    fi
}

# Installs those of the named Debian packages that are missing, or says which they are.
need_packages() {
    command -v dpkg-query >/dev/null || return 0
    local missing=() name
    for name in "$@"; do
        [ "$(dpkg-query -W -f='${db:Status-Status}' "$name" 2>/dev/null)" = installed ] || missing+=("$name")
    done
    [ ${#missing[@]} -eq 0 ] && return 0
    install_packages "${missing[@]}" && return 0
    say "Please install these packages, then start again:"
    say "    sudo apt-get install ${missing[*]}"
    exit 1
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

# Runs a command on the player's screen, or on a virtual one where there is none.
on_screen() {
    if [ -n "${DISPLAY:-}" ]; then
        "$@"
    else
        xvfb-run -a -s "-screen 0 1920x1080x24" "$@"
    fi
}
