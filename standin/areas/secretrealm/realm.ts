/** The secret realm: the army's chest, the points with their holders, and the guilds' ranking. */
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import { incomeBetween, sumOf } from '../../../src/game/secretrealm/realm/income.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  crowd,
  daily,
  grant,
  guilds,
  HOUR,
  MINUTE,
  type Other,
  ofCrowd,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { looksOf, teamInFight } from '../arena/gear.ts';
import { guildState } from '../guild/guilds.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { lineups } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { measure, TaskDataMsg } from '../task/deeds.ts';
import { POINT_COUNT } from './realmRows.ts';

/**
 * Keeps one state per player for the realm he idles in, and works out the chest from the time
 * passed whenever it is asked for, so no timer runs. Entering a realm or using the bonus item
 * first banks the income so far, because the rate changes from then on. Points belong either to
 * the player, listed in his state, or to members of the crowd, who are placed by a random choice.
 * Both feed the guild ranking of a realm, and the rank of the player's own guild returns to the
 * chest as a bonus. Fights use up the daily challenges, the free ones first.
 */
const GET_INTO = 30501;
const ONHOOK_AWARD = 30503;
const GET_MSG = 30504;
const FIGHT_MSG = 30505;
const BUY_COUNT = 30506;
const COST_PROP = 30507;
const FIGHT_PVP = 30510;
const SAVE_TALISMANS = 30511;
const RANK_MSG = 30512;

/**
 * The veteran starts in this realm and already holds one point there, so his state lists "11:3"
 * from the beginning.
 */
const VETERANS_REALM = 11;
const OWN_POINT = 3;
/** Kind of the VIP privilege for longer idling. */
const MORE_MINUTES = 3;
const { WUBEIMIJING, HEROFJWBMJ } = HeroDmblCMD;

export const realm = part('secretRealm', (player) => ({
  secretId: player.isVeteran ? VETERANS_REALM : 0,
  /** When the chest was emptied last. */
  since: player.now - 7 * HOUR,
  /** What was gathered since then in other realms or with another bonus, and for how many minutes. */
  banked: '',
  bankedMinutes: 0,
  bonusEnd: 0,
  /** The player's own points, as "realm:point". */
  held: player.isVeteran ? [`${VETERANS_REALM}:${OWN_POINT}`] : [],
}));
/**
 * All three count upwards: `free` is the free challenges spent, `bought` the ones paid for, and
 * `used` how many of those are spent. What is left of the paid ones is `bought - used`.
 */
export const challengesToday = daily('secretRealmToday', () => ({ free: 0, bought: 0, used: 0 }));

atFirst((player) => {
  if (player.isVeteran) grant(player, times(setting('secret_prop'), 5));
});
measure(TaskDataMsg.SECERT_CLASS, (player) => realm(player).secretId);

// ---- the chest

function gathered(player: Player): string {
  const { secretId, since, banked, bankedMinutes, bonusEnd } = realm(player);
  const vip = rowsOf('vipAuthorityConfig').find((it) => it.lv === role(player).vipLv && it.type === MORE_MINUTES);
  const most = Number(setting('secret_idle_time')) + (vip?.num ?? 0);
  // Both ends count from `since`, which banking leaves alone: the first is where the banked part
  // stops, the second is now, cut at the limit. With 720 minutes and no VIP privilege, a chest
  // emptied 900 minutes ago counts up to minute 720.
  const minutes = [bankedMinutes, Math.min(Math.floor((player.now - since) / MINUTE), most)] as const;
  // `until` is the end of the item's bonus on the same scale of minutes since `since`. It is
  // negative when the bonus ran out before the chest was last emptied.
  const income = incomeBetween(rowOf('secretConfig', secretId)?.award ?? '', minutes, bonusOf(player), {
    until: Math.floor((bonusEnd - since) / MINUTE),
    percent: Number(setting('secret_prop_add')),
  });
  return sumOf(banked, income);
}
/** Keeps what was gathered until now, before the player changes his realm or his bonus. */
function bank(player: Player): void {
  const state = realm(player);
  // The sum must be taken before `bankedMinutes` moves, since `gathered` starts from the old
  // value. The other way round, the minutes since the last banking would be lost.
  state.banked = gathered(player);
  state.bankedMinutes = Math.floor((player.now - state.since) / MINUTE);
}
/**
 * Without a realm the award is an empty text. `since` goes out unchanged even after banking,
 * because the idling limit is still measured from it.
 */
function ownRealm(player: Player) {
  const { secretId, since } = realm(player);
  return {
    secretId,
    secretAward: secretId ? gathered(player) : '',
    lastGetAwardTime: since,
    lastActiveTime: player.now,
  };
}

