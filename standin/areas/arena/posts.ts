/** The official posts. The crowd holds five of the seven again every Monday. */
import type { bonusAttributes } from '../../../src/game/arena/posts/rules.ts';
import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import {
  answer,
  atLogin,
  book,
  crowd,
  daily,
  grant,
  HOUR,
  type Other,
  onTime,
  otherOf,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
  setting,
  startOfDay,
  textEntries,
  times,
  weekly,
} from '../../area.ts';
import { type Fighter, stagedBetween, warReportOf } from '../battle/fights.ts';
import { npcTeam } from '../battle/foes.ts';
import { claim } from '../common/deals.ts';
import { faceOf } from '../common/faces.ts';
import { teamOf } from '../hero/others.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { lineups, saveLineup } from '../lineup/lineups.ts';
import { role } from '../player/role.ts';
import { everySunday, mailAward } from '../social/mail.ts';
import { ownTeam, powerOfPlayer } from './arena.ts';
import { looksOf, teamInFight } from './gear.ts';

const SAVE_TALISMANS = 33651;
const SAVE_DEFENCE = 33652;
const ZAN = 33653;
const FIGHT_INFO = 33654;
const START_FIGHT = 33655;
const FIGHT = 33656;
const BUYCOUNT = 33657;
const WARREPORT = 33658;
const AWARD = 33659;
const WARREPORTINFO = 33660;

/**
 * Stands in for a difficulty id when the player challenges the holder and not the guards. The ids
 * in postDifficultyConfig run from 11 to 75, so -1 can't be one of them.
 */
const HOLDER = -1;
/** The client empties the posts when a week begins. So many ms later the crowd has taken them. */
const TAKEN_AFTER = 3000;
const STARS = [1, 2, 3, 4, 5];
const LIKE_AWARD = '2:1:3000';
/**
 * GUANZHIZD is the key of the defence line-up, and HEROFJGZZD labels it for guardLineUps.
 * GZZDATTACK picks the player's team shown in his own records.
 */
const { GUANZHIZD, GZZDATTACK, HEROFJGZZD } = HeroDmblCMD;

/** Name, city, level of the guards, and the holder's place in the crowd. */
const POSTS = [
  ['大丞相', '长安', 90, 0],
  ['大将军', '洛阳', 82, 2],
  ['御史大夫', '金陵', 74, 3],
  ['太尉', '成都', 66, 12],
  ['尚书令', '襄阳', 58, undefined],
  ['中郎将', '临安', 50, 36],
  ['校尉', '幽州', 42, undefined],
] as const;
/**
 * Ids start at 1, so a post is found at index id - 1. Two posts have no holder from the crowd. The
 * teams of guards take their ids from 10, 20 and so on, one block for each post.
 */
const posts = POSTS.map(([name, cityId, lv, place], i) => ({
  id: i + 1,
  name,
  cityId,
  holder: place === undefined ? undefined : crowd[place],
  ...npcTeam({ firstId: 10 * (i + 1), lv }),
}));
const titlePath = (id: number): string => `OfficePost/postTitle${id}.png`;

/**
 * The rows carry these values as text, so the checks below turn the counts back with Number.
 */
const settings = { post_war_num: 5, post_war_cost_max: 10, post_war_cost: '1:1:50', post_war_max: 3 };

/**
 * A difficulty id is ten times the post plus the stars: 34 is post 3 with four stars, at 4 / 5 =
 * 0.8 of hp and atk. The last star award asks for 35, which is five stars on each of the seven
 * posts.
 */
export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  postNpcConfig: posts.flatMap((post) => post.rows),
  postConfig: posts.map(({ id, name, cityId, npc }) => {
    // Runs from 7 for the first post down to 1 for the last. Post 2 gets 6: 18 percent hp and, its
    // id being even, 12 percent def in place of atk, with the award 1:1:600#7:1:900#2:1:120000.
    const worth = posts.length + 1 - id;
    return {
      id,
      name,
      cityId,
      npc,
      title: name,
      titleShow: titlePath(id),
      hpPercent: 3 * worth,
      atkPercent: id % 2 ? 2 * worth : 0,
      defPercent: id % 2 ? 0 : 2 * worth,
      award: `1:1:${100 * worth}#7:1:${150 * worth}#2:1:${20_000 * worth}`,
    };
  }),
  postDifficultyConfig: posts.flatMap(({ id }) =>
    STARS.map((stars) => ({ id: 10 * id + stars, level_id: id, difficulty: stars, hp: stars / 5, atk: stars / 5 })),
  ),
  postAwardConfig: [3, 6, 12, 18, 24, 30, 35].map((starNum, i) => ({
    id: i + 1,
    starNum,
    award: `1:1:${20 * (i + 1)}#7:1:${50 * (i + 1)}#2:1:${10_000 * (i + 1)}`,
  })),
};

