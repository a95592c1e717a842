/** A browser can be asked at any time. */
export const readMotion = async () => {};

export const reducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
