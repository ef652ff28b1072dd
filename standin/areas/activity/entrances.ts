/** Every icon beside the city, with the pages behind it. An icon shows while one of its pages can open. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Pictures, Rows } from '../../area.ts';
import * as run from './ids.ts';
import { groupRows } from './listing.ts';

interface Entrance {
  /** The icon's node is called "entrance" and this number. */
  id: number;
  word: string;
  sign: string;
  /** What the icon opens, as tabs in this order: eight at most. A pop-up can't share an icon with others. */
  pages: readonly number[];
  /** Days since the server opened. */
  fromDay?: number;
  /** The icon also shows on the idle map, which has room for one row of them above its lane. */
  isOverMap?: true;
  /** The path of the icon's picture, where the client asks for a certain one. */
  image?: string;
}

/** The icons below the top bar, in rows of seven from right to left. The city has room for two rows. */
const rowed: readonly Entrance[] = [
  {
    id: 1,
    word: '福利',
    sign: 'locked-chest:gold',
    isOverMap: true,
    pages: [
      A.CONTINUOUS,
      run.CUMULATIVE,
      run.DAY_CUMULATIVE,
      run.SPENDING,
      run.SEVEN_TREASURES,
      run.SINGLE_RECHARGE,
      run.GOLD_TREE,
      run.LUCKY_WHEEL,
    ],
  },
  {
    id: 2,
    word: '礼包',
    sign: 'ticket:gold',
    isOverMap: true,
    pages: [
      A.RILIBAO,
      run.DAY_GIFTS,
      run.FOSTER_GIFTS,
      A.MATERIALGIFT,
      A.MATERIALGIFTKIT,
      run.DIRECT_GIFTS,
      run.WISH_GIFTS,
    ],
  },
  {
    id: 3,
    word: '七日',
    sign: 'flying-flag:red',
    isOverMap: true,
    pages: [
      run.SEVEN_DAYS,
      run.TRAVELS,
      A.QIAN_DAO,
      run.LEVEL_SPRINT,
      run.REACH_AWARDS,
      run.MERGE_SIGN_IN,
      run.DISPATCH_COUNT,
      run.QUICK_IDLE_COUNT,
    ],
  },
  {
    id: 4,
    word: '特惠',
    sign: 'price-tag:red',
    pages: [
      run.LIMIT_STORE,
      run.SUPER_DISCOUNT,
      run.SKIN_SALE,
      run.CAMP_GIFTS,
      run.DISCOUNT_CART,
      run.TREASURE_STORE,
      run.EXCHANGE_STORE,
    ],
  },
  {
    id: 5,
    word: '特权',
    sign: 'crown:gold',
    pages: [
      A.PRIVILEGSTORE,
      A.BAIWANYUANBAO,
      A.NEW_SERVER_GIFT,
      A.FASHIONSHOP,
      run.DREAM_BOND_SHOP,
      run.NEW_SEVEN_FUND,
    ],
  },
  {
    id: 6,
    word: '战令',
    sign: 'medal:gold',
    fromDay: 3,
    pages: [A.JINGJIEORDER, A.HIGHTJINGJIEORDER, A.SUPERJINGJIEORDER, run.HERO_PASS, A.PENGLAIWARMAKES],
  },
  { id: 7, word: '战力', sign: 'crossed-swords:steel', fromDay: 2, pages: [A.POWERGIFT] },
  {
    id: 8,
    word: '宝库',
    sign: 'open-treasure-chest:gold',
    pages: [
      run.TREASURE,
      run.TREASURE_SHOP,
      A.XUNBAO,
      A.XUNBAOHIGH,
      run.JIGSAW,
      run.CARD_FLOP,
      run.CAPSULE,
      run.PRAISE_DRAW,
    ],
  },
  {
    id: 9,
    word: '冲榜',
    sign: 'trophy-cup:gold',
    pages: [
      run.RACE,
      run.RACE_GIFTS,
      run.OFFERING_COUNT,
      run.HERO_MEMORY,
      run.HERO_TRIAL,
      run.BOSS_CHALLENGE,
      run.DRAFT_RELAY,
      run.WAVES,
    ],
  },
  {
    id: 10,
    word: '庆典',
    sign: 'asian-lantern:red',
    pages: [
      run.LOGIN_AWARDS,
      run.TASKS,
      run.WEEK_DOUBLE,
      run.FESTIVAL,
      run.DICE_BOARD,
      run.BEACON_CITIES,
      run.RECIPES,
      run.CLAW_MACHINE,
    ],
  },
  {
    id: 11,
    word: '定制',
    sign: 'falling-star:gold',
    pages: [
      run.CUSTOM_RECRUIT,
      run.WISH_HERO,
      run.NEW_HERO,
      run.WISHING_LANTERN,
      run.SKY_LANTERNS,
      run.HERO_GAIN_ONE,
      run.HERO_GAIN_TWO,
      run.STAR_BOSS,
    ],
  },
  { id: 12, word: '抽卡', sign: 'tally:steel', pages: [A.WUXIANCHOU, A.NITIANZHANHUN] },
  { id: 13, word: '攻略', sign: 'open-book:paper', pages: [A.GONGLUE] },
  { id: 14, word: '限时', sign: 'hourglass:gold', isOverMap: true, pages: [A.LIMIT_GIFT] },
];

