import { loadSchema } from '../core/ProtoUtil.ts';

export type PackageName = 'zjs/min/tavex.min' | 'zjs/min/tavex2.min' | 'zjs/SelfProto';

/** The scripts that come after the first screen, by the names that the channels know. Nothing else is ever loaded. */
export const packages: Record<PackageName, () => Promise<unknown>> = {
  'zjs/min/tavex.min': () => import('./packages/game.ts'),
  'zjs/min/tavex2.min': () => import('./packages/game2.ts'),
  'zjs/SelfProto': () => Promise.all([loadSchema(), import('../core/archive.ts')]),
};

/** Ms in which a script has to be there, as long as any other file. */
const PATIENCE = 180_000;

/** False when the download fails. Browsers then never ask for the script again: only a new page can have it. */
export async function loadPackage(name: PackageName): Promise<boolean> {
  let clock: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise((_, reject) => {
    clock = setTimeout(reject, PATIENCE, new Error('timed out'));
  });
  try {
    await Promise.race([packages[name](), tooLate]);
    return true;
  } catch (error) {
    console.warn(`${name} is missing:`, error);
    return false;
  } finally {
    clearTimeout(clock);
  }
}
