# Shared by ./play, ./check and .ci/run: finds what this machine lacks and installs it where that is allowed.

has_command() { command -v "$1" > /dev/null; }

has_library() { PATH="$PATH:/sbin:/usr/sbin" ldconfig -p 2> /dev/null | grep -F "$1" > /dev/null; }

# need_dotnet [PACKAGE...]: the SDK, what it needs itself, and these.
need_dotnet() {
  if ! dotnet --list-sdks 2> /dev/null | grep -E '^[1-9][0-9]+\.' > /dev/null; then
    echo "Please install the .NET SDK first, 10 or later: https://dotnet.microsoft.com/download" >&2
    return 1
  fi
  export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1
  # The SDK itself refuses to start without ICU unless it is told that it needs none.
  if [ "$(uname)" = Linux ] && ! has_library libicuuc; then export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1; fi
  install_packages $(missing_for_dotnet) "$@"
}

# These print the Debian packages that are missing.
missing_for_dotnet() {
  [ "$(uname)" = Linux ] || return 0
  # It brings OpenSSL with it. Without either, the SDK fetches no packages.
  { has_library libssl.so && compgen -G '/etc/ssl/certs/*' > /dev/null; } || echo ca-certificates
}

missing_for_window() {
  [ "$(uname)" = Linux ] || return 0
  has_library libX11.so.6 || echo libx11-6
  has_library libGL.so.1 || echo libgl1 libglx-mesa0 libgl1-mesa-dri
}

missing_for_virtual_screen() {
  has_command Xvfb || echo xvfb
  compgen -G '/usr/lib*/*/dri/*swrast*' > /dev/null || compgen -G '/usr/lib*/dri/*swrast*' > /dev/null || echo libgl1-mesa-dri
}

virtual_screen_size=1280x720

# Sets DISPLAY to a new screen that lasts as long as this process. Ctrl+C does not reach it, so a game on it can still save.
start_virtual_screen() {
  local number
  if ! read -r number < <(exec setpriv --pdeathsig TERM setsid Xvfb -displayfd 1 -noreset -nolisten tcp -screen 0 ${virtual_screen_size}x24 2> /dev/null); then
    echo "The virtual screen, Xvfb, does not start." >&2
    return 1
  fi
  export DISPLAY=:$number
}

install_packages() {
  [ $# -gt 0 ] || return 0
  set -- $(printf '%s\n' "$@" | sort -u)
  local as_root=()
  [ "$(id -u)" = 0 ] || as_root=(sudo -n)
  if ! has_command apt-get || ! "${as_root[@]}" true 2> /dev/null; then
    echo "Please install these first (on Debian or Ubuntu: sudo apt-get install ...): $*" >&2
    return 1
  fi
  echo "Installing $*"
  "${as_root[@]}" apt-get update -qq
  "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" > /dev/null
}
