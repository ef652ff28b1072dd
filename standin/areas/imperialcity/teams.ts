/** The player's attack and defence teams for the imperial city, with the heroes that friends lend for the attack. */
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import type { TeamFields } from '../../../src/game/lineup/draft/team.ts';
import { lineupString, readSeats, SUPPORT_SLOT, writeSeats } from '../../../src/game/lineup/record.ts';
import { type SetType, setType } from '../../../src/game2/imperialcity/teams.ts';
import type { DeployInfo } from '../../../src/schema/types.ts';
import { answer, type Player, part, refuse, setting, weekly } from '../../area.ts';
import type { Fighter } from '../battle/fights.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { findHero, heroOf } from '../hero/roster.ts';
import { checkedSet } from '../lead/actor.ts';
import { checkedTeam, firstTeams, machineGoesTo, noLineup } from '../lineup/lineups.ts';
import { lentBy } from '../purgatory/infernal/support.ts';
import { friends } from '../social/friends.ts';
import { personOf } from '../social/people.ts';

const FRIEND_ZHIYUAN = 33841;
const DEFENCE = 33842;
const JIEYONGORZHIYUAN = 33849;
const SAVE_FSFABAO = 33850;
const SAVE_DEFENCE = 33851;
const SAVE_ATTACK = 33852;
const SAVE_ATKFABAO = 33853;

/**
 * The entries of borrow run parallel to the attack teams, so both must be saved together. A
 * changeTime of 0 lets the first choice of a lent hero through at once.
 */
export const cityTeams = part('imperialTeams', (player) => ({
  sets: {
    [setType.defence]: firstTeams(player),
    [setType.attack]: firstTeams(player),
  } as Record<SetType, DeployInfo[]>,
  conceal: 0,
  /** "position:friendId" pairs of each attack team. */
  borrow: ['', '', ''],
  /** How many teams each side has. */
  teamNum: 3,
  lent: 0,
  changeTime: 0,
}));
/** The challenges in which each friend's hero has fought. */
const loans = weekly('imperialLoans', (): Record<string, number> => ({}));

const setOf = (player: Player, type: number): DeployInfo[] =>
  cityTeams(player).sets[type === setType.defence ? setType.defence : setType.attack];
/**
 * Teams count from 1, so 0 or a number past the end is refused. The result is the stored record
 * itself, not a copy: the talisman requests below change it in place.
 */
const teamOf = (player: Player, set: number, team: number): DeployInfo =>
  setOf(player, set)[team - 1] ?? refuse('没有这支队伍');
/**
 * Without a formation in the first team the reply carries no teams at all. Otherwise the set must
 * hold three entries, as the second and third are taken for granted.
 */
export const asTold = ([deploy1, deploy2, deploy3]: readonly DeployInfo[]) =>
  deploy1?.formationMsg ? { deploy1, deploy2: deploy2!, deploy3: deploy3! } : {};

/**
 * Checks the teams one by one through save, which the attack replaces with its own version, and
 * stores the set last, so a refusal leaves the old set standing.
 */
function saveSet(player: Player, type: SetType, teams: readonly TeamFields[], save = checkedTeam): void {
  const { teamNum, sets } = cityTeams(player);
  const saved = teams.slice(0, teamNum).map((team, i) => save(player, team, sets[type][i]));
  const heroIds = saved.flatMap((record) => heroesIn(player, record).map(({ heroId }) => heroId));
  // The ids are gathered across all the saved teams, so a hero standing in two defence teams makes
  // the Set smaller than the list. Attack teams skip this test.
  if (type === setType.defence && new Set(heroIds).size < heroIds.length) refuse('英雄不能重复上阵');
  // Teams beyond teamNum lose their heroes but keep their talismans. With teamNum 2 the set still
  // has three entries, the last one an empty line-up.
  sets[type] = [...saved, ...sets[type].slice(teamNum).map((it) => ({ ...noLineup(), saveTalisman: it.saveTalisman }))];
}
/** The teams of a set, but no third one if each side has only two. */
const asSaved = (player: Player, type: SetType) => {
  const { sets, teamNum } = cityTeams(player);
  const [deployModel1, deployModel2, deployModel3] = sets[type].slice(0, teamNum);
  // Spreading undefined adds nothing, so with two teams the key deployModel3 is absent from the
  // reply rather than empty.
  return { deployModel1: deployModel1!, deployModel2: deployModel2!, ...(deployModel3 && { deployModel3 }) };
};

