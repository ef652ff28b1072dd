/*
 * A poster with the hero chosen for customizing and the time left, above the tiers of awards. The
 * plate starts without a hero: a plus sign, a prompt and the button to pick one.
 */
import { activityPanel, button, darkPlate, flatList, image, label, on } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The buttons for picking and locking share one place, so only one may show at a time; the lock's
 * starts hidden.
 */
const action = { small: true, x: 130, y: 98 } as const;

/** Two plates, so that the poster's own figure doesn't show through. */
const hero = on(darkPlate({ x: 398, y: 8, w: 284, h: 174, touch: true }), [
  darkPlate({ x: 0, y: 0, w: 284, h: 174 }),
  image('x_head', 'RaceCustomized/img_add.png', { x: 18, y: 40, w: 94, h: 94, touch: true }),
  image('x_lock', 'PublicImage/img_equip_locking.png', { x: 10, y: 30, w: 34, hidden: true }),
  label('x_name', '请选择定制英雄', { bold: true, tone: 'title', x: 126, y: 34 }),
  label('x_changes', '还可更换 1 次', { style: 'minor', x: 126, y: 66 }),
  button('x_pickBtn', 'blue', '选择英雄', action),
  button('x_lockBtn', 'yellow', '锁定', { ...action, hidden: true }),
]);

export default activityPanel(
  {
    poster: 'RaceCustomized/Poster8.jpg',
    offer: [hero, timeLeft('x_time', { x: 26, y: 146 })],
    window: ['定制', '商店'],
  },
  [flatList('x_list', { cell: 'RaceCustomized/RaceCustomizedList', gap: 3 })],
);
