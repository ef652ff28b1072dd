// Node.js 20 gives a worker thread no TypeScript loader, so this file brings it.
import { register } from 'tsx/esm/api';

register();
await import('./worker.ts');
