/** Nothing to load: a browser's setting can be read at any time. */
export const loadReducedMotion = async () => {};

export const isReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
