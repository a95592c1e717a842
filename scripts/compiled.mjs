// Lists the components and hooks that the React compiler silently skips. They would render again at
// every change, because the app has no manual memoisation.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { transformSync } from '@babel/core';
import compiler from 'babel-plugin-react-compiler';
import { root } from './run.mjs';

const skipped = [];

for (const name of readdirSync(join(root, 'src'), { recursive: true })) {
  if (!/\.tsx?$/.test(name) || /\.test\./.test(name)) continue;
  const code = readFileSync(join(root, 'src', name), 'utf8');
  // Skips files without components and hooks.
  if (!name.endsWith('x') && !/\buse[A-Z]/.test(code)) continue;
  const logEvent = (_, { kind, fnLoc, detail }) => {
    if (kind !== 'CompileSuccess')
      skipped.push(`src/${name}:${fnLoc?.start.line}  ${detail?.reason ?? kind}`);
  };
  transformSync(code, {
    filename: join(root, 'src', name),
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: ['typescript', ...(name.endsWith('x') ? ['jsx'] : [])] },
    plugins: [[compiler, { target: '19', panicThreshold: 'none', logger: { logEvent } }]],
  });
}

if (skipped.length) {
  console.error(`The React compiler skips:\n${[...new Set(skipped)].join('\n')}`);
  process.exit(1);
}
