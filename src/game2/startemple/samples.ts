/*
 * Maps view names to functions that give sample content: a win view built from a fixed result, and
 * the bare list of temple numbers.
 */
import { makeView } from '../../core/registry.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { TEMPLES } from './rules.ts';

const result = { score: 2, name: '中天神殿(第四重)', fightBout: 5, award: '1:1:20' };

export const samples: Samples = {
  ZiWeiShenDianWin: () => makeView('ZiWeiShenDianWin', result, FightCMD.ZIWEISEHNDIAN, false, true),
  ZiWeiShenDianFirst: () => TEMPLES,
};