export const pictures: Pictures = {
  ...Object.fromEntries(
    posts.map(({ id, name }) => [titlePath(id), { kind: 'lettering', word: name, width: 170, height: 40 }]),
  ),
  'OfficePost/nobody.png': { kind: 'greySign', sign: 'wax-seal:red' },
};

/**
 * An attack on the holder of a post; fights against guards leave none. WARREPORTINFO finds it by
 * its time and returns war as the report.
 */
interface Attempt {
  postId: number;
  time: number;
  isWin: boolean;
  war: string;
}

export const postVisits = part('postVisits', () => ({
  /** Whether the login's state names the holders, which makes the podium pop up, or only the push after it. */
  showsPodium: false,
}));
/**
 * Read through postSeason, which drops the old defence first. A midway player starts with 1 + 3 +
 * 3 = 7 stars and award 1 taken, so he has enough for award 2, which asks for 6.
 */
const week = weekly('postSeason', ({ isMidway }) => ({
  stars: (isMidway ? { 5: 1, 6: 3, 7: 3 } : {}) as Record<number, number>,
  claimed: isMidway ? [1] : [],
  /** The player's post; 0: none. */
  held: 0,
  likes: {} as Record<number, number>,
  attempts: [] as Attempt[],
  fight: undefined as { postId: number; difficulty: number } | undefined,
  /** The defence of the last season was dropped. */
  hasBegun: false,
}));
function postSeason(player: Player) {
  const season = week(player);
  // Happens at the first look into a new week. hasBegun keeps later calls from deleting a defence
  // saved since then.
  if (!season.hasBegun) delete lineups(player)[GUANZHIZD];
  season.hasBegun = true;
  return season;
}
/**
 * free and used count tries already spent, bought the tries paid for. What is left of the bought
 * ones is bought minus used.
 */
export const postsToday = daily('postsToday', () => ({ free: 0, bought: 0, used: 0, liked: [] as number[] }));

mailAward('官职赛季', everySunday, (player) => {
  // Post ids begin at 1, so a held of 0 matches no row and both values stay undefined.
  const post = rowOf('postConfig', postSeason(player).held);
  return [post?.award, post?.name];
});

/**
 * held names a single post, so when the player takes another, his former one goes back to its
 * holder from the crowd. The player's own post, an empty post and an unknown id all give
 * undefined.
 */
const otherAt = (player: Player, postId: number): Other | undefined =>
  postSeason(player).held === postId ? undefined : posts[postId - 1]?.holder;
/**
 * Four per level plus the player's own likes of this week: level 60 with one like shows 241.
 */
const likesOf = (player: Player, { userId, level }: Other): number =>
  4 * level + (postSeason(player).likes[userId] ?? 0);

function ownCard(player: Player) {
  const { petName: name, sexId, dressFashion: fashion, dressHeadFrame: frameId } = role(player);
  return { userId: player.userId, name, sexId, fashion, frameId };
}
const cardOf = ({ userId, name, sexId, fashion, headFrame: frameId }: Other) => ({
  userId,
  name,
  sexId,
  fashion,
  frameId,
});

/**
 * An empty post is listed with its key but without postFightModel. The player's own card carries
 * no supportNum, unlike those of the crowd.
 */
function holdersOf(player: Player) {
  const { level: lv, server: serverId, mountId, mountStage, title } = faceOf(player, player.userId);
  const own = { ...ownCard(player), lv, serverId, mountId, mountStage, title };
  return posts.map(({ id }) => {
    const other = otherAt(player, id);
    const holder = other && {
      ...cardOf(other),
      ...looksOf(other),
      lv: other.level,
      supportNum: likesOf(player, other),
      serverId: player.server + other.serversOn,
    };
    const postFightModel = postSeason(player).held === id ? own : holder;
    return { key: String(id), ...(postFightModel && { postFightModel }) };
  });
}

function likesToday(player: Player) {
  const { liked } = postsToday(player);
  return { userSupportNum: liked.length, userSupportRecord: liked.join(':') };
}

atLogin(1000318, (player) => {
  // Must come before the line-up is read below, because postSeason may delete last week's defence.
  const { stars, claimed } = postSeason(player);
  const deployModel = lineups(player)[GUANZHIZD];
  return {
    postStarRecord: textEntries(stars),
    fightModelMap: postVisits(player).showsPodium ? holdersOf(player) : [],
    awardRecord: claimed.join(':'),
    ...likesToday(player),
    ...(deployModel && { deployModel }),
  };
});
atLogin(800013, (player) => ({ fightModelMap: holdersOf(player) }));
// Whoever has stayed over Sunday night sees empty posts until he is told who has taken them.
onTime(
  800013,
  (day) => (new Date(day).getDay() === 1 ? [day + TAKEN_AFTER] : []),
  (player) => ({ fightModelMap: holdersOf(player) }),
);

answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, GUANZHIZD, saveTalisman));
answer(SAVE_DEFENCE, (team, player) => ({ deployModel: saveLineup(player, GUANZHIZD, team) }));
guardLineUps((player) => {
  postSeason(player); // Comes first, because a new week drops the defence.
  const defence = lineups(player)[GUANZHIZD];
  return defence ? { [HEROFJGZZD]: lineupString(defence) } : {};
});

answer(ZAN, ({ targetUserId }, player) => {
  const [{ liked }, { likes }] = [postsToday(player), postSeason(player)];
  const other = otherOf(targetUserId);
  // otherOf finds nobody for the player's own id, so he can't like himself. Each person can be
  // liked once a day.
  if (!other || liked.includes(targetUserId)) refuse('不能为这位玩家点赞');
  if (liked.length >= Number(setting('post_war_max'))) refuse('今日点赞次数已用完');
  // liked starts again each day and limits the likes, while likes lasts the week and raises
  // supportNum. Both change before the answer is built, so it includes this like.
  liked.push(targetUserId);
  likes[targetUserId] = (likes[targetUserId] ?? 0) + 1;
  return { ...likesToday(player), supportNum: likesOf(player, other), award: grant(player, LIKE_AWARD) };
});

answer(AWARD, ({ awardId }, player) => {
  const { claimed } = postSeason(player);
  const row = rowOf('postAwardConfig', awardId);
  // The properties are evaluated in order, so awardRecord is joined after claim has had the list.
  // Swapped, it would show the state before the claim.
  return { award: claim(player, claimed, row, starsOf(player) >= (row?.starNum ?? 0)), awardRecord: claimed.join(':') };
});
/**
 * Each post counts with its best result, as FIGHT keeps the maximum.
 */
const starsOf = (player: Player): number => Object.values(postSeason(player).stars).reduce((sum, it) => sum + it, 0);

// ---- fights

answer(FIGHT_INFO, ({ dutyId }, player) => {
  const { free: freeNum, bought: buyNum, used: consumeBuyCount } = postsToday(player);
  const other = otherAt(player, dutyId);
  // The player's own post shows his defence, a post of the crowd its holder's team. For an empty
  // one this is undefined, and spreading it adds nothing to the answer.
  const defence =
    postSeason(player).held === dutyId
      ? { heroList: ownTeam(player, GUANZHIZD), fightNum: powerOfPlayer(player) }
      : other && { heroList: teamOf(other), fightNum: other.power };
  // Somebody else may have taken the post since the client was told.
  player.pushAfter(800013, { fightModelMap: holdersOf(player) });
  return { freeNum, buyNum, consumeBuyCount, ...defence };
});

answer(BUYCOUNT, ({ buyNum }, player) => {
  const today = postsToday(player);
  // The limit holds for the whole day: after 8 tries bought, 3 more would make 11 and are refused,
  // while 2 still pass.
  if (buyNum < 1 || today.bought + buyNum > Number(setting('post_war_cost_max'))) refuse('购买次数不足');
  // Payment comes before the count goes up, so the tries are added once pay has returned.
  const cost = pay(player, times(setting('post_war_cost'), buyNum));
  today.bought += buyNum;
  return { cost, buyCount: today.bought };
});

const hasFreeTry = (player: Player): boolean => postsToday(player).free < Number(setting('post_war_num'));

/** A post strengthens whoever defends it: its guards, and its holder. */
function defendersOf(postId: number, holder: Other): Fighter[] {
  const post = rowOf('postConfig', postId)!;
  // The 1 is the defending camp, as in WARREPORTINFO, where the attacker has 0.
  return teamInFight(holder, 1).map((hero) => {
    const raised = (key: (typeof bonusAttributes)[number]) => (hero[key] ?? 0) * (1 + post[`${key}Percent`] / 100);
    // Post 2 adds 18 percent, so 1005 hp become 1185.9 and are cut to 1185. nowHp takes the same
    // number, so that the hero begins at full health.
    const hp = Math.floor(raised('hp'));
    return { ...hero, hp, nowHp: hp, atk: raised('atk'), def: raised('def'), sp: raised('sp') };
  });
}