/** The icons in the column on the right, from top to bottom. It has room for five at a time. */
const stacked: readonly Entrance[] = [
  { id: 21, word: '首充', sign: 'present:gold', isOverMap: true, pages: [A.SHOU_CHONG] },
  { id: 22, word: '周卡', sign: 'calendar:paper', pages: [run.WEEK_CARD] },
  {
    id: 23,
    word: '月卡',
    sign: 'moon:gold',
    fromDay: 2,
    pages: [A.MONTHCARD, A.LEVEL_FUND, A.RECHARGE, A.VIP, A.DIJINQUAN],
  },
  { id: 24, word: '潜龙', sign: 'dragon-head:jade', pages: [run.GROWTH_PATH] },
  { id: 25, word: '邀请', sign: 'triquetra:red', pages: [A.YAOQINGHAOYOU] },
  {
    id: 26,
    word: '终身',
    sign: 'infinity:gold',
    image: 'image/activity/activity_icon40.png',
    pages: [run.LIFETIME_PACKS],
  },
  { id: 27, word: '十日', sign: 'sunrise:fire', pages: [A.SHITIANDENGLU] },
];

/** Pages that open from their features' buttons. Each needs an entrance, so it has one that never shows. */
const hidden = [A.DAILY_WAR, A.HEAVENWARTOKEN, A.WANGZUOORDER, A.APPLIANCE_MAKES, A.TTZL].map(
  (page, i): Entrance => ({ id: 31 + i, word: '', sign: '', fromDay: 9999, pages: [page] }),
);

const imageOf = ({ id, image }: Entrance): string => image ?? `image/activity/entrance${id}.png`;

const iconRow =
  (type: 1 | 2) =>
  (entrance: Entrance): object => ({
    id: entrance.id,
    type,
    site: entrance.id,
    image: imageOf(entrance),
    entranceId: entrance.pages.join('#'),
    checkpointId: Number(entrance.isOverMap ?? false),
    conditionNum: entrance.fromDay ? `1:${entrance.fromDay}` : '0',
  });

export const rows: Rows = {
  activityShowConfig: [...rowed.map(iconRow(1)), ...stacked.map(iconRow(2)), ...hidden.map(iconRow(1))],
};
export const derivedRows = (): Rows => ({ activityShowIdConfig: groupRows() });

export const pictures: Pictures = Object.fromEntries(
  [...rowed, ...stacked].map((entrance) => [
    imageOf(entrance),
    { kind: 'activityIcon', word: entrance.word, sign: entrance.sign },
  ]),
);
