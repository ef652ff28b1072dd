/** The offers of this area: runs that are announced, and built-in pages. */
import { ActivityCMD as A } from '../../../src/ui/activity/ActivityCMD.ts';
import type { Pictures, Rows } from '../../area.ts';
import * as run from '../activity/ids.ts';
import { announced, builtIn } from '../activity/listing.ts';
import { announce, everyone } from '../activity/runs.ts';

/**
 * Marks the rows of the war soul packs in packs.ts. The file names `title999.png` and
 * `Poster999.jpg` in the pictures below spell the same number out, so a new value has to be
 * changed there by hand as well.
 */
export const SOUL_VERSION = 999;
// This run is announced on its own and not through `offers`, so its activity row has to be added
// by hand in `rows`.
announce(run.SOUL_STORE, { version: SOUL_VERSION, isFor: everyone });

const offers = announced(
  [
    { id: run.LIMIT_STORE, type: A.LIMIT_STORE, name: '限时商店', word: '商店', sign: 'shop:red' },
    { id: run.SUPER_DISCOUNT, type: A.SUPER_DISCOUNT, name: '超值折扣', word: '折扣', sign: 'price-tag:red' },
    { id: run.SKIN_SALE, type: A.LIMIT_SALE, name: '限定皮肤', word: '皮肤', sign: 'cape:pink' },
    {
      id: run.CAMP_GIFTS,
      type: A.RACE_CUSTOMIZED,
      name: '阵营定制',
      word: '定制',
      sign: 'falling-star:gold',
      days: 28,
    },
  ],
  { isFor: everyone },
);
builtIn([A.PRIVILEGSTORE, A.BAIWANYUANBAO, A.NEW_SERVER_GIFT, A.LIMIT_GIFT, A.POWERGIFT]);

/**
 * The added row has the same activity type as the limited store, so only the id tells the two runs
 * apart.
 */
export const rows: Rows = {
  activityConfig: [
    ...(offers.rows.activityConfig ?? []),
    { id: run.SOUL_STORE, activityType: A.LIMIT_STORE, activityName: '战魂商店', nameIcon: '0' },
  ],
};

/**
 * Each entry yields two pictures in its folder, `tab_1.png` for the open tab and `tab_0.png` for
 * the closed one.
 */
const tabs = [
  ['PrivilegedStore', '特权', 'crown:gold'],
  ['MillionIngots', '元宝', 'ingot'],
  ['NewSerExclusive', '新服', 'present:red'],
] as const;
/** Of each page its title, and what its poster says. */
const titles = {
  PrivilegedStore: ['特权商店', '一朝激活，处处便利'],
  MillionIngots: ['百万元宝', '日日相见，元宝百万'],
  NewSerExclusive: ['新服专享', '新服启程，好礼随行'],
  MysteryStore: ['云游商人', '云游四海，货无常价'],
  LimitStore: ['限时商店', '过时不候，先到先得'],
  SuperDiscount: ['超值折扣', '好物折扣，手慢则无'],
  PowerGift: ['战力飙升', '战力飙升，好礼相随'],
  RaceCustomized: ['阵营定制', '心仪英雄，专属定制'],
} as const;

/**
 * A poster's number is the place of its page in `titles`, counted from 1: MysteryStore gets
 * `Poster4.jpg` and LimitStore `Poster5.jpg`. A page inserted in the middle renumbers the posters
 * of all pages after it, so new ones belong at the end.
 */
export const pictures: Pictures = Object.fromEntries([
  ...Object.entries(offers.pictures),
  ...tabs.flatMap(([folder, word, sign]) => [
    [`${folder}/tab_1.png`, { kind: 'openPanelTab', word, sign }] as const,
    [`${folder}/tab_0.png`, { kind: 'closedPanelTab', word, sign }] as const,
  ]),
  ...Object.entries(titles).flatMap(([folder, [title, slogan]], i) => [
    [`${folder}/title.png`, { kind: 'pageTitle', word: title }] as const,
    [`${folder}/Poster${i + 1}.jpg`, { word: slogan }] as const,
  ]),
  ['LimitStore/title999.png', { kind: 'pageTitle', word: '战魂商店' }],
  ['LimitStore/Poster999.jpg', { word: '战魂凝珍，限时相换' }],
]);
