import { getInstance } from '../../../core/registry.ts';
import type { HeroDebrisInfo } from '../../hero/shards/HeroDebrisInfo.ts';
import type { PropsModule } from '../../player/PropsModule.ts';
import { itemType } from '../items/itemType.ts';
import { PropParsingTools } from '../items/PropParsingTools.ts';
import { propCategory as category } from '../items/propCategory.ts';

const usedAtOnce: ReadonlySet<number> = new Set([
  category.box,
  category.luckyBox,
  category.choiceBox,
  category.treasureMap,
]);
/** Props that are used together with something else, or several at once. */
const usedAtCost: ReadonlySet<number> = new Set([category.lockedBox, category.pieces]);

const isCostCovered = ({ cost }: PropsModule): boolean => new PropParsingTools(cost).isCanAdd();
/** Whether the player can do something with a prop of the bag right there. */
export const isUsableNow = (prop: PropsModule): boolean =>
  usedAtOnce.has(prop.type ?? 0) || (usedAtCost.has(prop.type ?? 0) && isCostCovered(prop));

/** Of equal quality, what came first stays first. */
const byQuality = (one: { quality: number }, other: { quality: number }): number => other.quality - one.quality;

const heldCurrencies = (): PropParsingTools[] =>
  getInstance('CurrencyConfig')
    .getByShow()
    .map(({ currencyId, type }) => new PropParsingTools(`${currencyId}:${type}:0`))
    .filter(({ myNum }) => myNum > 0);

/** What can be used stands first, then what is featured, then all else with the currencies. */
export function propsInOrder(): (PropParsingTools | PropsModule)[] {
  const usable: PropsModule[] = [];
  const featured: PropsModule[] = [];
  const others: (PropParsingTools | PropsModule)[] = heldCurrencies();
  for (const prop of getInstance('PropsConfig').getPropPack()) {
    const group = isUsableNow(prop) ? usable : prop.type === category.featured ? featured : others;
    group.push(prop);
  }
  return [...usable, ...featured, ...others.sort(byQuality)];
}

/** The shards make a hero whom the player doesn't have. */
export const callsNewHero = (stack: HeroDebrisInfo): boolean =>
  stack.getIsCompose() && !getInstance('HeroService').getHeroDataById1(stack.hero_debris_id);

function byHero(one: HeroDebrisInfo, other: HeroDebrisInfo): number {
  const quality = ({ hero_debris_id: id }: HeroDebrisInfo) =>
    getInstance('ItemLooks').of(id, itemType.heroShard).quality;
  return (
    quality(other) - quality(one) ||
    other.hero_debris_num - one.hero_debris_num ||
    one.hero_debris_id - other.hero_debris_id
  );
}
/** New heroes first. */
export function heroShardsInOrder(): HeroDebrisInfo[] {
  const held = getInstance('HeroDebrisService')
    .debrisArr.sort(byHero)
    .filter(({ hero_debris_num: count }) => count > 0);
  return [...held.filter(callsNewHero), ...held.filter((stack) => !callsNewHero(stack))];
}
