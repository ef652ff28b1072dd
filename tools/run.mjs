// Installs what is missing, then runs a TypeScript file of the project or a command of `prepare.mjs`:
// node tools/run.mjs file.ts|command [arguments]
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { ending, installBrowser, installPackages, root, runCommand, runTypeScript } from './prepare.mjs';

const [what, ...args] = process.argv.slice(2);
ending(() => {
  installPackages();
  if (!what.endsWith('.ts')) return runCommand(what, args);
  if (what !== 'tools/generate.ts') {
    installBrowser();
    if (!existsSync(join(root, 'generated'))) runTypeScript('tools/generate.ts');
  }
  runTypeScript(what, args);
});
