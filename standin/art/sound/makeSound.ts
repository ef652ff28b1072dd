/** A sound for any path, chosen by what its name says. */
import { hash } from '../draw/paint.ts';
import { EFFECTS, voiceOf } from './effects.ts';
import { notesOf, TUNES } from './music.ts';
import { mix, type Note, wavFile } from './score.ts';

/**
 * Gives the sound for a path and keeps it, so a path is composed only on its first request.
 * `makeSound` looks in the map and calls `compose` on a miss, which picks a tune by pattern or
 * else takes the notes of `notesFor`. Later calls return the same object, so whoever changes its
 * `body` changes it for all.
 */
export interface Sound {
  type: string;
  body: Buffer;
}

const MUSIC: readonly (readonly [name: RegExp, tune: keyof typeof TUNES])[] = [
  [/(bgm|music).*(fight|battle|zhandou)|(fight|battle|zhandou).*(bgm|music)/i, 'battle'],
  [/(bgm|music).*(_ad|adventure|maoxian|idle)|(adventure|maoxian|idle).*(bgm|music)/i, 'adventure'],
  [/bgm|music/i, 'city'],
];
const EFFECT: readonly (readonly [name: RegExp, effect: keyof typeof EFFECTS])[] = [
  [/shengji|level|upgrade/i, 'levelUp'],
  [/tupo|break|jinjie/i, 'breakthrough'],
  [/duanzao|forg/i, 'forging'],
  [/smith|equip|chuandai|wear/i, 'equip'],
  [/guaji|chest|box/i, 'chest'],
  [/additem|award|reward|gongxi|get_?award|win/i, 'award'],
  [/btn|button|click|tap|dianji/i, 'tap'],
  [/atk|attack|hit|blow|skill\d/i, 'blow'],
];

function notesFor(path: string): Note[] {
  // Tested before the effects, so 'hero_attack' gets syllables and not 'blow'.
  const spoken = /voice|skill_cound|hero/i.test(path);
  const effect = spoken ? undefined : EFFECT.find(([name]) => name.test(path))?.[1];
  return effect ? EFFECTS[effect]() : voiceOf(hash(path));
}

const made = new Map<string, Sound>();

function compose(path: string): Sound {
  const tune = MUSIC.find(([name]) => name.test(path))?.[1];
  const { notes, seconds } = tune ? notesOf(TUNES[tune]) : { notes: notesFor(path), seconds: 0 };
  // Zero seconds marks a path without a tune; its length is then the latest end among its notes.
  const end = seconds || Math.max(...notes.map((note) => note.at + note.seconds));
  return { type: 'audio/wav', body: wavFile(mix(notes, end, tune !== undefined), tune ? 0.45 : 0.6) };
}

export function makeSound(path: string): Sound {
  const sound = made.get(path) ?? compose(path);
  made.set(path, sound);
  return sound;
}