atLogin(1000206, (player) => {
  const deployModel = lineups(player)[WUBEIMIJING];
  // `secretAllMap` takes the leading guild of each realm; a realm where no guild has points adds
  // nothing. `deployModel` is left out altogether while no line-up is saved.
  return {
    userSecret: ownRealm(player),
    secretAllMap: rowsOf('secretConfig').flatMap(({ id }) => standingsIn(player, id).slice(0, 1)),
    propAddition: Math.max(0, realm(player).bonusEnd - player.now),
    ...(deployModel && { deployModel }),
  };
});

answer(GET_INTO, ({ secretId }, player) => {
  const row = rowOf('secretConfig', secretId) ?? refuse('没有这处秘境');
  if (row.openLv > role(player).userLv) refuse('等级不足');
  const state = realm(player);
  // The first entry restarts the clock, as the state is created with a `since` seven hours back
  // and that time was not spent in a realm. Later entries bank instead, and must do so before
  // `secretId` changes, or the old minutes would be paid at the new realm's rate.
  if (!state.secretId) Object.assign(state, { since: player.now, banked: '', bankedMinutes: 0 });
  else bank(player);
  state.secretId = secretId;
  return { userSecretModel: ownRealm(player), secretMap: othersIn(secretId).map((it) => cardOf(player, it)) };
});

answer(ONHOOK_AWARD, (_, player) => {
  const state = realm(player);
  if (!state.secretId || player.now - state.since < MINUTE) refuse('挂机满一分钟才能领取');
  // The award is worked out before the reset, which sets the minutes back to zero. What was banked
  // in earlier realms is part of it and is cleared along with the clock.
  const award = gathered(player);
  Object.assign(state, { since: player.now, banked: '', bankedMinutes: 0 });
  return { award: grant(player, award) };
});

answer(COST_PROP, ({ propNum }, player) => {
  if (propNum < 1) refuse('数量有误');
  const cost = pay(player, times(setting('secret_prop'), propNum));
  const state = realm(player);
  // Banking comes before the new end is set. If the bonus ran out at minute 60 and an item is used
  // at minute 200, the end moves to minute 260, and without banking minutes 60 to 200 would count
  // as boosted too.
  if (state.secretId) bank(player);
  // Items add up: with 30 minutes left, two items of 60 minutes give 150. After the bonus has run
  // out, the time starts from now.
  state.bonusEnd = Math.max(player.now, state.bonusEnd) + propNum * Number(setting('secret_prop_time')) * MINUTE;
  return { cost, propAddition: state.bonusEnd - player.now };
});

// ---- points

const WALKERS = 6;
/**
 * The window of six slides by one for each realm: realm 1 takes places 15 to 20 of the crowd's
 * own-server part, realm 15 places 1 to 6. Neighbouring realms therefore share five walkers.
 */
const othersIn = (secretId: number): readonly Other[] =>
  crowd.filter(({ isForeign }) => !isForeign).slice(16 - secretId, 16 - secretId + WALKERS);

/** Where the others hold points: the strong ones in the high realms. */
const pointOf = ofCrowd('secretPoint', ({ guild, level }, random) => {
  // Picks among the five highest realms open at that level, and counts on realm ids running from 1
  // in order of `openLv`. At level 50 seven realms are open, so the choice is between 3 and 7.
  // Someone without a guild gets no point.
  const realms = rowsOf('secretConfig').filter(({ openLv }) => openLv <= level);
  return guild && `${random.between(Math.max(1, realms.length - 4), realms.length)}:${random.between(1, POINT_COUNT)}`;
});
/**
 * The player's own points come first, so a point he has won no longer shows its former holder.
 * When several of the crowd landed on the same point, the first in the crowd's order holds it.
 */
const holderAt = (player: Player, secretId: number, suitId: number): Other | undefined => {
  const point = `${secretId}:${suitId}`;
  return realm(player).held.includes(point) ? undefined : crowd.find((it) => pointOf(it) === point);
};

export function cardOf(player: Player, other: Other) {
  const { userId, name, guild, fashion, sexId, power, headFrame, isForeign } = other;
  const { mountId: mount, mountStage, title } = looksOf(other);
  return {
    userId,
    userName: name,
    associationName: guild?.name ?? '',
    fashion,
    sex: sexId,
    fightNum: power,
    mount,
    mountStage,
    title,
    frameId: headFrame,
    serverId: player.server + Number(isForeign),
  };
}
function ownCard(player: Player) {
  const { petName: userName, sexId: sex, dressFashion: fashion, dressHeadFrame: frameId } = role(player);
  const card = { userId: player.userId, userName, sex, fashion, frameId, serverId: player.server };
  return { ...card, associationName: guildState(player).name, fightNum: Math.round(powerOfPlayer(player)) };
}

/**
 * Numbered from 1, like `suitId` in `secretIntegralConfig`.
 */
const numbers = Array.from({ length: POINT_COUNT }, (_, i) => i + 1);

