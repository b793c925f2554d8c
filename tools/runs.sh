# What the long run and the kills share. Both play a copy of the build, so that work can go on beside them.
. "$root/tools/prepare.sh"
. "$root/tools/build.sh"

# Builds the game and makes the folder $out for scripts, data and output.
begin_runs() {
  prepare
  build "$root/src/Desktop" game
  out=$(mktemp -d -t brightwin-runs-XXXXXX)
  cp -r "$root/src/Desktop/bin/Release/net10.0" "$out/game"
  cp -rL "$root/content" "$out/content"
  drive=(nice dotnet "$out/game/Brightwin.dll" drive)
  mapfile -t machines < <(grep -L 'showInLobby="false"\|downloadOnly="true"' "$root"/content/machines/*.xml | sed 's|.*/||; s|\.xml$||')
}

# Runs a function once for each further word, $JOBS at a time.
side_by_side() {
  local work=$1 word
  shift
  for word in "$@"; do
    while [ "$(jobs -rp | wc -l)" -ge "${JOBS:-2}" ]; do wait -n || true; done
    "$work" "$word" &
  done
  wait
}

# Sets $picked to one of its words. It is no $(command), whose RANDOM would forget the seed.
pick() {
  shift $((RANDOM % $#))
  picked=$1
}

# Sets $variant and $level, so that twelve numbers in a row have every pair of them.
player_of() {
  local variants=(shipped plain other classic) levels=(1 12 30)
  variant=${variants[$1 % 4]} level=${levels[$1 % 3]}
}

# The steps that buy a package, once a purchase that random taps have begun has had its answer.
buy() { printf '%s\n' play-on 'until InAppPurchasesManager.inPurchaseIntent == false' rest "buy $1" 'click StandInBuy'; }

# Ends with the count of runs, and keeps their files only when one has failed.
end_runs() {
  local failed
  failed=$(grep -c FAILED "$out/results" || true)
  echo "$(wc -l < "$out/results") $1, $failed failed, $SECONDS s"
  if [ "$failed" -eq 0 ] && [ -z "${KEEP:-}" ]; then rm -rf "$out"; else echo "Scripts, data and output are in $out"; fi
  [ "$failed" -eq 0 ]
}
