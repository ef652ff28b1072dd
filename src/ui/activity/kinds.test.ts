import { expect, test } from 'vitest';
import { offers } from '../offers.ts';
import { popUpActivities, subTabActivities } from './kinds.ts';

await import('../../login/packages/game.ts');
await import('../../login/packages/game2.ts');

test('every activity is offered as its kind', () => {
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
