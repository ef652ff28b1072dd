import type { Scene } from '../../layouts/kit/scenes.ts';

/** One scene on a sheet, with those that lie over it. */
export interface Shot {
  layers: Layer[];
  x: number;
  y: number;
  scale: number;
  width: number;
  height: number;
}
export interface Layer extends Pick<Scene, 'shown' | 'ground' | 'window' | 'subTabs'> {
  name: string;
  /** Named nodes that change between shown and hidden. */
  toggled: string[];
}
export interface Sheet {
  shots: Shot[];
  width: number;
  height: number;
}

const SHEET_WIDTH = 1500;
const ROWS = 2;
const GAP = 16;
/** Below each scene stands its name. */
const NAME = { height: 18, letter: 7.5 } as const;

/** A single scene keeps its size. Several stand in columns of half their size, on as many sheets as they need. */
export function layOut(shots: readonly Omit<Shot, 'x' | 'y' | 'scale'>[]): Sheet[] {
  const [only] = shots;
  if (only && shots.length === 1) return [{ ...only, shots: [{ ...only, x: 0, y: 0, scale: 1 }] }];
  const rowHeight = Math.max(...shots.map((it) => it.height)) / 2 + NAME.height + GAP;
  const sheets: Sheet[] = [];
  let [row, x, y, columnWidth] = [ROWS, 0, 0, 0];
  for (const shot of shots) {
    const width = Math.max(shot.width / 2, shot.layers[0]!.name.length * NAME.letter);
    const height = shot.height / 2 + NAME.height + GAP;
    if (y + height > rowHeight) [x, y, columnWidth] = [x + columnWidth + GAP, 0, 0];
    if (x + width > SHEET_WIDTH || row === ROWS) [row, x, y, columnWidth] = [row + 1, 0, 0, 0];
    if (row >= ROWS) {
      sheets.push({ shots: [], width: 0, height: 0 });
      row = 0;
    }
    const sheet = sheets.at(-1)!;
    const top = row * rowHeight + y;
    sheet.shots.push({ ...shot, x, y: top, scale: 0.5 });
    sheet.width = Math.max(sheet.width, Math.ceil(x + width));
    sheet.height = Math.max(sheet.height, Math.ceil(top + height - GAP));
    columnWidth = Math.max(columnWidth, width);
    y += height;
  }
  return sheets;
}
