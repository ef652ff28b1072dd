/*
 * Visits two places in turn, the support slot among the heroes and then the affinity screen, where
 * gifts raise a hero far enough for an award.
 */
import { tour } from '../browser/tour.ts';

/** Unlocks the support slot, gives a hero gifts and claims an award of his. */
export default tour({}, async (tourist) => {
  await tourist.goTo('heroes');
  await tourist.tap('x_supportBtn');
  await tourist.picture('support-locked');
  await tourist.tap('x_upBtn');
  await tourist.sees('一阶');
  await tourist.picture('support');
  await tourist.tap('x_skillIcon1');
  await tourist.picture('tiers');
  await tourist.closePopUp();
  // The first closing leaves the tiers, the second the support pop-up.
  await tourist.closePopUp();

  await tourist.goTo('affinity');
  await tourist.picture('heroes');
  await tourist.tap('x_allHaoGan');
  await tourist.picture('total');
  await tourist.closePopUp();
  await tourist.tap('heroCard');
  await tourist.tap('x_btn');
  // One tap on the gift button brings three pop-ups in this order, so each is pictured before it
  // is closed to reveal the next.
  for (const name of ['thanks', 'return-gift', 'level-up']) {
    await tourist.picture(name);
    await tourist.closePopUp();
  }
  await tourist.picture('gifts');
  await tourist.tap('x_details');
  await tourist.picture('awards');
  await tourist.tap('领取');
  await tourist.sees('恭喜获得');
});
