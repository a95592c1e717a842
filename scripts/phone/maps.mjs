/** Real maps ignore moves until they have loaded, so the mock reports such a move as a fault. */
export function createMaps(app, tellReady) {
  const ready = new Set();
  const move = (name) => (view) =>
    ready.has(view.tag) || app.fault(`The map was not ready for ${name}`);
  return {
    opened(view) {
      app.clock.timers.setTimeout(() => {
        ready.add(view.tag);
        tellReady(view);
      }, 50);
    },
    ...Object.fromEntries(
      ['animateToRegion', 'animateCamera', 'fitToCoordinates'].map((name) => [name, move(name)]),
    ),
  };
}
