/*
 * Gives the page a `measure` function that runs the scene timings and then the memory readings,
 * with a loader that paints a coloured square for each path instead of fetching it.
 */
import { loader } from '../../../src/engine/Loader.ts';
import { busyScenes } from './busyScenes.ts';
import { openings } from './openings.ts';

export interface Measured {
  name: string;
  ours: number;
  other: number;
  /**
   * Left out by `openings`, which gives only the two values.
   */
  ratio?: number;
}

declare global {
  interface Window {
    measure: () => Promise<Measured[]>;
    gc: () => void;
  }
}

/** The page draws its own pictures, so that the stand-in's drawing isn't measured. */
loader.fetch = async (path) => {
  const canvas = new OffscreenCanvas(94, 94);
  const context = canvas.getContext('2d')!;
  context.fillStyle = `hsl(${path.length * 31 + Number(/\d+/.exec(path)) * 29} 60% 50%)`;
  context.fillRect(4, 4, 86, 86);
  return new Response(await canvas.convertToBlob());
};

window.measure = async () => [...(await busyScenes()), ...(await openings())];
