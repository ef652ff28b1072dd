/** Plays the built game in a browser, in three windows at once, against the stand-in. */
import { readdir } from 'node:fs/promises';
import { startStandin } from '../../standin/main.ts';
import { launchBrowser } from '../../tools/browser.ts';
import { Player } from './Player.ts';

const WINDOWS = [
  { name: 'design', width: 720, height: 1280 },
  { name: 'tall', width: 360, height: 780, deviceScaleFactor: 3 },
  { name: 'wide', width: 1600, height: 900 },
];

/**
 * What runs TypeScript here wraps functions in a call that the page does not know. And without a graphics card, drawing
 * leaves no time for the game itself: it takes fewer frames, and draws them only while somebody looks.
 */
const PAGE = `
  window.__name = (it) => it;
  window.frame = 0;
  window.requestAnimationFrame = (draw) => setTimeout(() => draw(performance.now(), window.frame++), 40);
  const { prototype } = WebGL2RenderingContext;
  for (const name of ['clear', 'drawArrays', 'drawElements', 'drawElementsInstanced']) {
    const draw = prototype[name];
    prototype[name] = function (...given) { if (window.isWatched) draw.apply(this, given); };
  }
`;

type Step = (player: Player) => Promise<void>;

const folder = new URL('./steps/', import.meta.url);
const files = (await readdir(folder)).filter((file) => file.endsWith('.ts')).sort();
const steps = await Promise.all(
  files.map(async (file) => ({
    name: file.replace('.ts', ''),
    play: (await import(new URL(file, folder).href)).default as Step,
  })),
);

const browser = await launchBrowser();

async function playIn({ name, width, height, deviceScaleFactor = 1 }: (typeof WINDOWS)[number]): Promise<string[]> {
  // Each window has players of its own.
  const standin = await startStandin({ client: 'dist', tests: true });
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor });
  await context.addInitScript(PAGE);
  const player = new Player(await context.newPage(), name);
  try {
    await player.page.goto(`http://${standin.address}/`);
    for (const step of steps) {
      await step.play(player);
      if (player.complaints.length) return [`${name}, ${step.name}: ${player.complaints.join('\n')}`];
    }
    return [];
  } catch (error) {
    return [`${error instanceof Error ? error.message : error}`, ...player.complaints];
  } finally {
    await context.close();
    await standin.stop();
  }
}

const start = Date.now();
const problems = (await Promise.all(WINDOWS.map(playIn))).flat();
await browser.close();
for (const problem of problems) console.error(problem);
const played = WINDOWS.length * steps.length;
console.log(
  `play-through: ${steps.length} steps in ${WINDOWS.length} windows, ${Math.round((Date.now() - start) / 1000)} s`,
);
console.log(`${problems.length ? 0 : played} passed, ${problems.length} failed`);
process.exit(problems.length ? 1 : 0);
