/** The icons that lead to the offers, and the runs of those that are announced. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Pictures, Rows } from '../../area.ts';
import { checkpointOf, listed } from '../activity/listing.ts';
import { announce } from '../activity/runs.ts';

export const RACE_GIFTS = 201;
export const LIMIT_STORE = 202;
export const SKIN_SALE = 203;
export const SUPER_DISCOUNT = 204;
/** Beside the war-soul summon; it has no icon. */
export const SOUL_STORE = 205;
export const SOUL_VERSION = 999;

const announced = listed([
  { id: 201, word: '特惠', sign: 'price-tag:red' },
  { id: LIMIT_STORE, type: ActivityCMD.LIMIT_STORE, name: '限时商店', word: '商店', sign: 'shop:red' },
  { id: SUPER_DISCOUNT, type: ActivityCMD.SUPER_DISCOUNT, name: '超值折扣', word: '折扣', sign: 'price-tag:red' },
  { id: SKIN_SALE, type: ActivityCMD.LIMIT_SALE, name: '限定皮肤', word: '皮肤', sign: 'cape:pink' },
  {
    id: RACE_GIFTS,
    type: ActivityCMD.RACE_CUSTOMIZED,
    name: '阵营定制',
    word: '定制',
    sign: 'falling-star:gold',
    days: 28,
  },
]);
announce(SOUL_STORE, { version: SOUL_VERSION });

const builtIn = [
  {
    id: 206,
    word: '特权',
    sign: 'crown:gold',
    behind: [ActivityCMD.PRIVILEGSTORE, ActivityCMD.BAIWANYUANBAO, ActivityCMD.NEW_SERVER_GIFT],
  },
  { id: 207, word: '限时', sign: 'hourglass:gold', behind: [ActivityCMD.LIMIT_GIFT] },
];
const iconOf = (entrance: number): string => `image/activity/entrance${entrance}.png`;

export const rows: Rows = {
  activityShowConfig: [
    ...(announced.rows.activityShowConfig ?? []),
    ...builtIn.map(({ id, word, behind }) => ({
      id,
      type: 1,
      site: id,
      image: iconOf(id),
      checkpointId: checkpointOf(word),
      conditionNum: '0',
      entranceId: behind.join('#'),
    })),
  ],
  activityShowIdConfig: [
    ...(announced.rows.activityShowIdConfig ?? []),
    ...builtIn.flatMap(({ behind }) => behind.map((id) => ({ id, activityId: String(id) }))),
  ],
  activityConfig: [
    ...(announced.rows.activityConfig ?? []),
    { id: SOUL_STORE, activityType: ActivityCMD.LIMIT_STORE, activityName: '战魂商店', nameIcon: '0' },
  ],
};

const tabs = [
  ['PrivilegedStore', '特权', 'crown:gold'],
  ['MillionIngots', '元宝', 'ingot'],
  ['NewSerExclusive', '新服', 'present:red'],
] as const;
const titles = {
  PrivilegedStore: '特权商店',
  MillionIngots: '百万元宝',
  NewSerExclusive: '新服专享',
  MysteryStore: '云游商人',
  LimitStore: '限时商店',
  SuperDiscount: '超值折扣',
  PowerGift: '战力飙升',
  RaceCustomized: '阵营定制',
};

export const pictures: Pictures = Object.fromEntries([
  ...Object.entries(announced.pictures),
  ...builtIn.map(({ id, word, sign }) => [iconOf(id), { kind: 'activityIcon', word, sign }] as const),
  ...tabs.flatMap(([folder, word, sign]) => [
    [`${folder}/tab_1.png`, { kind: 'openPanelTab', word, sign }] as const,
    [`${folder}/tab_0.png`, { kind: 'closedPanelTab', word, sign }] as const,
  ]),
  ...Object.entries(titles).flatMap(([folder, word], i) => [
    [`${folder}/title.png`, { kind: 'lettering', word }] as const,
    [`${folder}/Poster${i + 1}.jpg`, { word }] as const,
  ]),
  ['LimitStore/title999.png', { kind: 'lettering', word: '战魂商店' }],
  ['LimitStore/Poster999.jpg', { word: '战魂商店' }],
]);
