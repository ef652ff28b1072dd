import { TxtContents as T } from '../../../core/texts.ts';

/** From this stage on there are no stars to count. */
export const ASCENDED_STAGE = 5;

/** "灵品3星" */
export const starWords = (stage: number, stars: number): string =>
  (T.HEROSTAR[Math.min(stage, ASCENDED_STAGE)] ?? '') + (stage < ASCENDED_STAGE ? stars + T.XING : '');
