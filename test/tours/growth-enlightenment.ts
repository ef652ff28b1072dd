/*
 * Takes one step up in the grade and then looks at what it brings. The breakthrough can be tapped
 * only after the last layer is full, so the order of the two taps is fixed.
 */
import { tour } from '../browser/tour.ts';

/** Fills the last layer of a grade, breaks through and claims an award. */
export default tour({}, async (tourist) => {
  await tourist.goTo('lead');
  await tourist.tap('tabWuDaoService');
  await tourist.sees('参悟');
  await tourist.picture('stages');
  await tourist.tap('参悟');
  // Once the layer is full, this word is offered, and it's tapped next.
  await tourist.sees('突破');
  await tourist.picture('full');
  await tourist.tap('突破');
  await tourist.sees('道境晋升');
  await tourist.picture('grade');
  await tourist.closePopUp();
  await tourist.tap('x_attBtn');
  await tourist.picture('attributes');
  await tourist.closePopUp();
  await tourist.tap('x_awardBtn');
  await tourist.picture('awards');
  await tourist.tap('领取');
  await tourist.sees('恭喜获得');
});
