/** Where players type. */
import { group, type Part } from '../kit/index.ts';
import { part, type Spot } from '../kit/part.ts';
import { listGround } from '../kit/pictures.ts';

interface Field extends Spot {
  w: number;
  h: number;
  /** The most characters that it takes. */
  max: number;
  multiline?: boolean;
  /** Takes digits only. */
  numeric?: boolean;
  /** Its field among those of a shared piece. */
  role?: string;
  /** What pictures of the scene show as typed. */
  sample?: string;
}

/** A sunken field with words that stand there until the player has typed some. */
export function typingField(
  as: string,
  prompt: string,
  { max, multiline = false, numeric = false, sample = '', role, ...spot }: Field,
): Part {
  const set = {
    fontSize: 20,
    color: '#414f64',
    promptColor: '#75664f',
    prompt,
    maxChars: max,
    multiline,
    ...(multiline && { leading: 8 }),
    ...(numeric && { numeric, align: 'center' }),
  };
  const room = { left: 16, right: 16, top: multiline ? 12 : 0, bottom: multiline ? 12 : 0 };
  return group(
    [
      listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      part('TextInput', as, { ...room, sample }, { set, ...(role && { role }) }),
    ],
    spot,
  );
}
