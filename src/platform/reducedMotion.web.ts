/** A browser can be asked at any time. */
export const loadReducedMotion = async () => {};

export const isReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
