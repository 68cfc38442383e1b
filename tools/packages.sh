# Run as root by ready.sh: installs the packages that are named, or tells why it can't.
log=build/packages.log
export DEBIAN_FRONTEND=noninteractive LC_ALL=C
# Just after a start the system's own updates may keep others waiting for minutes.
for left in {30..0}; do
  { apt-get update; apt-get install -y --no-install-recommends "$@"; } >$log 2>&1 && exit
  grep -q 'Could not get lock' $log || break
  [ $left != 30 ] || echo "Another program installs packages. Pipgrove waits for it."
  sleep 10
done
if grep -q 'Could not get lock' $log; then echo "That other program is still at it. Start again when it has finished."
elif grep -qE 'resolving|resolve host|connect' $log; then echo "Their server can't be reached. Is this computer online?"
else tail -n 3 $log; fi
exit 1
