export const pickFile = () =>
  new Promise<string | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.onchange = () => resolve(input.files?.[0]?.name);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
