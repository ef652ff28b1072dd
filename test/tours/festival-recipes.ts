/*
 * Uses the recipe page as a hub: a dish, a hamper, the surplus and the exchange are each opened
 * from it and closed again. The gifts come last, because their window stays open at the end. Gains
 * from learning, drawing and breaking down are each closed before the next button is tapped.
 */
import { tour } from '../browser/tour.ts';

/** Learns a dish of spring, opens its hamper, draws, breaks fragments down, buys one, and trades gifts with friends. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance10');
  await tourist.drag({ x: 640, y: -145 }, { x: 100, y: -145 });
  await tourist.tap('tab464');
  await tourist.picture('recipes');
  await tourist.tap('x_ruleBtn');
  await tourist.picture('recipe-rules');
  await tourist.closePopUp();
  await tourist.tap('龙井虾仁');
  await tourist.picture('recipe');
  await tourist.gain('x_studyBtn');
  await tourist.closePopUp();
  await tourist.tap('x_box1');
  await tourist.picture('hamper');
  await tourist.gain('x_tipIcon');
  // The check button is tapped before the draw, and the award is awaited only after both.
  await tourist.tap('x_checkBtn');
  await tourist.tap('x_studyBtn');
  await tourist.sees('恭喜获得');
  await tourist.picture('recipes-drawn');
  await tourist.closePopUp();

  await tourist.tap('x_recountBtn');
  // Everything is selected first, so that the picture and the breaking down after it have
  // something to work on.
  await tourist.tap('全选');
  await tourist.picture('surplus');
  await tourist.gain('x_okBtn');
  await tourist.closePopUp();
  await tourist.tap('x_exchangeBtn');
  await tourist.picture('exchange');
  await tourist.closePopUp();

  await tourist.tap('x_ggBtn');
  await tourist.tap('赠送');
  await tourist.picture('gifts');
  // From here on the tour only moves between the tabs of the gift window, so nothing is closed in
  // between.
  await tourist.tap('领取赠礼');
  await tourist.picture('gifts-waiting');
  await tourist.gain('一键领取');
  await tourist.tap('购买');
  await tourist.picture('gifts-for-sale');
});
