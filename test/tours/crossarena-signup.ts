import { nextTime } from '../../standin/server/clock.ts';
import { tour } from '../browser/tour.ts';
import { START } from '../support/start.ts';

/** The peak arena on a Monday: the best of the last round, what it is about, and signing up with a defence. */
export default tour({ time: nextTime('mon 10:00', START) }, async (tourist) => {
  await tourist.picture('peak-entrance');
  await tourist.tap('x_droiyanBtn');
  await tourist.sees('报 名');
  await tourist.picture('peak-signup');
  await tourist.tap('x_tipBtn');
  await tourist.picture('peak-rules');
  await tourist.closePopUp();
  await tourist.tap('x_signUpBtn');
  await tourist.picture('peak-defence');
  await tourist.tap('x_btnSave');
  await tourist.sees('调整防守');
  await tourist.picture('peak-signed-up');
});
