/** `key` is a digit, "." or "back". */
export function enterNum(text: string, key: string) {
  if (key === 'back') return text.slice(0, -1);
  const isIgnored = key === '.' ? text.includes('.') : key === '0' && text === '';
  return isIgnored ? text : text + key;
}
