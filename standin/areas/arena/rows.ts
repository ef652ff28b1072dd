/*
 * Builds the arena's config rows and the pictures of its tabs, contest cards and ranking boards
 * from short lists, once, when the module loads. Position in a list often carries meaning: it
 * becomes the id of a row, the number in a picture path or the worth of an award, so a changed
 * order changes the results. The pictures are keyed by path, and a row's icon has to match such a
 * key, as Rank/board5.png does.
 */
import type { Pictures, Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { tabPictures } from '../common/contestRows.ts';

/**
 * The 241 is the id of the ticket's row in propsConfig, and the two must stay alike.
 */
export const TICKET = '241:5:1';

const tips = {
  32: '今日已为这位玩家点过赞',
  33: '今日点赞次数已用完',
  39: '不能为自己点赞',
  265: '对手正在休整，请换一位挑战',
};
const settings = {
  arena_challenge_prop: TICKET,
  arena_challenge_price: '1:1:20',
  arena_free_challenge: 3,
  arena_like_count: 3,
  arena_refresh_interval: 5,
  arena_skip_level: 16,
};

/**
 * The teams take their ids from 10, 20 and so on. No team is larger than 5, which leaves room
 * between the blocks.
 */
const npcRivals = (
  [
    ['守擂小童', 8, 3, 960],
    ['云游散修', 14, 4, 1000],
    ['演武教头', 22, 5, 1080],
    ['镇擂力士', 40, 5, 1300],
    ['天阙供奉', 70, 5, 1600],
  ] as const
).map(([name, lv, size, integral], i) => ({
  id: i + 1,
  name,
  integral,
  ...npcTeam({ firstId: 10 * (i + 1), lv, size }),
}));

/**
 * Both ends are inclusive and each band begins right after the one before, so a rank from 1 to
 * 9999 falls into one band. The best comes first, because the worth falls with the position.
 */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
  [51, 100],
  [101, 9999],
] as const;
const CHESTS = [
  [5, '7:1:50'],
  [10, '241:5:2'],
  [20, '1:1:100'],
  [30, '7:1:200'],
  [50, '1:1:300'],
] as const;

/**
 * The formation rows leave out the rows of npcTeam, which arenaNpcConfig already lists. Rivals 1
 * to 5 get the heads 21 to 25.
 */
export const rows: Rows = {
  tipsConfig: Object.entries(tips).map(([id, text]) => ({ id: Number(id), text })),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  propsConfig: [
    {
      id: 241,
      name: '挑战券',
      type: 1,
      quality: 3,
      icon: 'image/PropIcon/prop_241.png',
      skip: 204,
      intro: '免费次数用完后，凭此券可在竞技场再战一场。',
      award: '0',
      cost: '0',
      source: '5#1002',
    },
  ],
  gainWayConfig: [{ id: 1002, text: '竞技场', icon: 'Rank/board5.png', skipId: 1002, systemOpenId: 2, showAward: '0' }],
  arenaNpcConfig: npcRivals.flatMap((rival) => rival.rows),
  arenaNpcFormationConfig: npcRivals.map(({ rows: _, ...rival }) => ({
    ...rival,
    head: `image/HeroHead/npc_herocircle_${rival.id + 20}.png`,
  })),
  arenaTimesAwardConfig: CHESTS.map(([times, award], i) => ({ id: i + 1, times, award })),
  arenaRankAwardConfig: BANDS.map(([min, max], i) => {
    // Rank 15 is in the fifth band (i = 4), worth 8 - 4 = 4: award is 1:1:80#7:1:160#2:1:20000.
    // Tickets in award1 go to the first four bands, from 8 down to 5.
    const worth = BANDS.length - i;
    return {
      id: i + 1,
      min,
      max,
      win: 20,
      fail: 10,
      award: `1:1:${20 * worth}#7:1:${40 * worth}#2:1:${5000 * worth}`,
      award1: `1:1:${150 * worth}#7:1:${300 * worth}#2:1:${30_000 * worth}${i < 4 ? `#241:5:${worth}` : ''}`,
    };
  }),
};

const tabs = [
  ['竞技', 'crossed-swords:steel'],
  ['排行', 'podium:gold'],
  ['每日', 'present:red'],
  ['赛季', 'trophy-cup:gold'],
] as const;
/** Each contest with its sign and the place that its card shows. */
const contests = [
  ['竞技场', 'crossed-swords:steel', 'duelHall'],
  ['争霸赛', 'trophy-cup:gold', 'cauldron'],
  ['巅峰竞技', 'summits:jade', 'pillars'],
  ['段位赛', 'medal:gold', 'stands'],
  ['攻城战', 'pagoda:red', 'battlefield'],
  ['跨服竞技', 'flying-flag:red', 'stairs'],
  ['组队竞技', 'three-friends:gold', 'oath'],
  ['王座之战', 'throne-king:gold', 'throne'],
  ['官职争夺', 'wax-seal:red', 'court'],
  ['王座巅峰赛', 'crown:gold', 'crest'],
  ['组队争霸', 'checked-shield:blue', 'stadium'],
  ['皇城争霸', 'dragon-head:jade', 'capital'],
  ['六道擂台', 'yin-yang:steel', 'rings'],
] as const;
/**
 * Keyed by type and not by position, because the numbers jump from 5 to 11.
 */
const boards = {
  1: ['treasure-map:paper', 'beacons'],
  2: ['flame:fire', 'battlefield'],
  3: ['flying-flag:red', 'drums'],
  4: ['pagoda:red', 'summit'],
  5: ['crossed-swords:steel', 'duelHall'],
  11: ['fire-ring:fire', 'furnace'],
};

/**
 * Contests are numbered by their place in the list, so 段位赛, the fourth, gets ground4, title4 and
 * closed4. If two entries had the same path, the later one would win.
 */
export const pictures: Pictures = Object.fromEntries([
  ['image/PropIcon/prop_241.png', { sign: 'tally:gold' }],
  ...Object.entries(tabPictures('Arena/arena_tab', tabs)),
  ...contests.flatMap(([word, sign, place], i) => [
    [`Challenge/ground${i + 1}.jpg`, { kind: 'view', sign: place, width: 332, height: 290 }],
    [`Challenge/title${i + 1}.png`, { kind: 'lettering', word, width: 200, height: 42 }],
    [`Challenge/closed${i + 1}.png`, { kind: 'greySign', sign }],
  ]),
  ...Object.entries(boards).flatMap(([type, [sign, place]]) => [
    [`Rank/boardGround${type}.jpg`, { kind: 'view', sign: place, width: 630, height: 160 }],
    [`Rank/board${type}.png`, { kind: 'sign', sign }],
  ]),
]);
