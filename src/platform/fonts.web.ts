import Inter from '@fontsource/inter/files/inter-latin-400-normal.woff2';
import Poppins from '@fontsource/poppins/files/poppins-latin-400-normal.woff2';
import PoppinsMedium from '@fontsource/poppins/files/poppins-latin-500-normal.woff2';
import PoppinsSemiBold from '@fontsource/poppins/files/poppins-latin-600-normal.woff2';
import PoppinsBold from '@fontsource/poppins/files/poppins-latin-700-normal.woff2';
import RobotoLight from '@fontsource/roboto/files/roboto-latin-300-normal.woff2';
import Roboto from '@fontsource/roboto/files/roboto-latin-400-normal.woff2';
import peso from '@fontsource/roboto/files/roboto-latin-ext-400-normal.woff2';

const first = {
  Poppins,
  'Poppins-Medium': PoppinsMedium,
  'Poppins-SemiBold': PoppinsSemiBold,
  'Poppins-Bold': PoppinsBold,
};

/** The browser fetches these when a text first uses them. */
const later = { Roboto, 'Roboto-Light': RobotoLight, Inter };

function offer(name: string, file: BundledFile, letters?: string) {
  const address = typeof file === 'object' ? file.uri : file;
  const font = new FontFace(name, `url("${address}")`, { display: 'swap', unicodeRange: letters });
  document.fonts.add(font);
  return font;
}

const needed = Object.entries(first).map(([name, file]) => offer(name, file).load());
for (const [name, file] of Object.entries(later)) offer(name, file);
// None of the files above has the peso sign.
for (const name of Object.keys({ ...first, ...later })) offer(name, peso, 'U+20B1');

/** On a slow line the first screen is written in another font, and changes when its own is there. */
const patience = 3000;

export const loadFonts = () =>
  Promise.race([
    Promise.allSettled(needed),
    new Promise((resolve) => setTimeout(resolve, patience)),
  ]);
