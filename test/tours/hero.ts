import { tour } from '../browser/tour.ts';

/** Looks through the hero list, and summons a hero from his shards. */
export default tour({}, async (tourist) => {
  await tourist.goTo('heroes');
  await tourist.sees('英雄 20/30');
  await tourist.picture('list');
  await tourist.tap('x_class5');
  await tourist.picture('assassins');
  await tourist.tap('敖烈');
  await tourist.sees('恭喜获得');
  await tourist.picture('summoned');
  await tourist.closePopUp();
  await tourist.sees('英雄 21/30');
  await tourist.back();
  await tourist.sees('封将台');
});
