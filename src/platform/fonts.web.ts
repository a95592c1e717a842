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

const at = (file: BundledFile) => `url("${typeof file === 'object' ? file.uri : file}")`;

function offer(name: string, source: string, letters?: string) {
  document.fonts.add(new FontFace(name, source, { display: 'swap', unicodeRange: letters }));
}

/** Texts are written in one of the phone's own fonts until theirs is there. */
const standIns = 'local("Roboto"), local("Arial"), local("DejaVu Sans")';

async function bring([name, file]: [string, BundledFile]) {
  document.fonts.add(await new FontFace(name, at(file)).load());
}

for (const [name, file] of Object.entries(later)) offer(name, at(file));
for (const name of Object.keys(first)) offer(name, standIns);
// None of the files above has the peso sign.
for (const name of Object.keys({ ...first, ...later })) offer(name, at(peso), 'U+20B1');

const needed = Object.entries(first).map(bring);
const patience = 3000;

/** Ends when the first screen can be written, on a slow line with the stand-ins. */
export const loadFonts = () =>
  Promise.race([
    Promise.allSettled(needed),
    new Promise((resolve) => setTimeout(resolve, patience)),
  ]);
