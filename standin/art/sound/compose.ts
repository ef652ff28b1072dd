/** The sound file for a path, chosen by what its name says. The same name always sounds the same. */
import { hash } from '../draw/paint.ts';
import { EFFECTS, voiceOf } from './effects.ts';
import { notesOf, TUNES } from './music.ts';
import { mix, type Note, wavFile } from './score.ts';

/**
 * Turns a path into the bytes of a WAV file. The music patterns are tried first; a path that
 * matches none gets an effect or, failing that, syllables drawn from its hash. In both tables the
 * first match wins, so special rows must stand above general ones: 'bgm_fight' also fits the
 * 'city' row.
 */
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
  const spoken = /voice|skill_cound|hero/i.test(path);
  const effect = spoken ? undefined : EFFECT.find(([name]) => name.test(path))?.[1];
  return effect ? EFFECTS[effect]() : voiceOf(hash(path));
}

export function compose(path: string): Buffer {
  const tune = MUSIC.find(([name]) => name.test(path))?.[1];
  if (tune) {
    const { notes, seconds } = notesOf(TUNES[tune]);
    return wavFile(mix(notes, seconds, true), 0.45);
  }
  const notes = notesFor(path);
  // Notes overlap and need not end in order, so the length is the latest end: for 'tap' that is
  // 0.012 + 0.18 = 0.192 seconds.
  return wavFile(mix(notes, Math.max(...notes.map((note) => note.at + note.seconds)), false), 0.6);
}
