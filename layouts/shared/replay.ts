import { iconButton, type Part, type Place } from '../kit/index.ts';

/** Shows a recorded fight again. */
export const replay = (as: string, place: Place = {}): Part =>
  iconButton(as, 'PublicSource/replay.png', { kind: 'roundButton', sign: 'play-button:gold', words: '回放', ...place });