// ---- the defence

answer(DEFENCE, (_, player) => ({
  ...asTold(setOf(player, setType.defence)),
  conceal: cityTeams(player).conceal,
}));
answer(SAVE_DEFENCE, (fields, player) => {
  const teams = (['one', 'two', 'three'] as const).map((name) => ({
    formationId: fields[`${name}FormationId`],
    formationMsg: fields[`${name}FormationMsg`],
  }));
  saveSet(player, setType.defence, teams);
  // Stored after saveSet, so that a refused defence does not change the concealment either.
  cityTeams(player).conceal = fields.conceal;
  return { ...asSaved(player, setType.defence), conceal: fields.conceal };
});

// ---- the attack

const lendersIn = (borrow: string): Map<number, number> =>
  new Map(readSeats(borrow).map(([slot, friendId]) => [slot, friendId]));

/**
 * Checks the lent heroes against their lenders, then lets checkedTeam judge the player's own
 * heroes alone. The record it returns names the lent heroes in formationMsg again, and the borrow
 * string tells which seats they hold.
 */
function saveWithLoans(
  player: Player,
  { formationId, formationMsg }: TeamFields,
  before: DeployInfo | undefined,
  borrow: string,
) {
  const lenders = lendersIn(borrow);
  const seats = readSeats(formationMsg);
  for (const [slot, friendId] of lenders) {
    // Borrowing enters a friend with 0 uses, which passes here; a friend without an entry is
    // refused.
    const uses = loans(player)[friendId] ?? refuse('没有借用这名英雄');
    // With the setting at 3, counts of 0, 1 and 2 pass and 3 is refused.
    if (uses >= Number(setting('hczb_friend_atk'))) refuse('这名英雄的出战次数已用完');
    const heroId = seats.find(([it]) => it === slot)?.[1];
    // The seat must hold the very hero that the friend lends now, so the client cannot put another
    // hero's id under a friend's name.
    if (lentBy(personOf(friendId)).heroId !== heroId) refuse('没有借用这名英雄');
  }
  const own = writeSeats(seats.filter(([slot]) => !lenders.has(slot)));
  const saved = checkedTeam(player, { formationId, formationMsg: own }, before);
  // The support hero travels in the formation under his own slot but is stored apart, with 0 for
  // none. That slot is therefore dropped from the saved formation.
  const heroSupportId = seats.find(([slot]) => slot === SUPPORT_SLOT)?.[1] ?? 0;
  return { ...saved, formationMsg: writeSeats(seats.filter(([slot]) => slot !== SUPPORT_SLOT)), heroSupportId };
}
answer(SAVE_ATTACK, (fields, player) => {
  const borrow = [fields.borrow1, fields.borrow2, fields.borrow3];
  const teams = ([1, 2, 3] as const).map((n) => ({
    formationId: fields[`formationId${n}`],
    formationMsg: fields[`formationMsg${n}`],
    borrow: borrow[n - 1]!,
  }));
  // saveSet knows nothing of loans and hands each team object on unchanged, so the cast can
  // recover the borrow field that was added above.
  const save: typeof checkedTeam = (who, team, before) =>
    saveWithLoans(who, team, before, (team as (typeof teams)[number]).borrow);
  saveSet(player, setType.attack, teams, save);
  // Written after saveSet has accepted the teams; otherwise a refusal would leave new loans beside
  // old formations.
  cityTeams(player).borrow = borrow;
  return asSaved(player, setType.attack);
});

