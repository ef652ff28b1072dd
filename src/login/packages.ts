import { loadSchema } from '../core/ProtoUtil.ts';

export type PackageName = 'zjs/min/tavex.min' | 'zjs/min/tavex2.min' | 'zjs/SelfProto';

/** The scripts that come after the first screen, by the names that the channels know. Nothing else is ever loaded. */
export const packages: Record<PackageName, () => Promise<unknown>> = {
  'zjs/min/tavex.min': () => import('./packages/game.ts'),
  'zjs/min/tavex2.min': () => import('./packages/game2.ts'),
  'zjs/SelfProto': () => Promise.all([loadSchema(), import('../core/archive.ts')]),
};

/** False when the download fails; asking again then tries again. */
export async function loadPackage(name: PackageName): Promise<boolean> {
  try {
    await packages[name]();
    return true;
  } catch (error) {
    console.warn(`${name} is missing:`, error);
    return false;
  }
}
