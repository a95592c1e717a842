export const endSplash = () => document.getElementById('splash')?.remove();
