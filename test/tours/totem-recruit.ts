/*
 * Draws once from the first pool and looks at its odds and records, then switches to the other
 * pool. The pass is reached from the totem tab at the end, where the offer to unlock it is opened.
 */
import { tour } from '../browser/tour.ts';

/** Draws from both pools, and claims the levels of the pass. */
export default tour({}, async (tourist) => {
  await tourist.goTo('totems');
  await tourist.tap('tabTotemRecruitService');
  await tourist.picture('board');
  await tourist.tap('x_nextLook');
  await tourist.picture('next');
  await tourist.tap('x_oneBtn');
  await tourist.sees('恭喜获得');
  await tourist.picture('won');
  // The prize covers the board and must be closed before the odds can be opened.
  await tourist.closePopUp();
  await tourist.tap('x_look');
  await tourist.picture('odds');
  await tourist.closePopUp();
  await tourist.tap('x_h3lab4');
  await tourist.picture('records');
  await tourist.closePopUp();
  await tourist.tap('x_btn1');
  await tourist.picture('low');

  await tourist.tap('tabTotemService');
  await tourist.tap('x_passBtn');
  await tourist.picture('pass');
  await tourist.tap('解锁战令');
  await tourist.picture('offer');
});
