/*
 * Lays out a popup that holds the shared list of wins.
 */
import { popup } from '../../kit/index.ts';
import { winLines } from '../../shared/prizeRing.ts';

export default popup({ title: '放灯记录', w: 640 }, [winLines('x_list', { w: 568, h: 560 })]);
