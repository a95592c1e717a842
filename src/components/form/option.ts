/** What a person can choose: a text, or a record that is shown by its `name`. */
export type Option = string | { name: string };

export const optionText = (option?: Option): string =>
  typeof option === 'object' ? option.name : (option ?? '');
