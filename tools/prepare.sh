# Installs what a bare Debian or Ubuntu lacks: software OpenGL, EGL and the Unicode tables that .NET uses: prepare [FURTHER PACKAGES]
prepare() {
  command -v dotnet >/dev/null || { echo 'The .NET 10 SDK is missing: install it, then run this again.' >&2; exit 1; }
  export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
  [ "$(uname -s)" = Linux ] && command -v apt-get >/dev/null || return 0
  local wanted=(libegl1 libgl1 libgl1-mesa-dri libegl-mesa0 libicu-dev "$@") missing=() package
  for package in "${wanted[@]}"; do
    dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'install ok installed' || missing+=("$package")
  done
  [ ${#missing[@]} -eq 0 ] && return 0
  echo "Installing ${missing[*]}" >&2
  local root=()
  [ "$(id -u)" -eq 0 ] || root=(sudo)
  "${root[@]}" apt-get update -qq >&2
  "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >&2
}
