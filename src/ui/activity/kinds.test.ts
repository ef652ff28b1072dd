/*
 * Enters the whole game and then checks in `offers` that no pop-up was entered as a page or
 * sub-tab, and that no sub-tab activity was entered only as something else.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../test/support/enterGame.ts';
import { offers } from '../offers.ts';
import { ActivityCMD as A } from './ActivityCMD.ts';
import { subTabActivities } from './kinds.ts';

/** Activities that open as a pop-up. */
const popUps: readonly number[] = [
  A.SHITIANDENGLU,
  A.SHOU_CHONG,
  A.DAILYFIRSTCHARGE,
  A.RECHARGE328,
  A.LIMIT_GIFT,
  A.WEEKSCARD,
  A.YAOQINGHAOYOU,
  A.QIANLONGLIYING,
  A.LUCKYCARDGIFT,
  A.QUANMINAWARD,
  A.YIJIANFANKUI,
  A.POWERGIFT,
  A.GONGLUE,
  A.WUXIANCHOU,
  A.LIFELONG,
];

test('every activity is offered as its kind', async () => {
  await enterGame();
  const { activityPages, smallActivities, subTabs } = offers;
  const pages = activityPages.map(({ activityType = 0, control }) => ({ id: activityType, control }));
  // An activity may be a page and a sub-tab at once, as LEVEL_FUND can be. It is wrong only if the
  // sub-tab is missing.
  const lacksSubTab = (id: number) => subTabActivities.includes(id) && !subTabs.some((it) => it.id === id);
  // Collects messages instead of a count, so a failure names each control and the function to use.
  const wrong = [
    ...[...pages, ...subTabs]
      .filter(({ id }) => popUps.includes(id))
      .map(({ control }) => `${control} is a pop-up: use offerSmallActivity`),
    ...[...pages, ...smallActivities]
      .filter(({ id }) => lacksSubTab(id))
      .map(({ control }) => `${control} is a sub-tab: use offerSubTab`),
  ];
  expect(wrong).toEqual([]);
});
