// Installs what is missing, then runs a TypeScript file of the project or a package's command:
// node tools/run.mjs file.ts|command [arguments]
import { ending, installBrowser, installPackages, runCommand, runTypeScript } from './prepare.mjs';

const [what, ...args] = process.argv.slice(2);
ending(() => {
  installPackages();
  if (!what.endsWith('.ts')) return runCommand(what, args);
  if (what !== 'tools/generate.ts') installBrowser();
  runTypeScript(what, args);
});
