/** The chests of the last guild battle, until the next one begins. */
import { battleHours, phaseAt } from '../../../src/game/guild/battle/schedule.ts';
import { answer, atLogin, book, grant, MINUTE, type Player, part, refuse, rowsOf, textEntries } from '../../area.ts';
import { role } from '../player/role.ts';
import { daysPast, defendersOf, hourOf, type Member, numberOf } from './battleGuilds.ts';
import { ownGrade } from './battleStandings.ts';
import { guildState } from './guilds.ts';

/**
 * Gives each member of the guild a chest to draw after a battle, and lets the other members draw
 * theirs as time passes. Both requests, the login and the booking go through chestsOf, which first
 * starts afresh for a new battle and then catches up on the draws that have fallen due. Nothing
 * runs in between, so the stored draws are only as recent as the last call.
 */
const [GET_BOXES, BOX_DRAW_AWARD] = [21602, 21603] as const;

interface Chest {
  id: number;
  userId: number;
  name: string;
  award: string;
}
const chests = part('guildChests', () => ({ battle: 0, since: 0, drawn: [] as Chest[] }));

/**
 * Relies on chestsOf having set the battle first. With four awards in a tier, chest 3 in battle
 * number 10 gives 31 % 4 = 3, the fourth award. Four neighbouring chests hold four different ones.
 */
function awardIn(player: Player, id: number): string {
  const tier = ownGrade(player)?.lv;
  const awards = rowsOf('factionBoxAwardConfig').filter(({ gradingType }) => gradingType === tier);
  return awards[(id * 7 + numberOf(chests(player).battle)) % awards.length]!.award;
}

/** Every third member never opens his chest. */
function chestsOf(player: Player): { members: Member[]; drawn: Chest[] } {
  const state = chests(player);
  const [last] = daysPast(player.now, 1);
  const { id: guild, since } = guildState(player);
  if (!guild || !last || phaseAt(player.now) === 'open') return { members: [], drawn: [] };
  // A player who comes back to his guild is as new there as in any other, so the chests begin anew.
  if (state.battle !== last || state.since !== since) Object.assign(state, { battle: last, since, drawn: [] });
  // Whoever joined after the closing hour is left out of the list, which also makes one chest
  // fewer.
  const hasFought = since <= hourOf(last, battleHours.to);
  const members = defendersOf(player, guild).filter(({ userId }) => hasFought || userId !== player.userId);
  for (const [i, { userId, name }] of members.entries()) {
    // One member after the other, 90 minutes apart: the first an hour and a half after the end,
    // the second after three hours.
    const isDue = hourOf(last, battleHours.to) + (i + 1) * 90 * MINUTE <= player.now;
    if (!isDue || i % 3 === 2 || userId === player.userId || state.drawn.some((it) => it.userId === userId)) continue;
    const free = members.map((_, at) => at + 1).filter((id) => !state.drawn.some((it) => it.id === id));
    // Steps of five scatter the choices. If only chest 1 of ten is gone, the second member takes
    // index 5 of the nine left, which is chest 7.
    const id = free[(i * 5) % free.length]!;
    state.drawn.push({ id, userId, name, award: awardIn(player, id) });
  }
  // This is the stored array itself, so what BOX_DRAW_AWARD pushes onto it is kept.
  return { members, drawn: state.drawn };
}
function chestState(player: Player) {
  const { members, drawn } = chestsOf(player);
  const texts = drawn.map(({ id, userId, name, award }) => [id, [userId, name, award].join('#')]);
  return { getUser: members.map(({ userId }) => userId), getMap: textEntries(Object.fromEntries(texts)) };
}
atLogin(1000250, chestState);
answer(GET_BOXES, (_, player) => chestState(player));

answer(BOX_DRAW_AWARD, ({ getId: id }, player) => {
  const { members, drawn } = chestsOf(player);
  // While there are no chests the list is empty, so every number is refused here.
  if (id < 1 || id > members.length) refuse('没有这个宝箱');
  if (drawn.some((it) => it.userId === player.userId)) refuse('你已经开启过宝箱了');
  if (drawn.some((it) => it.id === id)) refuse('这个宝箱已被开启');
  const award = awardIn(player, id);
  drawn.push({ id, userId: player.userId, name: role(player).petName, award });
  return { award: grant(player, award) };
});

book('guildChest', (player) => chestsOf(player).drawn.some(({ userId }) => userId === player.userId));
