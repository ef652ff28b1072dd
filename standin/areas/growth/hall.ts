/** The god-of-war hall, and what the shrine needs of its own. */
import {
  answer,
  atFirst,
  atLogin,
  book,
  grant,
  MINUTE,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  setting,
  textEntries,
} from '../../area.ts';
import { freeRebirths } from '../hero/rebirth.ts';
import { heroesOf, heroOf, type OwnedHero } from '../hero/roster.ts';
import { skillLevels } from '../hero/rows.ts';
import { measure, TaskDataMsg } from '../task/deeds.ts';
import { material } from './materials.ts';

const REBIRTHNUM = 30120;
const WUSHENDIAN_MSG = 33340;
const JIESUO = 33341;
const INTUHERO = 33342;
const REMOVEHERO = 33343;
const CHANGEINDEX = 33344;

/**
 * Slots 1 and 2 are open to everyone. A slot that a hero is taken out of cools for 720 minutes,
 * which is twelve hours. `god_of_war_time` is built from the same constant, so the configuration
 * and the check agree.
 */
const [TOP_HEROES, FREE_SLOTS, COOL_MINUTES] = [5, 2, 720];

/**
 * The price grows with the distance from the last free slot. Slot 3 has a dearness of 1 and costs
 * 10 seals or `1:1:200`; slot 10 has 8 and costs 80 seals or `1:1:1600`.
 */
const slots = Array.from({ length: 10 }, (_, i) => {
  const dearness = i + 1 - FREE_SLOTS;
  const prices =
    dearness > 0
      ? { cost: material('seal', 10 * dearness), costProp: `1:1:${200 * dearness}` }
      : { cost: '0', costProp: '0' };
  return { id: i + 1, suitId: i + 1, ...prices };
});

export const rows: Rows = {
  godOfWarConfig: slots,
  gameConfig: [
    { name: 'god_of_war_time', value: String(COOL_MINUTES) },
    { name: 'god_of_war_time_cost', value: '1:1:100' },
    { name: 'all_select_max', value: '15' },
  ],
  tipsConfig: [{ id: 139, text: '一次不能选择更多了' }],
};

interface Hall {
  /** By slot. */
  heroes: Record<number, number>;
  /**
   * By slot, the moment when cooling ends, on the same clock as `player.now`. An entry stays here
   * after its time has passed, so its presence alone doesn't mean that the slot is cooling.
   */
  coolsUntil: Record<number, number>;
  /**
   * Slots that were paid for. The free ones don't get in, because unlocking refuses a slot that is
   * already open.
   */
  bought: number[];
}
export const hall = part(
  'hall',
  (player): Hall =>
    player.isVeteran
      ? { heroes: { 1: 306 }, coolsUntil: { 3: player.now + 200 * MINUTE }, bought: [3] }
      : { heroes: {}, coolsUntil: {}, bought: [] },
);
atFirst((player) => player.isVeteran && grant(player, material('seal', 25)));

/**
 * The list is copied before sorting, so the roster keeps its own order. Breakthrough decides
 * between equal levels, and a player with fewer than five heroes gets all of them. The levels
 * compared are the heroes' own, not those lent by the hall.
 */
const topHeroes = (player: Player): OwnedHero[] =>
  [...heroesOf(player)].sort((a, b) => b.heroLv - a.heroLv || b.heroBreak - a.heroBreak).slice(0, TOP_HEROES);
measure(TaskDataMsg.WUSHENDIANNUM, (player) => Object.values(hall(player).heroes).filter(Boolean).length);
const isPlaced = (player: Player, heroId: number): boolean => Object.values(hall(player).heroes).includes(heroId);

/** The hero as he fights: if he is in a slot, he has the hall's level, its breakthrough and their skill levels. */
export function withHall(player: Player, hero: OwnedHero): OwnedHero {
  if (!isPlaced(player, hero.heroId)) return hero;
  // The last of the top heroes sets the level: with 200, 180, 170, 160 and 150 at the top, a
  // placed hero fights at 150. The result is a copy, so a change made to it doesn't reach the
  // roster.
  const { heroLv, heroBreak } = topHeroes(player).at(-1) ?? hero;
  return { ...hero, heroLv, heroBreak, heroSkill: skillLevels(heroBreak, hero.heroStar).join('#') };
}
const lentSkills = (player: Player) =>
  textEntries(
    Object.fromEntries(
      heroesOf(player)
        .filter(({ heroId }) => isPlaced(player, heroId))
        .map((hero) => [hero.heroId, withHall(player, hero).heroSkill]),
    ),
  );
