import { parentPort } from 'node:worker_threads';
import { readOutlines } from './draw/shapes.ts';
import { svgOf } from './kinds.ts';
import { rasterise } from './raster.ts';
import type { Answer, Job } from './workers.ts';

readOutlines();
parentPort?.on('message', ({ id, drawing, scale }: Job) => {
  const answer = (message: Answer) => parentPort?.postMessage(message);
  try {
    answer({ id, png: rasterise(svgOf(drawing), scale) });
  } catch (error) {
    answer({ id, error: String(error) });
  }
});
