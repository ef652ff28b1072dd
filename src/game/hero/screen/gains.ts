import { HeroConfig } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import type { MainKey } from '../power/attributes.ts';
import { type UpCost, upType } from '../record/HeroLevels.ts';

/** What the next tap on the level-up button adds to an attribute of a hero, with his percentages. */
export function gainsOf(hero: HeroInfo, { type, maxNum }: UpCost, key: MainKey): number {
  const [now, next] = [hero.getBreakLvData(), hero.getBreakLvData(1)];
  const byBreak = type === upType.needsBreak && now && next ? next[key] - now[key] : 0;
  const byLevels = (HeroConfig.getLvDataById(hero.heroId, hero.heroStar)?.[key] ?? 0) * maxNum;
  const gain = (byBreak + byLevels) * (1 + hero[`${key}Percent`] / 100);
  return Math.floor(hero[key] + gain) - Math.floor(hero[key]);
}
