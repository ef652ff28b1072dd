/** The talents that an exclusive artifact grants at its levels. */
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';

export const effectState = { reached: 0, locked: 1, justReached: 2 } as const;

export interface Effect {
  type: (typeof effectState)[keyof typeof effectState];
  /** The step that grants it, and what it does. */
  txt1: string;
  txt2: string;
  lv: number;
  /** The id of the talent that is the effect. */
  id: number;
}

const LOCKED_COLOUR = '#a3a3a3';
export const colourOf = ({ type }: Effect): string => (type === effectState.locked ? LOCKED_COLOUR : '#00ff00');
export const wordsOf = ({ txt1, txt2 }: Effect): string => `[${txt1}]${txt2}`;

/** Coloured text with a line for each effect. */
export const effectText = (effects: readonly Effect[]): string =>
  effects.map((it) => `${colourOf(it)}:${wordsOf(it)}`).join('\n:::<br/>');

export function getBuildAddInfoArr(hero: HeroInfo): Effect[] {
  const reached = hero.getExclusiveArtifactNowLvInfo()?.lv ?? -1;
  return ParseData(hero.getExclusiveArtifact()?.buffAdd).flatMap(([lv = 0, id]) => {
    if (id === undefined) return [];
    return {
      lv,
      id,
      type: reached >= lv ? effectState.reached : effectState.locked,
      txt1: lv ? `${T.QIANGHUA}+${lv}` : T.JIHUO,
      txt2: Table.get('talentConfig', id)?.intro ?? 'error',
    };
  });
}

/** The next effect that enhancing brings. */
export const getBuildAddInfoArrByLv = (hero: HeroInfo): Effect | undefined =>
  getBuildAddInfoArr(hero).find(({ lv }) => lv > Math.max(hero.getBelongEquipLv(), 0));

export const reachedEffects = (hero: HeroInfo): Effect[] =>
  getBuildAddInfoArr(hero).filter(({ type }) => type === effectState.reached);

/** Effects that the enhancement to the present level has brought. */
export const newEffects = (hero: HeroInfo): Effect[] =>
  getBuildAddInfoArr(hero)
    .filter(({ lv }) => lv > 0 && lv === hero.getBelongEquipLv())
    .map((it) => ({ ...it, type: effectState.justReached }));
