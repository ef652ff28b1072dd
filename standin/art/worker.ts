/** Runs in each thread: takes a task, answers with a file. */
import { parentPort } from 'node:worker_threads';
import { readOutlines } from './draw/shapes.ts';
import { svgOf } from './kinds.ts';
import { rasterise } from './raster.ts';
import { compose } from './sound/compose.ts';
import type { Answer, Job, Task } from './workers.ts';

/**
 * Makes one file for each message and sends it back under the job's id. A failure is caught and
 * returned as text, so that one bad task doesn't end the thread and its other jobs.
 */
const fileOf = (task: Task): Buffer =>
  'sound' in task ? compose(task.sound) : rasterise(svgOf(task.picture), task.scale);

readOutlines();
parentPort?.on('message', ({ id, task }: Job) => {
  const answer = (message: Answer) => parentPort?.postMessage(message);
  try {
    answer({ id, file: fileOf(task) });
  } catch (error) {
    answer({ id, error: String(error) });
  }
});
