/** One line for each measurement; a smaller ratio is better. `npm run bench -- scene` measures one. */
import { arriving } from './arriving.ts';
import { awards } from './awards.ts';
import { battle, fights } from './battle.ts';
import { city } from './city.ts';
import { drawing } from './drawing.ts';
import { fight } from './fight.ts';
import { dots, windows } from './fullGame.ts';
import type { Line } from './line.ts';
import { messages } from './messages.ts';
import { scrolling } from './scrolling.ts';
import { starting } from './starting.ts';
import { tables } from './tables.ts';

const measurements: Record<string, () => Promise<Line[]>> = {
  start: starting,
  scroll: scrolling,
  scene: drawing,
  tables,
  messages,
  awards,
  city,
  fight,
  battle,
  fights,
  // These come last: they add heroes to the stand-in's tables.
  dots,
  windows,
  arrive: arriving,
};

const asked = process.argv.slice(2);
const number = (value: number): string => value.toPrecision(4).padStart(10);

console.log(`${'name'.padEnd(32)}${'ours'.padStart(10)}${'other'.padStart(10)}${'ratio'.padStart(10)}`);
for (const [name, measure] of Object.entries(measurements)) {
  if (asked.length && !asked.includes(name)) continue;
  for (const line of await measure()) {
    console.log(
      `${line.name.padEnd(32)}${number(line.ours)}${number(line.other)}${line.ratio.toFixed(2).padStart(10)}`,
    );
  }
}