/** The player's attack team in a fight, with the heroes that friends have lent him. */
export function attackers(player: Player, team: number): Fighter[] {
  const lenders = lendersIn(cityTeams(player).borrow[team - 1] ?? '');
  const lineup = teamOf(player, setType.attack, team);
  // The saved formation names lent heroes too, so their positions are left out here and filled
  // from the lenders below.
  const own = heroesIn(player, lineup).filter(({ position }) => !lenders.has(position));
  // The lent hero takes the seat he holds in this team, whatever position lentBy gives him.
  const lent = [...lenders].map(([positionAtt, friendId]) => ({ ...lentBy(personOf(friendId)), positionAtt }));
  return [...ownFighters(player, own), ...lent];
}
/** Called when a challenge begins: each friend's hero in the attack teams has fought once more. */
export function countLoans(player: Player): void {
  const lenders = cityTeams(player).borrow.flatMap((text) => [...lendersIn(text).values()]);
  // The Set counts a friend once for a challenge, even if his hero stands in two teams. A count of
  // 2 becomes 3, and the next save with him is refused.
  for (const friendId of new Set(lenders)) loans(player)[friendId] = (loans(player)[friendId] ?? 0) + 1;
}

// ---- talismans and machines

answer(SAVE_FSFABAO, ({ saveTalisman, type }, player) => {
  // In this request type is the number of the team, not the kind of set. The set is checked before
  // the assignment, so a refused one leaves the team as it was.
  const deployModel = teamOf(player, setType.defence, type);
  deployModel.saveTalisman = checkedSet(player, saveTalisman);
  return { deployModel };
});
answer(SAVE_ATKFABAO, ({ saveTalisman, type }, player) => {
  const deployModel = teamOf(player, setType.attack, type);
  deployModel.saveTalisman = checkedSet(player, saveTalisman);
  return { deployModel };
});
// Here state picks the set and type the team within it.
machineGoesTo(HeroDmblCMD.HEROFJHCZB, (player, { state, type }) => teamOf(player, state, type));
// The defence alone is handed over, not the attack. Empty line-ups are dropped before joining, so
// no stray # appears.
guardLineUps((player) => ({
  [HeroDmblCMD.HEROFJHCZB]: setOf(player, setType.defence).map(lineupString).filter(Boolean).join('#'),
}));

// ---- heroes lent among friends

answer(FRIEND_ZHIYUAN, (_, player) => {
  const { lent, changeTime } = cityTeams(player);
  return {
    friendSupportHero: friends(player).friend.map((friendId) => ({ friendId, friendHero: lentBy(personOf(friendId)) })),
    optionFriendMap: Object.entries(loans(player)).map(([key, uses]) => ({ key, value: String(uses) })),
    userSupportHeroId: findHero(player, lent) ? lent : 0,
    changeTime,
  };
});
// With type 1, targetId is a friend whose hero the player borrows. With any other type it is the
// player's own hero, whom he offers to friends.
answer(JIEYONGORZHIYUAN, ({ targetId, type }, player) => {
  const state = cityTeams(player);
  if (type === 1) {
    if (!friends(player).friend.includes(targetId)) refuse('好友没有派遣英雄');
    // Asking again keeps the uses already counted; a plain assignment would reset them to 0.
    loans(player)[targetId] ??= 0;
    return {};
  }
  if (player.now < state.changeTime) refuse('次日 5 点后可更换支援英雄');
  state.lent = heroOf(player, targetId).heroId;
  // Hour 29 rolls over to 5:00 of the next day in local time. A change on Monday at 14:00 or at
  // 2:00 is locked until Tuesday at 5:00.
  state.changeTime = new Date(player.now).setHours(24 + 5, 0, 0, 0);
  return {};
});
