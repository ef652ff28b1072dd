/** Taking heroes back: rebirth, and conversion into shards. */
import { answer, daily, grant, itemType, joined, type Player, pay, refuse, setting } from '../../area.ts';
import { refundOf } from './ascension.ts';
import { heroesOf, heroOf, newHero, type OwnedHero } from './roster.ts';
import { breakRowOf, designOf, levelRowOf, soarRowOf, starRowOf } from './steps.ts';

/**
 * Undoes a hero's growth in stages and converts untrained heroes into shards. The refusals fix the
 * order: a lit star map must be reset in ascension.ts before half-immortality can be given up,
 * that must go before rebirth, and a trained hero needs rebirth before conversion. Refunds are
 * read from the rows of the hero's present state, so they are granted before that state is reset.
 */
const [HERO_REBORN, HERO_TRANSFORM, HERO_GETDEFEND, HERO_RENORNXIAN] = [30108, 30121, 30122, 33644] as const;

export const freeRebirths = daily('free rebirths', () => ({ used: 0 }));

const isTrained = (hero: OwnedHero): boolean => hero.heroLv > 1 || hero.heroBreak > 0 || hero.heroStar > 0;

answer(HERO_REBORN, ({ heroId }, player) => {
  const hero = heroOf(player, heroId);
  if (!isTrained(hero) || hero.godBXActivation) refuse('该英雄无法重生');
  // With '40:3', rebirth is free for heroes up to level 40, three times a day. Paid ones don't
  // raise the count.
  const [freeUpTo = 0, freeEachDay = 0] = setting('hero_reset_num').split(':').map(Number);
  const free = freeRebirths(player);
  const isFree = hero.heroLv <= freeUpTo && free.used < freeEachDay;
  const cost = isFree ? '' : pay(player, setting('hero_reset_cost'));
  if (isFree) free.used++;
  const award = grant(
    player,
    joined([levelRowOf(hero), breakRowOf(hero), starRowOf(hero)].map((it) => it?.recover ?? '')),
  );
  // The values come from a fresh hero, so the skills fall back with the levels. What he wears
  // isn't touched.
  const { heroLv, heroBreak, heroStar, heroSkill } = newHero(heroId);
  Object.assign(hero, { heroLv, heroBreak, heroStar, heroSkill });
  return { cost, award, rebirthNum: free.used, userHero: hero };
});

answer(HERO_RENORNXIAN, ({ heroId }, player) => {
  const hero = heroOf(player, heroId);
  if (!hero.godBXActivation || hero.apotheosisStar) refuse('该英雄无法散去仙力');
  const refund = grant(player, refundOf(hero, soarRowOf(hero)));
  // apotheosisTask is kept, so the task awards can't be drawn a second time. Level, breakthroughs
  // and stars stay too, until a rebirth.
  Object.assign(hero, {
    godBXActivation: 0,
    godActivation: 0,
    apotheosisBXSkill: 0,
    apotheosisSkill: 0,
    apotheosisLv: 0,
  });
  // The hero's own entry is only written into the reply, as he never left the roster. The filter
  // avoids a trailing '#' when the refund is empty.
  return { award: [`${heroId}:${itemType.hero}:1:0:0:-1`, refund].filter(Boolean).join('#') };
});

type SavedLineUps = (player: Player) => Readonly<Record<number, string>>;
const savedLineUps: SavedLineUps[] = [];

/** Enters a mode's saved line-ups, by the keys that the reply has for them: the client converts no hero in them. */
export function guardLineUps(read: SavedLineUps): void {
  savedLineUps.push(read);
}

answer(HERO_GETDEFEND, (_request, player) => ({
  deployMap: savedLineUps.flatMap((read) => Object.entries(read(player)).map(([key, value]) => ({ key, value }))),
}));

answer(HERO_TRANSFORM, ({ conversionParam }, player) => {
  // The set matters: an id named twice would give its shards twice, and the second indexOf below
  // would return -1, at which splice removes the last hero in the list. Every hero is looked up
  // and checked before the first one is removed.
  const converted = [...new Set(conversionParam.split(':'))].map((id) => heroOf(player, Number(id)));
  if (converted.some(isTrained)) refuse('只有未经培养的英雄才能转换');
  const owned = heroesOf(player);
  for (const hero of converted) owned.splice(owned.indexOf(hero), 1);
  return {
    award: grant(player, joined(converted.map((hero) => designOf(hero).fragment))),
    conversion: converted.map(({ heroId }) => heroId),
  };
});
