import { PING } from '../src/core/frame.ts';
import { answer } from './server/areas.ts';

/** What the client sent, its own time, goes back with ours. */
answer(PING, (request) => ({ ...request, serverTime: Date.now() }));
