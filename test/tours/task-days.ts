import { tour } from '../browser/tour.ts';

/** Claims the award for the first day of login. */
export default tour({ as: 'beginner', level: 10 }, async (tourist) => {
  await tourist.picture('icons');
  await tourist.tap('entrance27');
  await tourist.picture('ten-days');
  await tourist.gain('领取');
  await tourist.picture('ten-days-claimed');
});