export const levelOf = (player: Player, hero: OwnedHero): number => withHall(player, hero).heroLv;

atLogin(1000281, (player) => ({
  heroMsg: topHeroes(player).map(({ heroId, heroLv, heroBreak }, i) => ({ rank: i + 1, heroId, heroLv, heroBreak })),
  slotMsg: textEntries(hall(player).heroes),
  slotTimeMsg: textEntries(hall(player).coolsUntil),
  lockMsg: hall(player).bought.map((arrays) => ({ arrays })),
  skillMsg: lentSkills(player),
}));

answer(WUSHENDIAN_MSG, (_request, player) => {
  const [ids, { heroes }] = [topHeroes(player).map(({ heroId }) => heroId), hall(player)];
  // A placed hero who has since grown into the top five leaves his slot, and no cooling starts.
  // This must happen before `lentSkills` runs, or the reply would still list the skills lent to
  // him.
  for (const { suitId } of slots) if (ids.includes(heroes[suitId] ?? 0)) delete heroes[suitId];
  return { heroIdMsg: ids.join(':'), skillMsg: lentSkills(player) };
});

const isUnlocked = (player: Player, slotId: number): boolean =>
  slotId <= FREE_SLOTS || hall(player).bought.includes(slotId);
const isCooling = (player: Player, slotId: number): boolean => (hall(player).coolsUntil[slotId] ?? 0) > player.now;

answer(JIESUO, ({ lockId, type }, player) => {
  const slot = slots[lockId - 1];
  if (!slot || isUnlocked(player, lockId)) return refuse('该槽位无需解锁');
  // `type` 1 pays in seals, any other value by `costProp`. The slot is recorded after the payment,
  // so a payment that throws leaves it locked.
  const cost = pay(player, type === 1 ? slot.cost : slot.costProp);
  hall(player).bought.push(lockId);
  return { cost, lockMsg: hall(player).bought };
});

answer(INTUHERO, ({ heroId, slotId }, player) => {
  const { heroes } = hall(player);
  if (!isUnlocked(player, slotId) || isCooling(player, slotId) || heroes[slotId]) refuse('该槽位无法使用');
  // `includes` compares objects, so this works as long as `heroOf` hands out the very object that
  // `heroesOf` lists. A top hero is kept out because he is one of those who set the level.
  if (isPlaced(player, heroId) || topHeroes(player).includes(heroOf(player, heroId))) refuse('该英雄已在武神殿中');
  heroes[slotId] = heroId;
  return { slotMsg: textEntries(heroes), skillMsg: lentSkills(player) };
});

answer(REMOVEHERO, ({ slotId, heroId }, player) => {
  const { heroes, coolsUntil } = hall(player);
  if (heroes[slotId] !== heroId) refuse('该英雄不在这个槽位');
  delete heroes[slotId];
  // Cooling belongs to the slot and not to the hero, who can go straight into another open slot.
  coolsUntil[slotId] = player.now + COOL_MINUTES * MINUTE;
  return {
    userHeroModel: heroOf(player, heroId),
    slotTimeMsg: Object.entries(coolsUntil).map(([key, value]) => ({ key, value })),
  };
});

answer(CHANGEINDEX, ({ slotId }, player) => {
  // A slot whose time has run out counts as not cooling, although its entry is still there, so
  // nobody pays to end a wait that is over.
  if (!isCooling(player, slotId)) refuse('该槽位没有在冷却');
  const cost = pay(player, setting('god_of_war_time_cost'));
  delete hall(player).coolsUntil[slotId];
  return { cost };
});

answer(REBIRTHNUM, (_request, player) => ({ rebirthNum: freeRebirths(player).used }));

book('hall', (player) => ({ heroes: hall(player).heroes, bought: hall(player).bought }));
