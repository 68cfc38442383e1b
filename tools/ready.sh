# Sourced by ./play, ./test and their like: finds what the machine lacks, installs it, builds code and content.

stop() { printf '%s\n' "$@" >&2; exit 1; }

[ -w . ] || stop "Pipgrove is built in its own folder, and you may not write into $PWD. Start it from a copy that is yours."
# As after "sudo ./play": from then on the player himself could build nothing here.
not_yours() {
  stop "What was built here belongs to another user, as after \"sudo ./play\". This makes it yours:" \
    "  sudo chown -R $(id -un) ${PWD@Q}"
}
[ ! -e build ] || [ -w build ] || not_yours

need_commands() { # command:package ...
  local missing=() pair
  for pair in "$@"; do command -v "${pair%%:*}" >/dev/null || missing+=("${pair#*:}"); done
  [ ${#missing[@]} = 0 ] || install_packages "${missing[@]}"
}

need_files() { # file:package ...
  local missing=() pair
  for pair in "$@"; do compgen -G "${pair%%:*}" >/dev/null || missing+=("${pair#*:}"); done
  [ ${#missing[@]} = 0 ] || install_packages "${missing[@]}"
}

install_packages() {
  if ! command -v apt-get >/dev/null; then
    echo "Pipgrove finds no apt-get, nor what these packages of Debian bring: $*. If something fails, look there first." >&2
    return
  fi
  echo "Pipgrove needs these system packages: $*"
  local run= byhand="Please run as root: apt-get update; apt-get install $*"
  if [ "$(id -u)" != 0 ]; then
    command -v sudo >/dev/null || stop "$byhand"
    echo "Installing them needs your password."
    run=sudo
  fi
  $run flock -o build/packages.lock bash tools/packages.sh "$@" || stop "They are not installed. $byhand"
}

# Each step waits for the same step of another start. The lock ends with the step: -o keeps it from the servers that dotnet leaves behind.
mkdir -p build

# Not every system's packages have it. Where their lists were never fetched, nobody knows yet.
has_package() {
  apt-cache show "$1" >/dev/null 2>&1 && return
  [ "$(id -u)" = 0 ] && apt-get update -q >/dev/null 2>&1 && apt-cache show "$1" >/dev/null 2>&1
}

command -v dotnet >/dev/null || ! has_package dotnet-sdk-10.0 || install_packages dotnet-sdk-10.0
command -v dotnet >/dev/null || stop "Pipgrove needs the .NET 10 SDK, and there is no command dotnet." \
  "Ubuntu has it as dotnet-sdk-10.0; for Debian see \"Install .NET on Linux\" in Microsoft's documentation."

libraries=/usr/lib/*-linux-gnu
need_files \
  "$libraries/libGL.so.1:libgl1" "$libraries/libEGL.so.1:libegl1" "$libraries/dri/swrast_dri.so:libgl1-mesa-dri" \
  "$libraries/libXcursor.so.1:libxcursor1" "$libraries/libXi.so.6:libxi6" "$libraries/libXrandr.so.2:libxrandr2" \
  "$libraries/libXss.so.1:libxss1" "$libraries/libxkbcommon.so.0:libxkbcommon0" \
  "$libraries/libfontconfig.so.1:libfontconfig1" \
  "/usr/share/fonts/truetype/*/BMJUA_ttf.ttf:fonts-woowa-bm" "/usr/share/fonts/truetype/*/wqy-microhei.ttc:fonts-wqy-microhei"
# Only there a window draws its own frame.
[ -z "${WAYLAND_DISPLAY:-}" ] || need_files \
  "$libraries/libdecor-0.so.0:libdecor-0-0" "$libraries/libdecor/plugins-1/*.so:libdecor-0-plugin-1-cairo" \
  "$libraries/libwayland-egl.so.1:libwayland-egl1"

# ./test reads what dotnet says: it has to be English, whatever the language of the computer.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

[ -e build/data.stamp ] || echo "Pipgrove is built for the first time. That takes some minutes; from then on it starts in seconds."

# For what ends with 137: the system has killed it.
no_memory="This computer has run out of memory. Close other programs and start again: what is built stays."

# Runs a command in silence, unless it fails.
quietly() {
  local log; log=$(mktemp)
  "$@" >"$log" 2>&1 && { rm -f "$log"; return; }
  [ $? != 137 ] || stop "$no_memory"
  # Where there is no room, the log itself may lack it.
  if grep -q 'No space left on device' "$log" || ! echo 2>/dev/null >>"$log"; then echo "The disk is full: the first build needs 4 GB."
  elif grep -qF "Access to the path '$PWD/" "$log"; then rm -f "$log"; not_yours
  elif grep -m 1 'error NU1301' "$log"; then echo "The first build fetches packages for .NET, and can't reach them. Is this computer online?"
  elif grep -q 'compatible .NET SDK was not found' "$log"; then
    echo "Pipgrove needs the .NET 10 SDK. This computer has only:"; (cd / && dotnet --list-sdks)
  else cat "$log"; fi
  rm -f "$log"
  exit 1
}

build() { quietly flock -o build/code.lock dotnet build -c Release -v q -nologo "$@"; }

# The program as players get it, after build.
program=build/app/pipgrove.dll
# Not -o: that names the whole path, in which an apostrophe ends the publishing.
publish() {
  # Files that a full disk or Ctrl+C has cut off would be taken for done: after a publishing that didn't end, all are made again.
  quietly flock -o build/code.lock sh -c '[ -e build/app.whole ] || rm -rf build/app src/App/obj/Release/*/R2R
    rm -f build/app.whole; "$@" && touch build/app.whole' - \
    dotnet publish src/App -c Release --no-build -v q -nologo -p:PublishDir=../../build/app/
}

content() {
  flock -o build/content.lock dotnet src/ContentBuilder/bin/Release/net10.0/ContentBuilder.dll content build/data || {
    [ $? != 137 ] || stop "$no_memory"
    exit 1
  }
  [ -d build/players ] || note_players
}

# What players have is the first build of a clone, whatever is built later: ./pack compares with it.
note_players() {
  local copy=build/players.$$
  cp -r build/data $copy && mv -T $copy build/players 2>/dev/null || rm -rf $copy
}

# What playing takes, without tests and tools.
build_game() {
  build tools/play.slnf
  content & local content=$!
  publish
  wait $content || exit 1
}

need_display() { [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] || virtual_display; }

# A screen that nobody sees, and nobody's mouse. Ends with the script that asked for it.
virtual_display() {
  need_commands Xvfb:xvfb
  command -v Xvfb >/dev/null || stop "Without Xvfb there is no virtual screen."
  local file number; file=$(mktemp)
  exec 9<>"$file"
  Xvfb -noreset -displayfd 9 -screen 0 1280x1300x24 >/dev/null 2>&1 &
  screen=$!
  trap 'kill $screen 2>/dev/null' EXIT
  for _ in $(seq 600); do number=$(cat "$file"); [ -n "$number" ] && break; sleep 0.05; done
  exec 9>&-; rm -f "$file"
  [ -n "$number" ] || stop "The virtual screen doesn't start."
  # Without the second, a Wayland desktop would still be found by its usual name.
  unset WAYLAND_DISPLAY
  export DISPLAY=:$number SDL_VIDEO_DRIVER=x11
}
