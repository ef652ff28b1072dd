/*
 * Looks at the preview, the cultivation list and the player's card at level 12, then at the frames
 * and chat bubbles that open from the card.
 */
import { tour } from '../browser/tour.ts';

/** What stands around the city, and the player's own card. */
export default tour({ level: 12 }, async (tourist) => {
  await tourist.tap('x_featureforetell');
  await tourist.sees('解锁条件:');
  await tourist.picture('preview');
  await tourist.closePopUp();
  await tourist.tap('x_equipFgBtn');
  await tourist.sees('x_cultivateList');
  await tourist.picture('cultivation');
  await tourist.tap('x_head');
  await tourist.sees('切换区服');
  await tourist.picture('card');
  // Maps each button's label to its picture's name. Each pop-up is closed before the next button,
  // which lies on the card below.
  for (const [button, picture] of Object.entries({ 改名: 'name', 兑换礼包: 'code', 意见反馈: 'feedback' })) {
    await tourist.tap(button);
    await tourist.picture(picture);
    await tourist.closePopUp();
  }
  await tourist.tap('x_updateBiankuang');
  await tourist.tap('x_tipsBtn');
  await tourist.picture('frames');
  await tourist.tap('聊天气泡');
  await tourist.picture('bubbles');
});
