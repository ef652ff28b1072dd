import { loadSchema } from '../core/ProtoUtil.ts';

/** The scripts that come after the first screen, by the names that the channels know. Nothing else is ever loaded. */
const packages = {
  'zjs/min/tavex.min': () => import('./packages/game.ts'),
  'zjs/min/tavex2.min': () => import('./packages/game2.ts'),
  'zjs/SelfProto': loadSchema,
} as const;
export type PackageName = keyof typeof packages;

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
