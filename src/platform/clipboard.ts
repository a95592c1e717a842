export async function copyText(text: string) {
  const { setStringAsync } = await import('expo-clipboard');
  await setStringAsync(text);
}
