import type { Ground, Part } from './part.ts';

/** One scene: what a view, a pop-up or a cell is made of. */
export interface Scene {
  width: number;
  height: number;
  /** How the game shows the scene. A picture of it has the same bars and window around it. */
  shown: 'panel' | 'activity' | 'popup' | 'view' | 'cell';
  /** Its nodes stand side by side with those of other cells, without a container. */
  flat: boolean;
  /** What its texts stand on, where nothing else is said. */
  ground: Ground;
  parts: readonly Part[];
  /** Names of the panels that share its window, and of the activities that share its tab. */
  window: readonly string[];
  subTabs: readonly string[];
}

/** The size that screens are designed for. Taller ones only grow in the middle. */
export const FULL = { w: 720, h: 1280 } as const;

export function scene(shown: Scene['shown'], parts: readonly Part[], more: Partial<Scene> = {}): Scene {
  const size = { width: FULL.w, height: FULL.h };
  return { shown, parts, ...size, flat: false, ground: 'silk', window: [], subTabs: [], ...more };
}

/** A row, a tile or any other piece that lists show many of. */
export const cell = (width: number, height: number, parts: readonly Part[], ground: Ground = 'silk'): Scene =>
  scene('cell', parts, { width, height, ground });

/** A cell for a `flatList`. Its nodes lie layer by layer with those of the other cells. */
export const flatCell = (width: number, height: number, parts: readonly Part[], ground: Ground = 'silk'): Scene =>
  scene('cell', parts, { width, height, ground, flat: true });

interface ViewOptions {
  w?: number;
  h?: number;
  ground?: Ground;
}
/** A scene that follows none of the patterns. It is as large as the screen unless it says otherwise. */
export const view = (parts: readonly Part[], { w = FULL.w, h = FULL.h, ground = 'scenery' }: ViewOptions = {}): Scene =>
  scene('view', parts, { width: w, height: h, ground });

/** "bag/Pack/Pack.ts" holds the scene "Pack/Pack": the first folder is the area, and no part of the name. */
export const sceneNameOf = (file: string): string => file.slice(file.indexOf('/') + 1, -'.ts'.length);
