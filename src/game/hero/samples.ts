/*
 * Gives tests an argument for opening each listed pop-up. The entries are functions, so heroes are
 * looked up only when one is called; by then the roster has to hold heroes 102, 301 and 304.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { ascensionStep, skillSlotOf } from './ascension/pages.ts';
import type { HeroInfo } from './HeroInfo.ts';
import { skillChange } from './record/HeroReports.ts';

const hero = (heroId: number): HeroInfo => getInstance('HeroService').getHeroDataById1(heroId)!;
const raised = { skillType: skillChange.raised, skillId: 3012, lv: 2 };

/** What the pop-ups of heroes are opened with in tests. */
export const samples: Samples = {
  HeroBreakUi: () => 301,
  HeroBreakSuccessUi: () => ({ type: 1, heroId: 301, ...raised }),
  HeroTalentSuccess: () => ({ heroId: 301, isTalent: true }),
  HeroSkillUpUi: () => raised,
  HeroTalentUpUi: () => hero(301).getTalentConfig()!,
  // Takes the last part of the star cost; an empty cost would hand the pop-up undefined.
  HeroStarCostUi: () => hero(304).getStarUpCost().at(-1)!,
  HeroStarTips: () => 301,
  DXWorldResView: () => hero(102),
  DengXianTipView: () => makeView('DengXianTipView', () => {}),
  DengXianGXSkPanel: () => skillSlotOf(hero(102), ascensionStep.half),
  DengXianSkSePanel: () => skillSlotOf(hero(102), ascensionStep.full),
  HeroSkinStory: () => ({ text: '2001.txt' }),
};
