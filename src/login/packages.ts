import { loadSchema } from '../core/ProtoUtil.ts';
import { scriptsAnswer } from '../engine/platform.ts';

export type PackageName = 'zjs/min/tavex.min' | 'zjs/min/tavex2.min' | 'zjs/SelfProto';

/** The scripts that are loaded after the first screen, by the names that the channels use. No others can be loaded. */
export const packages: Record<PackageName, () => Promise<unknown>> = {
  'zjs/min/tavex.min': () => import('./packages/game.ts'),
  'zjs/min/tavex2.min': () => import('./packages/game2.ts'),
  'zjs/SelfProto': () => Promise.all([loadSchema(), import('../core/archive.ts')]),
};

/** Ms until a script's server is asked whether it answers at all, and until loading the script is given up. */
const PATIENCE = { answer: 20_000, file: 180_000 } as const;

/** Returns false if the download fails. Browsers then never ask for the script again until the page is loaded anew. */
export async function loadPackage(name: PackageName): Promise<boolean> {
  const clocks: ReturnType<typeof setTimeout>[] = [];
  const tooLate = new Promise((_, reject) => {
    const giveUp = () => reject(new Error('timed out'));
    const lookWhy = async () => (await scriptsAnswer()) || giveUp();
    clocks.push(setTimeout(lookWhy, PATIENCE.answer), setTimeout(giveUp, PATIENCE.file));
  });
  try {
    await Promise.race([packages[name](), tooLate]);
    return true;
  } catch (error) {
    console.warn(`${name} is missing:`, error);
    return false;
  } finally {
    clocks.forEach(clearTimeout);
  }
}
