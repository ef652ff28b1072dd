import { tour } from '../browser/tour.ts';

/** Two hours before the guild battle: who meets whom, and the chests of the last one. */
export default tour({}, async (tourist) => {
  await tourist.goTo('guildBattle');
  await tourist.sees(/距开战/);
  await tourist.picture('preparation');
  await tourist.tap('x_fightList');
  await tourist.picture('pairings');
  await tourist.closePopUp();
  await tourist.tap('x_awardBtn');
  await tourist.gain('x_box');
  await tourist.picture('chests');
  await tourist.closePopUp();
  await tourist.back();
  await tourist.tap('开始挑战');
  await tourist.sees(/距开战/);
});
