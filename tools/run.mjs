// node tools/run.mjs file.ts [arguments]: installs what is missing, then runs a TypeScript file.
import { ending, installBrowser, installPackages, runTypeScript } from './prepare.mjs';

const [file, ...args] = process.argv.slice(2);
ending(() => {
  installPackages();
  if (file !== 'tools/generate.ts') installBrowser();
  runTypeScript(file, args);
});
