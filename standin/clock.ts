/*
 * Returns the client's own time beside the server's, in milliseconds.
 */
import { PING } from '../src/core/frame.ts';
import { answer } from './server/areas.ts';

answer(PING, ({ clientTime }) => ({ clientTime, serverTime: Date.now() }));
