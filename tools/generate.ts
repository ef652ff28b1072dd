import { generateAreas } from './areas.ts';
import { generateCells } from './cells.ts';
import { generateScenes } from './scenes.ts';
import { generateSchema } from './schema/main.ts';

/** Writes everything that is made from other sources of the project into `generated/`. */
const steps: Record<string, () => Promise<void>> = {
  schema: generateSchema,
  scenes: generateScenes,
  cells: generateCells,
  areas: generateAreas,
};

for (const [name, run] of Object.entries(steps)) {
  const start = performance.now();
  await run();
  console.log(`${name}: ${Math.round(performance.now() - start)} ms`);
}
