/** The codex of heroes and of skins. The stories are files below `resources/`. */
import { answer, atLogin, book, type Player, part, type Rows, refuse, rowOf } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { claim } from '../common/deals.ts';
import { heroes } from '../hero/heroes.ts';
import { everOwned } from '../hero/roster.ts';

/**
 * Builds the codex of heroes with its demonstration battles, and pays an award once for the story
 * of a hero the player has owned. Teams of foes are made first, because the entries refer to their
 * ids and the rows publish both. The player's state holds the ids of claimed entries, which are
 * places in the hero list and not hero ids, so reordering that list would change what a stored
 * claim means.
 */
const REC = 30119;

/**
 * The sparring team starts here and each hero's own team at ten times his id further on, 985060
 * for hero 506, so the ranges of neighbouring heroes start ten apart.
 */
const FIRST_NPC = 980_000;
const SHOWN_FROM_QUALITY = 4;
/** Two heroes: the codex shows the one from the third day on, and the other only once the player owns him. */
const [LATE, SECRET] = [506, 501];

/**
 * One weaker team serves as the opponent in every demonstration; the shown hero's side has
 * strength 1.3 against its 0.7.
 */
const sparring = npcTeam({ firstId: FIRST_NPC, lv: 60, heroIds: [402, 404, 502], strength: 0.7 });
const demonstrations = new Map(
  heroes
    .filter(({ quality }) => quality >= SHOWN_FROM_QUALITY)
    .map(({ id }) => [id, npcTeam({ firstId: FIRST_NPC + id * 10, lv: 60, heroIds: [204, id, 306], strength: 1.3 })]),
);

/** An entry's id is its place in the list of heroes, from 1 on. */
const entries = heroes.map(({ id: heroId, quality }, index) => {
  // Undefined for a hero below the shown quality; the spread further down then adds no battle
  // fields.
  const ours = demonstrations.get(heroId);
  return {
    id: index + 1,
    heroId,
    needDay: heroId === LATE ? 3 : 0,
    isHave: heroId === SECRET ? 0 : 1,
    text: `image/Atlas/story/${heroId}.txt`,
    award: `1:1:${quality * 10}#2:1:${quality * 2000}`,
    ...(ours && { isBattle: 1, npcLeft: ours.npc, npcRight: sparring.npc }),
  };
});

export const rows: Rows = {
  handbookConfig: entries,
  npcConfig: [sparring, ...demonstrations.values()].flatMap((team) => team.rows),
  skinHandbookConfig: [
    { skinId: 2003, skinType: 1, hp: 400, atk: 40, hpPercent: 1 },
    { skinId: 2001, skinType: 2, hp: 300, def: 15 },
    { skinId: 2002, skinType: 2, hp: 200, atk: 30 },
    { skinId: 2005, skinType: 2, atk: 30, crit: 1 },
    { skinId: 2006, skinType: 2, hp: 200, atkPercent: 1, needDay: 3 },
    { skinId: 2004, skinType: 3, hp: 150, def: 10 },
  ],
};

/**
 * Hero ids, not entry ids. Where the veteran has owned these heroes, their awards are still to be
 * claimed.
 */
const UNREAD_BY_VETERAN = [106, 202, 301];

/**
 * Turns the hero ids the veteran has read into entry ids. A beginner starts with an empty list.
 */
const stories = part('codex', (player) => {
  const read = player.isVeteran ? everOwned(player).ids.filter((id) => !UNREAD_BY_VETERAN.includes(id)) : [];
  return { claimed: entries.filter(({ heroId }) => read.includes(heroId)).map(({ id }) => id) };
});
/**
 * Joined with colons, unlike the lists of claimed affinity awards, which use '#'.
 */
const claimedText = (player: Player): string => stories(player).claimed.join(':');

atLogin(1000306, (player) => ({ handbook: everOwned(player).ids, heroHandbook: claimedText(player) }));

answer(REC, ({ awardId }, player) => {
  const entry = rowOf('handbookConfig', awardId) ?? refuse('没有这篇传记');
  // `claim` is handed the stored array itself, and the answer's text is built only afterwards, so
  // it shows the array as `claim` leaves it.
  const award = claim(player, stories(player).claimed, entry, everOwned(player).ids.includes(entry.heroId));
  return { award, heroHandbook: claimedText(player) };
});

// `toSorted` makes a copy, so the stored order of claims stays as it is.
book('claimedStories', (player) => stories(player).claimed.toSorted((a, b) => a - b));
