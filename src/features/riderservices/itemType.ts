export const itemTypeField = {
  key: 'type',
  kind: 'choice',
  label: 'Type',
  variant: 'hint',
  placeholder: 'Please select Type',
  options: ['Documents', 'Personal Matters', 'Food'],
} as const;
