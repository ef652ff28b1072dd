import { getInstance, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents } from '../../../core/texts.ts';
import {
  type BondHero,
  type BondRow,
  type Bonus,
  getActivateConfig,
  getNeedTraNum,
  groupsOf,
  totalBonus,
} from './bonds.ts';

const OPEN_ID = 77;
const COLOUR = { text: '394456', bonus: '009b04' } as const;

export interface BondButton {
  /** Of the active bond that asks for the most heroes; empty without one. */
  icon: string;
  iconBg: string;
  trammelsNum: number;
}
export interface BondEntry {
  /** The steps of one bond. */
  configArr: readonly BondRow[];
  /** Ids of the active steps of all bonds. */
  activateArr: readonly number[];
}

const bonusTexts = (bonus: Bonus): string[] =>
  (['hp', 'atk', 'def', 'sp'] as const)
    .filter((key) => bonus[`${key}Percent`] > 0)
    .map((key) => `${TxtContents[key]}+${bonus[`${key}Percent`]}%`);

/** Which bonds a team has, for any kind of line-up. The support hero counts like the others. */
export class HeroRaceService {
  getCanOpen(isTip = false): boolean {
    return getInstance('OpenService').isCanOpen(OPEN_ID, isTip);
  }

  /** The active steps, in the order of the table's groups. */
  getMeetConfigArr(heroes: readonly BondHero[]): BondRow[] {
    return groupsOf(Table.getAll('heroRaceEffectConfig')).flatMap((steps) => getActivateConfig(steps, heroes));
  }

  getDmblBtnData(heroes: readonly BondHero[], isHeroDmbl = true): BondButton {
    const active = this.getMeetConfigArr(heroes);
    const most = Math.max(...active.map(getNeedTraNum));
    const shown = active.findLast((row) => getNeedTraNum(row) === most);
    if (!shown) return { icon: '', iconBg: 'image/formation/race.png', trammelsNum: 0 };
    const folder = isHeroDmbl ? 'HeroDmbl/DmblSheet' : 'Adventure/Challenge';
    return { icon: shown.icon, iconBg: `${folder}/img_trammelsBg.png`, trammelsNum: active.length };
  }

  /** Every bond once: the active ones first, and of those the one that asks for the most heroes. */
  getRaceListArr(heroes: readonly BondHero[]): BondEntry[] {
    const active = this.getMeetConfigArr(heroes).sort((a, b) => getNeedTraNum(b) - getNeedTraNum(a));
    const activateArr = active.map((row) => row.id);
    const groups = groupsOf(Table.getAll('heroRaceEffectConfig'));
    const lit = active.flatMap((row) => groups.filter((steps) => steps.includes(row)));
    return [...new Set([...lit, ...groups])].map((configArr) => ({ configArr, activateArr }));
  }

  /** The total bonus as a coloured text. */
  getRaceAttStr(heroes: readonly BondHero[]): string {
    const segments = this.getHtmlByModel(totalBonus(this.getMeetConfigArr(heroes)), COLOUR.bonus);
    return `${COLOUR.text}:${segments ? `${TxtContents.RACE_EFFECT5}#${segments}` : TxtContents.RACE_EFFECT2}`;
  }
  getHtmlByModel(bonus: Bonus, colour: string): string {
    return bonusTexts(bonus)
      .map((text) => `${colour}:${text}`)
      .join(':&nbsp;&nbsp;#');
  }
  getYokeAttMsg(bonus: Bonus): string {
    return bonusTexts(bonus).join(' ');
  }
}
register('HeroRaceService', HeroRaceService);
