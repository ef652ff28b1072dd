/*
 * Answers a ping with the client's time unchanged and the server's beside it.
 */
import { PING } from '../../../src/core/frame.ts';
import { answer } from '../../area.ts';

answer(PING, ({ clientTime }, player) => ({ clientTime, serverTime: player.now }));