answer(GET_MSG, (_, player) => {
  const { secretId, held } = realm(player);
  const { free, bought, used } = challengesToday(player);
  const arenaDeploy = lineups(player)[WUBEIMIJING];
  // Points that nobody holds are left out of the map.
  const secretMap = numbers.flatMap((suitId) => {
    const other = holderAt(player, secretId, suitId);
    const secretModel = held.includes(`${secretId}:${suitId}`) ? ownCard(player) : other && cardOf(player, other);
    return secretModel ? [{ id: String(suitId), secretModel }] : [];
  });
  const counts = { freeChallengeNum: free, buyChallengeNum: bought, consumeBuyCount: used };
  return { secretMap, ...counts, ...(arenaDeploy && { arenaDeploy }) };
});

answer(BUY_COUNT, ({ buyNum }, player) => {
  const today = challengesToday(player);
  if (buyNum < 1 || today.bought + buyNum > Number(setting('secret_time_num'))) refuse('购买次数不足');
  // Payment comes before the count is raised, so a purchase that can't be paid leaves the day's
  // count as it was.
  const cost = pay(player, times(setting('secret_time_cost'), buyNum));
  today.bought += buyNum;
  return { cost, buyChallengeNum: today.bought };
});

answer(FIGHT_PVP, ({ targetUserId, suitId }, player) => {
  // Looks the holder up again, since the point may have changed hands since the player saw the
  // map. A point of his own has no holder here and is refused as well.
  const holder = holderAt(player, realm(player).secretId, suitId);
  if (!holder || holder.userId !== targetUserId) refuse('据点已经易主');
  const { mountId, mountStage: mountHxStage } = looksOf(holder);
  return { fightHero: teamInFight(holder, 1), ...(mountId && { rideMount: { mountId, mountHxStage } }) };
});

answer(FIGHT_MSG, ({ suitId, winUserId }, player) => {
  const today = challengesToday(player);
  // Decided before anything is counted, as it also selects the counter to raise. With 5 free
  // challenges spent, 2 bought and 2 used, the report is refused.
  const isFree = today.free < Number(setting('secret_free_num'));
  if (!guildState(player).id) refuse('请先加入公会');
  if (!isFree && today.used >= today.bought) refuse('挑战次数不足');
  // Counts before the winner is looked at, so a lost fight costs a challenge too.
  today[isFree ? 'free' : 'used']++;
  if (winUserId === player.userId) realm(player).held.push(`${realm(player).secretId}:${suitId}`);
  return {};
});

answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, WUBEIMIJING, saveTalisman));
guardLineUps((player) => {
  // The defence is saved under one key and handed over under the other, `HEROFJWBMJ`.
  const defence = lineups(player)[WUBEIMIJING];
  return defence ? { [HEROFJWBMJ]: lineupString(defence) } : {};
});

// ---- guilds

function standingsIn(player: Player, secretId: number) {
  const { id: ownId, name } = guildState(player);
  const points = rowsOf('secretIntegralConfig').filter((it) => it.secretId === secretId);
  // Adds up the worth of the points a guild holds: points 1 and 12 together give 10 + 100 = 110.
  // The player's own points count for his guild and for no other.
  const pointsOf = (guildId: number) =>
    points
      .filter(({ suitId }) => {
        if (realm(player).held.includes(`${secretId}:${suitId}`)) return guildId === ownId;
        return holderAt(player, secretId, suitId)?.guild?.id === guildId;
      })
      .reduce((sum, { num }) => sum + num, 0);
  // The player's guild is added if the list lacks it, or its points would not show. Without a
  // guild, the list stays as it is.
  const all = guilds.some(({ id }) => id === ownId) || !ownId ? guilds : [...guilds, { id: ownId, name }];
  return all
    .map((guild) => ({ associationId: guild.id, associationName: guild.name, rankNum: pointsOf(guild.id) }))
    .filter(({ rankNum }) => rankNum > 0)
    .sort((a, b) => b.rankNum - a.rankNum)
    .map((guild, i) => ({ ...guild, secretId, rank: i + 1, serverId: player.server }));
}
/**
 * Undefined without a guild, or while the guild has no points in the realm; both callers then take
 * rank 0.
 */
const ownStanding = (player: Player) =>
  standingsIn(player, realm(player).secretId).find(({ associationId }) => associationId === guildState(player).id);

function bonusOf(player: Player): number {
  // Without a standing no row matches and the bonus is 0. Rank 5 falls into the row from 4 to 10
  // and gives 10; a rank beyond the last row gives 0.
  const { secretId, rank = 0 } = ownStanding(player) ?? {};
  const rows = rowsOf('secretRankConfig').filter((it) => it.secretId === secretId);
  return rows.find(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax)?.num ?? 0;
}

answer(RANK_MSG, (_, player) => {
  const { rank = 0, rankNum: rankIntegral = 0 } = ownStanding(player) ?? {};
  return { rankMsg: standingsIn(player, realm(player).secretId), rank, rankIntegral };
});

book('secretRealm', (player) => realm(player).secretId);
