/** Writes a base class for each scene whose nodes can stand flat in a recycling list. */
import { basename } from 'node:path';
import { writeGenerated } from './generated.ts';
import { readLayouts } from './scenes.ts';

/**
 * The folder is dropped from the class name: `Pack/Pack` gives `PackBaseItem`, so two scenes in
 * one output file must differ in their last part. The cast to `Base` adds the scene's own fields
 * to the type only; at run time the class extends plain `FlatCell`.
 */
const baseOf = (scene: string): string => `
export class ${basename(scene)}BaseItem<Data = unknown> extends (FlatCell as Base<'${scene}'>)<Data> {
  constructor() {
    super('${scene}');
  }
}
`;

const file = (scenes: readonly string[]): string => `import { FlatCell } from '../../src/ui/list/FlatCell.ts';
import type { Scenes } from './fields.ts';

export type Base<K extends keyof Scenes> = new <Data>(scene: K) => FlatCell<Data> & Scenes[K];
${scenes.map(baseOf).join('')}`;

export async function generateCells(): Promise<void> {
  const flat = (await readLayouts()).filter(({ scene }) => scene.flat).map(({ name }) => name);
  // Scenes under `Game2/` get a file of their own.
  const second = (name: string) => name.startsWith('Game2/');
  await writeGenerated('generated/scenes/cells.ts', file(flat.filter((name) => !second(name))));
  await writeGenerated('generated/scenes/cells2.ts', file(flat.filter(second)));
}
