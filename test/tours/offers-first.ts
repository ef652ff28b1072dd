import { tour } from '../browser/tour.ts';

/** Pays for the first time, and takes the gift of the first day with the extra one. */
export default tour({ as: 'beginner', level: 30, has: '1698:5:40' }, async (tourist) => {
  await tourist.tap('entrance21');
  await tourist.picture('offer');
  await tourist.tap('x_btn');
  await tourist.tap('6元');
  await tourist.gain('x_okBtn');
  await tourist.back();
  await tourist.tap('entrance21');
  await tourist.tap('累充6元');
  await tourist.picture('reached');
  await tourist.tap('x_btn');
  await tourist.sees('恭喜获得');
  await tourist.picture('hero');
  await tourist.closePopUp();
  await tourist.picture('claimed');
});