answer(START_FIGHT, ({ dutyId: postId, propertyId: difficulty }, player) => {
  const { bought, used } = postsToday(player);
  // Checks for a try without spending it; FIGHT does that when the result arrives.
  if (!hasFreeTry(player) && used >= bought) refuse('挑战次数不足');
  // The difficulty must belong to the post: 34 fits post 3 and is refused for post 4. HOLDER has
  // no row and skips the test.
  if (difficulty !== HOLDER && rowOf('postDifficultyConfig', difficulty)?.level_id !== postId) refuse('没有这个难度');
  // Without a holder from the crowd the answer says isNpc and sends no heroes, but the stored
  // fight keeps HOLDER, so a win still takes the post.
  const holder = difficulty === HOLDER ? otherAt(player, postId) : undefined;
  // One fight can be open at a time; a new start replaces the one before.
  postSeason(player).fight = { postId, difficulty };
  return { isNpc: !holder, fightHero: holder ? defendersOf(postId, holder) : [] };
});

answer(FIGHT, ({ winUserId, war }, player) => {
  const [season, today, isWin] = [postSeason(player), postsToday(player), winUserId === player.userId];
  const { postId, difficulty } = season.fight ?? refuse('挑战已结束');
  // Cleared at once, so that a result sent twice is refused the second time.
  season.fight = undefined;
  // Won or lost, a try is spent, the free ones first. With free at 4 the fifth goes to free, and
  // the next one to used.
  today[hasFreeTry(player) ? 'free' : 'used']++;
  // Newest first, the order in which WARREPORT lists them.
  if (difficulty === HOLDER) season.attempts.unshift({ postId, time: player.now, isWin, war });
  if (isWin && difficulty === HOLDER) {
    // Must be set before holdersOf builds the push, or the old holder would be sent.
    season.held = postId;
    player.pushAfter(800013, { fightModelMap: holdersOf(player) });
  } else if (isWin) {
    const stars = rowOf('postDifficultyConfig', difficulty)?.difficulty ?? 0;
    // A weaker win doesn't lower the record: after four stars, a win at two leaves four.
    season.stars[postId] = Math.max(season.stars[postId] ?? 0, stars);
  }
  return { starLv: season.stars[postId] ?? 0, freeCount: today.free, consumeBuyCount: today.used };
});

// ---- records

/** The player's own attempts, and before them a weaker player's and the one with which the holder took the post. */
answer(WARREPORT, ({ dutyId }, player) => {
  // Taken from the crowd's list and not from otherAt, so the older records remain after the player
  // has taken the post.
  const holder = posts[dutyId - 1]?.holder;
  // Power and team are those at the time of asking, not those of the fight.
  const own = postSeason(player)
    .attempts.filter(({ postId }) => postId === dutyId)
    .map(({ time, isWin }) => ({
      ...ownCard(player),
      time,
      isSucceed: Number(isWin),
      fightNum: powerOfPlayer(player),
      backFightHeroModel: ownTeam(player, GZZDATTACK),
    }));
  // The first lies 3 hours before today began and failed, the second 7 hours before and succeeded.
  // The weaker player stands five places further down the crowd. A post without a holder from the
  // crowd has neither record.
  const others = (holder ? [crowd[crowd.indexOf(holder) + 5]!, holder] : []).map((other, i) => ({
    ...cardOf(other),
    time: startOfDay(player.now) - (3 + 4 * i) * HOUR,
    isSucceed: Number(other === holder),
    fightNum: other.power,
    backFightHeroModel: teamOf(other),
  }));
  return { reportList: [...own, ...others] };
});

answer(WARREPORTINFO, ({ userId, time }, player) => {
  const other = otherOf(userId);
  // Someone outside the crowd means the player himself, whose stored report is found by its time;
  // '0' answers when there is none.
  if (!other) return { combatData: postSeason(player).attempts.find((it) => it.time === time)?.war ?? '0' };
  const isHolder = posts.some(({ holder }) => holder === other);
  // Mirrors the 5 in WARREPORT: the holder at place 2 faces place 7, and place 7 leads back to 2.
  // This needs holders who don't stand five places apart, or a challenger would count as a holder.
  const defender = crowd[crowd.indexOf(other) + (isHolder ? 1 : -5)] ?? other;
  const sideOf = (one: Other, camp: Camp) => ({ userId: one.userId, fighters: teamInFight(one, camp) });
  // The holder wins either way: as the attacker who took the post, or as the defender who kept it.
  const winner = isHolder ? other : defender;
  return { combatData: warReportOf(stagedBetween(sideOf(other, 0), sideOf(defender, 1), winner.userId, 1)) };
});

book('officialPosts', (player) => ({ stars: starsOf(player), claimed: postSeason(player).claimed.length }));
