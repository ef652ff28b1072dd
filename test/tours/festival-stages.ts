import { tour } from '../browser/tour.ts';

/** Makes dumplings at the fair by the river, claims a stage's award and looks at the day's tasks. */
export default tour({ has: '1:461:100' }, async (tourist) => {
  await tourist.tap('entrance10');
  await tourist.tap('tab461');
  await tourist.picture('fair');
  for (let works = 0; works < 3; works++) {
    await tourist.gain('动手制作');
  }
  await tourist.picture('fair-worked');
  await tourist.tap('x_stages');
  await tourist.picture('stages');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.tap('x_tasks');
  await tourist.picture('tasks');
  await tourist.closePopUp();
  await tourist.tap('x_rewards');
  await tourist.picture('rewards');
});
