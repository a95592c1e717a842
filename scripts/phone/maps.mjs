/** Real maps ignore moves until they have loaded, so the mock reports such a move as a fault. */
export function createMaps(app, onReady) {
  const readyMaps = new Set();
  const moveCommand = (name) => (view) =>
    readyMaps.has(view.tag) || app.reportError(`${name} was called before the map's onMapReady`);
  return {
    onMount(view) {
      app.clock.timers.setTimeout(() => {
        readyMaps.add(view.tag);
        onReady(view);
      }, 50);
    },
    ...Object.fromEntries(
      ['animateToRegion', 'animateCamera', 'fitToCoordinates'].map((name) => [
        name,
        moveCommand(name),
      ]),
    ),
  };
}
