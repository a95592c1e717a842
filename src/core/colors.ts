/** Define the app's colours here, not in a screen. */
export const Colors = {
  colorPrimary: '#FFD548',
  colorPrimary2: '#FFF9E3',
  colorPrimaryDark: '#FFC914',

  torquoise: '#009688',
  black: '#000000',
  black01: '#2A2A2A',
  lightGreen: '#19A992',
  white: '#ffffff',
  white1: 'rgba(255, 255, 255, 0.36)',
  white2: 'rgba(255, 255, 255, 0.9)',

  green01: '#008388',
  green03: '#27AE60',
  green04: '#219150',
  green05: '#EAF9F0',

  Standard: '#C4C4C6',
  Standard2: '#1f354f',

  bg2: '#DBD9D9',
  bg4: '#F5F5F5',
  bg5: '#EAEAEA',
  bg7: '#E0E0E0',
  bg8: '#E6E6E6',
  bg9: '#F4F4F4',
  bg10: '#EFEFEF',
  bg11: '#F4F4F4',
  bg12: '#FBFBFB',
  bg13: 'rgba(0, 0, 0, 0.08)',
  bg14: '#FFFBEC',
  bg15: '#AAAAAA',
  bg16: '#FFFFFFCC',
  bg17: '#FAFAFA',
  bg18: '#F8F8F8',
  bg19: '#E2E2E2',

  blush: '#FDECEC',
  pink: '#fc4c54',

  gray01: '#f3f3f3',
  gray02: '#919191',
  gray03: '#b3b3b3',
  gray04: '#484848',
  gray05: '#808080',
  gray06: '#ebebeb',
  gray07: '#f2f2f2',
  gray08: '#DDDDDD',

  blue: '#4995cd',
  blue1: '#277DF1',
  blue2: '#2F80ED',
  blue3: '#E8F2FF',
  red: '#FF1B00',
  red1: '#EB5757',
  purple: '#853CCF',

  border: '#999999',
  border1: '#E9E9E9',
  border2: '#EBEBEB',
  border3: '#C3CADC',
  border4: '#D4D4D4',

  text3: '#CACACC',
  text4: '#D8D8D8',
  text7: '#111316',
  text8: '#C9C9C9',
  text9: '#575652',
  text10: '#A6A6A6',
  text11: '#33312C',
  text12: '#211F1A',
  text13: '#747474',
  text14: '#7C859C',
  text15: '#909090',
  text16: '#555555',
  text17: '#141414',
  text18: '#333333',
  text19: '#BDBDBD',

  yellow1: '#FFB800',
  yellow2: '#FFFAE8',
  transparent: 'transparent',
  lightgray: '#575652',
  Blue4: '#277DF1',

  statusColor1: '#219653',
  statusColor2: '#F2994A',
  c969696: '#969696',
  statusColor3: '#f0ad4e',
  statusColor4: '#F2C94C',
} as const;

export type ColorName = keyof typeof Colors;

export const Shadows = {
  card: `0 4px 16px ${Colors.bg13}`,
  /** The shadow of bars and pills above scrolling content. */
  floating: '0 2px 8px rgba(0, 0, 0, 0.2)',
  dialog: '0 12px 40px rgba(0, 0, 0, 0.2)',
} as const;
