/** Reports an error if the app moves a map that is still loading: a real map ignores that. */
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
