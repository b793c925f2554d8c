# Builds a project or the solution, unless no source has changed since it was last built: build WHAT NAME
# The names are "game", "all" and "checked". Only the last looks at the code's style, which takes three times as long.
build() {
  mkdir -p "$root/src/Desktop/obj"
  # of two that start at once, the second waits and then finds nothing left to do
  { ! command -v flock >/dev/null || flock 9; build_changed "$@"; } 9>"$root/src/Desktop/obj/building"
}

build_changed() {
  local stamp="$root/src/Desktop/obj/built-$2" sources=("$root/src" "$root"/Directory.* "$root/.editorconfig") options=() said project
  [ "$2" = game ] || sources+=("$root/tests" "$root/Brightwin.slnx")
  changed() { find "${sources[@]}" -name obj -prune -o -name bin -prune -o \( "$@" \) -newer "$stamp" -print -quit; }

  if [ -f "$stamp" ] && [ -f "$root/src/Desktop/bin/Release/net10.0/Brightwin.dll" ]; then
    # a folder counts too: that is how a removed file shows
    [ -n "$(changed -not -name '*.txt' -not -name '*.md')" ] || return 0
    [ -n "$(changed -name '*.csproj' -o -name '*.props' -o -name '*.slnx')" ] || options+=(--no-restore)
  fi
  # what was built without a look at its style is built again
  if [ "$2" = checked ]; then options+=(--no-incremental); else options+=(-p:RunAnalyzersDuringBuild=false); fi
  echo 'Building Brightwin' >&2
  # the first build would make these after the stamp, and change the folders that hold them
  for project in "$root"/{src,tests}/*/*.csproj; do mkdir -p "${project%/*}"/{obj,bin}; done
  touch "$stamp.begun"
  # one process, as the projects wait for each other anyway; the compiler stays behind for the next build, and must not keep the lock
  said=$(dotnet build "$1" -m:1 -c Release -v q --nologo ${options[@]+"${options[@]}"} 2>&1 9>&-) || { echo "$said" | awk '!/MSB4181/ && !seen[$0]++' >&2; exit 1; }
  [ "$2" = game ] || touch -r "$stamp.begun" "$root/src/Desktop/obj/built-game" "$root/src/Desktop/obj/built-all"
  mv "$stamp.begun" "$stamp"
}
