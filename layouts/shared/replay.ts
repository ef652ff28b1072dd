import { iconButton, type Part, type Spot } from '../kit/index.ts';

/** Shows a recorded fight again. */
export const replay = (as: string, spot: Spot = {}): Part =>
  iconButton(as, 'PublicSource/replay.png', { kind: 'roundButton', sign: 'play-button:gold', words: '回放', ...spot });
