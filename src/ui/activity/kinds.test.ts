import { expect, test } from 'vitest';
import { enterGame } from '../../../test/support/enterGame.ts';
import { offers } from '../offers.ts';
import { popUpActivities, subTabActivities } from './kinds.ts';

test('every activity is offered as its kind', async () => {
  await enterGame();
  const { activityPages, smallActivities, subTabs } = offers;
  const pages = activityPages.map(({ activityType = 0, control }) => ({ id: activityType, control }));
  const lacksSubTab = (id: number) => subTabActivities.includes(id) && !subTabs.some((it) => it.id === id);
  const wrong = [
    ...[...pages, ...subTabs]
      .filter(({ id }) => popUpActivities.includes(id))
      .map(({ control }) => `${control} is a pop-up: use offerSmallActivity`),
    ...[...pages, ...smallActivities]
      .filter(({ id }) => lacksSubTab(id))
      .map(({ control }) => `${control} is a sub-tab: use offerSubTab`),
  ];
  expect(wrong).toEqual([]);
});
